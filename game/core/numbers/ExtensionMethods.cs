namespace Qel;

public static class ExtensionMethods
{
    /// <summary>To the nearest whole number, halves to the even one.</summary>
    public static int ToInt(this float x) => (int)MathF.Round(x);

    public static float ToFloat(this int a) => a;

    /// <summary>Whether a mask holds a layer. Layer 31 never counts.</summary>
    public static bool Contains(this int mask, int layer) => (mask & (1 << layer)) > 0;

    public static bool Contains(this int mask, Node o) => mask.Contains(o.Layer);
}
