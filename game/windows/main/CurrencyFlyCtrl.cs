namespace Kilnheart;

/// Shows what has come in on its way to the currency bar.
public sealed partial class CurrencyFlyCtrl
{
    public static void PlayGet(CurrencyType type, long allcount, Action<long>? OnOverOne = null, Action? onFinish = null, bool mask = true) { }
}
