namespace Qel;

public static class ExtensionMethods
{
    /// To the nearest whole number, halves to the even one.
    public static int ToInt(this float x) => (int)MathF.Round(x);
    public static float ToFloat(this int a) => a;
    /// Whether a mask holds a layer. Layer 31 never counts.
    public static bool Contains(this int mask, int layer) => (mask & (1 << layer)) > 0;
    public static bool Contains(this int mask, Node o) => mask.Contains(o.Layer);
}
