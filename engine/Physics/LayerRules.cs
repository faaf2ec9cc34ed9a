using Engine.Objects;

namespace Engine.Physics;

/// <summary>What happens where two layers touch.</summary>
[Flags]
public enum LayerInteraction
{
    None = 0,

    /// <summary>Solid bodies are pushed out of each other, and out of what has no body.</summary>
    Push = 1,

    /// <summary>Hooks for contacts with a trigger.</summary>
    Triggers = 2,

    /// <summary>Hooks for contacts of two solid colliders.</summary>
    Collisions = 4,
    Hooks = Triggers | Collisions,
}

/// <summary>
/// Which layers meet in contacts; those never named together pass through each other. Casts don't ask here.
/// </summary>
public sealed class LayerRules
{
    readonly List<(int One, int Other, LayerInteraction How)> met = [];

    internal IReadOnlyList<(int One, int Other, LayerInteraction How)> Met => met;

    /// <summary>Each of the first layers with each of the others; "" is layer 0.</summary>
    public void Set(LayerInteraction how, string[] ones, string[] others)
    {
        foreach (var one in ones)
        foreach (var other in others)
            Set(how, NumberOf(one), NumberOf(other));
    }

    public void Clear() => met.Clear();

    void Set(LayerInteraction how, int one, int other)
    {
        int low = Math.Min(one, other);
        int high = Math.Max(one, other);
        met.RemoveAll(m => m.One == low && m.Other == high);
        if (how != LayerInteraction.None)
            met.Add((low, high, how));
    }

    static int NumberOf(string layer) =>
        Layers.Number(layer) is >= 0 and var number
            ? number
            : throw new ArgumentException($"There is no layer \"{layer}\"; define it with Layers.Define first.");
}
