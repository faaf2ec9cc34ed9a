namespace Kilnheart;

/// <summary>A gift button on its own, which wins a little favour of the person who was asked last. No window holds it.</summary>
public sealed class CampGiftUICtrl : MediatorCtrlBase
{
    const int Favour = 10;

    public ButtonCtrl Button_Gift = null!;

    CampRoleProxy.Transfe? transfer;

    public override void OnInit() => Button_Gift.onClick = () => transfer?.CampRoleOne?.AddFavNum(Favour);

    public override void OnOpen() => WindowArguments.Take(CampRoleProxy.NAME, nameof(CampGiftUICtrl), ref transfer);

    public override void OnLanguageChange() { }
}
