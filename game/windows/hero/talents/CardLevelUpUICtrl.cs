/*
 * Presents a talent that has just gained a level. Announce registers the card and a close action
 * as a proxy, then opens the window, whose OnOpen takes both back. Reveal raises the name, fades
 * in the card and pops up one row per attribute before the player may close. If the card is the
 * harvest talent at its first level, StartHarvest also unlocks the harvest and notifies the
 * server.
 */
using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

public sealed class CardLevelUpMediator() : MediatorBase("CardLevelUpUIPanel");

public sealed class CardLevelUpProxy(LocalSave.CardOne card) : Proxy(nameof(CardLevelUpProxy), card);

/// <summary>Shows a talent that has risen, and what that has changed.</summary>
public sealed class CardLevelUpUICtrl : MediatorCtrlBase
{
    const float RiseSeconds = .3f;
    const float RiseHeight = 100;
    const float PopScale = 1.3f;
    const float GrowSeconds = .2f;
    const float SettleSeconds = .1f;

    public Label Text_CardName = null!;
    public CardOneCtrl mCardCtrl = null!;
    public Node AttributeParent = null!;
    public TapToCloseCtrl mCloseCtrl = null!;

    LocalSave.CardOne? mData;
    Action? onEventClose;
    Tween? reveal;

    static LocalSave Save => LocalSave.Instance;

    public static void Announce(LocalSave.CardOne card, Action? onClose)
    {
        // Registered before the window is shown, since OnOpen closes it again if it finds no card.
        Facade.Instance.RegisterProxy(new CardLevelUpProxy(card) { Event_Para0 = onClose });
        WindowUI.ShowWindow(WindowID.WindowID_CardLevelUp);
    }

    public override void OnInit()
    {
        // The card is for display here, so its button is switched off.
        mCardCtrl.button.On = false;
        mCloseCtrl.OnClose = () =>
        {
            // The caller's action runs before the window closes, and may be null.
            onEventClose?.Invoke();
            CloseWindow();
        };
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(CardLevelUpProxy), nameof(CardLevelUpUICtrl), ref mData))
        {
            CloseWindow();
            return;
        }
        onEventClose = Facade.Instance.RetrieveProxy(nameof(CardLevelUpProxy))!.Event_Para0;
        // Level 1 means the harvest talent is new; later levels don't unlock it again.
        if (mData.CardID == Save.Card_GetHarvestID() && Save.Card_GetHarvestLevel() == 1)
            StartHarvest();
        SoundUIType.eReward.Play();
        Text_CardName.Text = Say($"宝物名称{mData.CardID}");
        mCardCtrl.InitCard(mData);
        Reveal(mData);
    }

    /// <summary>
    /// Stops a reveal still under way, so that its remaining steps don't run on a closed window.
    /// </summary>
    public override void OnClose() => reveal?.Kill();

    public override void OnLanguageChange() { }

    static void CloseWindow() => WindowUI.CloseWindow(WindowID.WindowID_CardLevelUp);

    static void StartHarvest()
    {
        // Unlocked in the save at once, without waiting for the answer.
        Save.mHarvest.Unlock();
        var request = NetManager.GetItemPacket(null);
        request.m_nPacketType = (ushort)CReqItemPacket.eItemType.EGameHarvestType;
        NetManager.SendInternal(
            request,
            SendType.eCache,
            static response =>
            {
                // A failed request leaves the harvest's start time unset and sends no event.
                if (!response.IsSuccess)
                    return;
                Save.mHarvest.init_last_time(Utils.GetTimeStamp());
                SdkManager.send_event_harvest("unlock", result: "", reason: "", coins: 0, gems: 0);
            }
        );
    }

    void Reveal(LocalSave.CardOne card)
    {
        // The close control stays hidden until the last step of the sequence shows it.
        mCloseCtrl.Show(false);
        Text_CardName.Node.Rect!.Place = Vector2.Zero;
        mCardCtrl.Node.Rect!.Place = Vector2.Zero;
        // Name and card start from place 0 and the card from no opacity, as the tweens run from
        // the current values to their targets.
        mCardCtrl.mCanvas.Opacity = 0;
        reveal = Tweens
            .Sequence(this)
            .Then(Text_CardName.Node.PlaceYTo(RiseHeight, RiseSeconds))
            .Then(mCardCtrl.Node.FadeTo(1, RiseSeconds))
            .And(mCardCtrl.Node.PlaceYTo(RiseHeight, RiseSeconds));
        var rows = AttributeParent.Fill<CardLevelUpAttCtrl>(
            "UIPanel/CardUI/AttributeOne",
            card.data!.BaseAttributes.Length
        );
        foreach (var (index, row) in rows.Index())
        {
            row.UpdateUI(card, index);
            row.Node.LocalScale = Vector3.Zero;
            // Appended to the running sequence, so the rows come one after another at .3 seconds
            // each: two attributes take .6 seconds after the name and card.
            reveal.Then(row.Node.ScaleTo(PopScale, GrowSeconds)).Then(row.Node.ScaleTo(1, SettleSeconds));
        }
        reveal.Call(() => mCloseCtrl.Show(true));
    }
}

public sealed class CardLevelUpExample : WindowExample
{
    /// <summary>
    /// Level 2 rather than 1, so that a talent with numbers shows its values before and after.
    /// </summary>
    public override void Open() => CardLevelUpUICtrl.Announce(new LocalSave.CardOne { CardID = 102, level = 2 }, null);
}
