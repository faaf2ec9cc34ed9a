/*
 * Parses NeedLevel through Column.Numbers at each access, so loops should keep the array.
 */
namespace TableTool;

public partial class Box_SilverBox
{
    public int[] needLv => ChangeToInt(NeedLevel);

    public int[] ChangeToInt(string data) => Column.Numbers(data);
}
