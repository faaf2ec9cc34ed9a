namespace Kilnheart;

/// <summary>Things that circle an actor, spread evenly over an arc.</summary>
public class RotateClass
{
    protected readonly List<Node> items = [];

    readonly Node ring;
    readonly float degreesPerFrame;
    readonly float arc;
    float angle;

    public RotateClass(EntityBase owner, string name, float degreesPerFrame, float arc)
    {
        this.degreesPerFrame = degreesPerFrame;
        this.arc = arc;
        ring = new Node(name, owner.Node);
        Updater.AddUpdate(nameof(RotateClass), Turn);
    }

    public void DeInit() => Updater.RemoveUpdate(nameof(RotateClass), Turn);

    public bool Has(string name) => items.Exists(item => item.Name == name);

    public void Add(Node item)
    {
        items.Add(item);
        item.Nest(ring);
        Arrange();
    }

    /// <summary>The item goes back to its pool.</summary>
    public void Remove(Node? item)
    {
        if (!item.Exists())
            return;
        items.Remove(item);
        GameLogic.EffectCache(item);
        Arrange();
    }

    protected virtual void OnAddorMove() { }

    void Arrange()
    {
        for (int i = 0; i < items.Count; i++)
            items[i].LocalAngles = new Vector3(0, arc / items.Count * i, 0);
        OnAddorMove();
    }

    void Turn(float delta)
    {
        if (delta == 0 || !ring.Exists())
            return;
        angle = (angle + degreesPerFrame) % 360;
        ring.LocalAngles = new Vector3(0, angle, 0);
    }
}
