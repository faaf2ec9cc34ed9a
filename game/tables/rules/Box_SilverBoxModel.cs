/*
 * Gives the first row whose needLv holds the level under Column.Holds, else the first row; null
 * only for an empty table.
 */
namespace TableTool;

public partial class Box_SilverBoxModel
{
    public Box_SilverBox? GetBoxByLevel(int level) =>
        GetAllBeans().Find(row => Column.Holds(row.needLv, level)) ?? GetAllBeans().FirstOrDefault();
}
