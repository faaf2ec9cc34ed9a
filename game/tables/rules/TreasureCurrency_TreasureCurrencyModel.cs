/*
 * Finds the row for a treasure or a team by searching in table order; the first match wins, null
 * means none.
 */
namespace TableTool;

public partial class TreasureCurrency_TreasureCurrencyModel
{
    /// <summary>The camp item that raises a treasure.</summary>
    public TreasureCurrency_TreasureCurrency? GetCurrencyDataBySkillId(int id) =>
        GetAllBeans().Find(row => row.SkillId == id);

    public TreasureCurrency_TreasureCurrency? GetCurrencyDataByTeamId(int id) =>
        GetAllBeans().Find(row => row.TeamId.Contains(id));
}
