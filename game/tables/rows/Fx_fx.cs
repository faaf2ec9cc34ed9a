namespace TableTool;

[Table(nameof(FxID))]
public sealed partial class Fx_fx
{
    /// <summary>Key.</summary>
    public int FxID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Its template.</summary>
    public string Path { get; set; } = "";

    /// <summary>
    /// On an actor: 1 body, 2 effect point, 3 health-bar point, 4 foot, 5 head, 6 hit point, 7 health bar, 8 begins at
    /// the effect point and stays, 9 the actor; 0 the given place.
    /// </summary>
    public int Node { get; set; }
}
