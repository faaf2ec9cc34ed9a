namespace TableTool;

public partial class Box_SilverBox
{
    public int[] needLv => Column.Numbers(NeedLevel);
}
