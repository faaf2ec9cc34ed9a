namespace TableTool;

/// <summary>
/// The one place through which every table is reached: a property for each, built when first asked for.
/// </summary>
public sealed partial class LocalModelManager
{
    static LocalModelManager? _Instance;
    public static LocalModelManager Instance => _Instance ??= new();

    /// <summary>All tables are read anew when they are next asked for: for tools and tests.</summary>
    internal static void Forget() => _Instance = null;

    /// <summary>Every model, built where it is not yet.</summary>
    public IEnumerable<TableModel> All => all.Select(table => table.Model(this));

    /// <summary>Builds every model but that of the guide.</summary>
    public void InitializeAll()
    {
        foreach (var (file, model) in all)
            if (file != "Guide_guide")
                model(this);
    }
}
