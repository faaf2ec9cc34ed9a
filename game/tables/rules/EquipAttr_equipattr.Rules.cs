/*
 * Splits the two attribute columns into texts at each access.
 */
namespace TableTool;

public sealed partial class EquipAttr_equipattr
{
    public string[] RandomAttr => Column.Texts(randomAttr);
    public string[] HaveAttr => Column.Texts(haveAttr);
}
