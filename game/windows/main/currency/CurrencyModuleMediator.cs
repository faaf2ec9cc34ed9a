namespace Kilnheart;

/// <summary>The bar of currencies. Its three panels share one name, so only one of them is open at a time.</summary>
public class CurrencyModuleMediator : MediatorBase
{
    public CurrencyModuleMediator()
        : this("CurrencyUIPanel") { }

    protected CurrencyModuleMediator(string panel)
        : base(panel) => MediatorName = nameof(CurrencyModuleMediator);

    protected override List<string> OnListNotificationInterests() =>
        [
            NotifyConst.UI_Currency.UseCurrency,
            NotifyConst.UI_Currency.GetCurrency,
            NotifyConst.UI_Currency.UseCurrencyKey,
            NotifyConst.UI_Currency.CurrencyKeyRotate,
        ];

    protected override void OnRegisterBefore()
    {
        if (mCacheUIPanel.TryGetValue(MediatorName, out var kept) && kept.obj?.Name != UIPath)
            RemoveCache(MediatorName);
    }
}

public sealed class CurrencyEquipMediator() : CurrencyModuleMediator("CurrencyEquipUIPanel");

public sealed class CurrencyBattleKeyMediator() : CurrencyModuleMediator("CurrencyBattleKeyUIPanel");
