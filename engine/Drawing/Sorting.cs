namespace Engine.Drawing;

/// <summary>
/// What decides who is drawn over whom: the sorting layer, then the order, then the queue, and only then the distance.
/// </summary>
public interface ISorted
{
    string SortingLayer { get; set; }
    int Order { get; set; }
}

/// <summary>Sorting layers by name, from back to front.</summary>
static class Sorting
{
    static readonly string[] layers = ["MapBG", "Default", "Player", "BulletEffect", "Hit", "SkillEffect", "UI"];

    /// <summary>
    /// The layer in which bodies stand. Layers below it lie on the ground; walls and bodies hide what is in it; those above
    /// are never hidden.
    /// </summary>
    const int Bodies = 2;

    internal static int Number(string layer)
    {
        for (int i = 0; i < layers.Length; i++)
            if (ReferenceEquals(layers[i], layer))
                return i;
        int found = Array.IndexOf(layers, layer);
        if (found < 0)
            Steps.Log.Once($"There is no sorting layer \"{layer}\"; it is drawn in front.");
        return found < 0 ? layers.Length - 1 : found;
    }

    /// <summary>-1 beneath the bodies, 0 among them, 1 above.</summary>
    internal static int Side(int number) => Math.Sign(number - Bodies);

    /// <summary>age: of two alike in all else, the one that came later lies above, in every picture the same.</summary>
    internal static ulong Key(int layer, int order, int queue, float distance, int age = 0) =>
        (ulong)layer << 56
        | (ulong)(Math.Clamp(order, -0x7ffff, 0x7ffff) + 0x80000) << 36
        | (ulong)Math.Clamp(queue, 0, 0xfff) << 24
        | (ulong)((.5f - Math.Clamp(distance / (2 * View.Reach), -.5f, .5f)) * 0x3fff) << 10
        | (uint)(age & 0x3ff);
}
