namespace Kilnheart;

public sealed partial class EntityData
{
    readonly List<float> pierceRatios = [];

    /// <summary>Of several skills that let shots pierce, the one that keeps most of the damage rules.</summary>
    internal void AddPiercing(float kept)
    {
        pierceRatios.Add(kept);
        Modify_ThroughEnemy(1, kept);
        ThroughRatio = pierceRatios.Max();
    }

    internal void RemovePiercing(float kept)
    {
        pierceRatios.Remove(kept);
        Modify_ThroughEnemy(-1, -kept);
        if (pierceRatios.Count > 0)
            ThroughRatio = pierceRatios.Max();
    }
}
