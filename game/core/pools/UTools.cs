namespace Kilnheart;

public delegate void OnManagerUpdate();

/// <summary>The toolkit's own node: the parent of its managers, and their call in every frame.</summary>
public sealed class UTools : Component
{
    const string NodeName = "UToolsManager";

    static UTools? instance;

    public event OnManagerUpdate? UpdateList;

    public static UTools Instance =>
        instance.Exists()
            ? instance
            : instance = World.Get<UTools>() ?? (World.Find(NodeName) ?? new(NodeName)).Add<UTools>();

    public static Node CreateTransform<T>() => new(typeof(T).Name, Instance.Node);

    protected override void Frame() => UpdateList?.Invoke();
}
