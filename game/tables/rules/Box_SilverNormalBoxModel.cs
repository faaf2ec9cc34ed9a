namespace TableTool;

public partial class Box_SilverNormalBoxModel
{
    /// <summary>The chest for the player's level, or the first one.</summary>
    public Box_SilverNormalBox? GetBoxByLevel(int level) =>
        GetAllBeans().Find(row => Column.Holds(row.needLv, level)) ?? GetAllBeans().FirstOrDefault();
}
