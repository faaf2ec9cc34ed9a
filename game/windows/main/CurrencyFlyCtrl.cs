namespace Kilnheart;

/// <summary>Shows what has come in on its way to the currency bar.</summary>
public sealed partial class CurrencyFlyCtrl
{
    public static void PlayGet(
        CurrencyType type,
        long allcount,
        Action<long>? OnOverOne = null,
        Action? onFinish = null,
        bool mask = true
    ) { }
}
