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
    public IEnumerable<TableModel> All => all.Select(model => model(this));

    /// <summary>Builds every model but that of the guide, which is the last.</summary>
    public void InitializeAll()
    {
        foreach (var model in all.SkipLast(1))
            model(this);
    }
}
