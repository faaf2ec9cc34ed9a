using Engine.Assets;
using TableTool;

namespace Workshop;

public sealed class BuildVerb : Verb
{
    public override string Help => "makes the tables that the game reads from their texts; the game does so too where one has changed";

    public override int Run(Arguments arguments)
    {
        foreach (var table in LocalModelManager.RowTypes.Keys) Resources.Need(typeof(TableFile), "ExcelData/" + table);
        Console.WriteLine($"{LocalModelManager.RowTypes.Count} tables are ready.");
        return 0;
    }
}
