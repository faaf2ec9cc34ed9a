/*
 * Splits the CampFunTion column into texts at each access.
 */
namespace TableTool;

public sealed partial class Camp_camp
{
    public string[] campFuntion => Column.Texts(CampFunTion);
}
