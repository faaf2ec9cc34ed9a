namespace Engine.Objects;

/// <summary>Names of the layers 1 to 31; 0 is for everything else.</summary>
public static class Layers
{
    static readonly List<string> names = [""];

    public static void Define(params string[] all)
    {
        names.RemoveRange(1, names.Count - 1);
        names.AddRange(all);
    }

    public static int Number(string name) => names.IndexOf(name);

    /// <summary>A set of layers for casts and cameras; unknown names are left out.</summary>
    public static int Mask(params ReadOnlySpan<string> wanted)
    {
        int mask = 0;
        foreach (var name in wanted)
            if (Number(name) is >= 0 and var number)
                mask |= 1 << number;
        return mask;
    }
}
