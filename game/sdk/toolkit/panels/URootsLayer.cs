namespace Kilnheart;

/// <summary>Stands on a root of panels.</summary>
public sealed class URootsLayer : Component
{
    /// <summary>The highest drawing order in use below it.</summary>
    public int rootsLayer;
}
