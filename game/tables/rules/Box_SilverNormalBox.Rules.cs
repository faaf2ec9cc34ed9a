/*
 * Turns the NeedLevel text into numbers at each access, without keeping them.
 */
namespace TableTool;

public partial class Box_SilverNormalBox
{
    public int[] needLv => Column.Numbers(NeedLevel);
}
