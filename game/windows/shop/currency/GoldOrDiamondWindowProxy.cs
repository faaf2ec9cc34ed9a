namespace Kilnheart;

/// <summary>An amount of gold or diamonds to be offered, and what follows when it is taken.</summary>
public sealed class GoldOrDiamondWindowProxy(GoldOrDiamondWindowProxy.Transfer data)
    : Proxy(nameof(GoldOrDiamondWindowProxy), data)
{
    public sealed record Transfer(int num, int kind, Action? callback);
}
