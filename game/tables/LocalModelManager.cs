namespace TableTool;

/// The one place through which every table is reached: a property for each, built when first asked for.
public sealed partial class LocalModelManager
{
    static LocalModelManager? _Instance;
    public static LocalModelManager Instance => _Instance ??= new();
    /// All tables are read anew when they are next asked for: for tools and tests.
    internal static void Forget() => _Instance = null;

    /// Every model, built where it is not yet.
    public IEnumerable<TableModel> All => all.Select(model => model(this));

    public void InitializeAll() { foreach (var model in all) if (!ReferenceEquals(model, all[^1])) model(this); }
}
