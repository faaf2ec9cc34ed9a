using Kilnheart;

namespace TableTool;

public static class Prices
{
    /// <summary>What a thing costs whose price row is missing: nobody can pay it.</summary>
    public const int Unaffordable = int.MaxValue;

    /// <summary>Reports a missing price row, and answers a price that refuses the purchase.</summary>
    public static int Missing(string table, int id)
    {
        SdkManager.Bugly_Report(table, $"There is no price row {id}: add it to content/tables/{table}.tsv.");
        return Unaffordable;
    }
}
