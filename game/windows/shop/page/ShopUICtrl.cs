/*
 * Stacks the shop's sections in one scrolling list. OnOpen builds the list and then sets its
 * texts, and the update notices run it again once the shop has been opened. BuildList makes a
 * section when it is first needed and keeps it in mList, where the calls for language, network and
 * closing find it. Goto relies on the places and the content height that BuildList has set, so it
 * finds nothing before that.
 */
namespace Kilnheart;

/// <summary>The shop as a window of its own. Players reach it as the menu's first page.</summary>
public sealed class ShopMediator() : MediatorBase("ShopUIPanel")
{
    protected override List<string> OnListNotificationInterests() =>
        [NotifyConst.MainUI.GotoShop, NotifyConst.ShopUI.UpdateUI, NotifyConst.ShopUI.GiftChange];
}

/// <summary>The shop: one list of sections that slides beneath the awning.</summary>
public sealed class ShopUICtrl : MediatorCtrlBase
{
    public const string String_ShopOneDiamondBox = "ShopOneDiamondBox";
    public const string String_ShopOneDiamond = "ShopOneDiamond";
    public const string String_ShopOneGold = "ShopOneGold";

    const float HeadRoom = 70;
    const float FootRoom = 140;
    const float SectionGap = 10;

    static readonly string[] openlist = [String_ShopOneDiamondBox, String_ShopOneDiamond, String_ShopOneGold];

    public MainUIScrollRectInsideCtrl mScrollRect = null!;
    public Node Content = null!;

    /// <summary>Only the window has one.</summary>
    public ButtonCtrl? Button_Close;

    readonly Dictionary<string, ShopOneBase> mList = [];
    /// <summary>
    /// Set by the first OnOpen and left set on closing. Until then the update notices do not build
    /// the list.
    /// </summary>
    bool bOpened;

    /// <summary>
    /// Any one of these is enough. The last asks for more than one piece of equipment, counting
    /// what is worn.
    /// </summary>
    static bool AreChestsOpen
    {
        get
        {
            var save = LocalSave.Instance;
            return save.mGuideData.is_system_open(LocalSave.GuideData.GAME_SYSTEM_DIAMONDBOX)
                || save.mGuideData.HasFoundEquipment
                || save.GetDiamondBoxFreeCount(LocalSave.TimeBoxType.BoxChoose_DiamondNormal) > 0
                || save.GetHaveEquips(haveWear: true).Count > 1;
        }
    }

    public override void OnSetArgs(object o)
    {
        if (o is ScrollRectBase pages)
            mScrollRect.anotherScrollRect = pages;
    }

    public override void OnInit() => Button_Close?.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Shop);

    public override void OnOpen()
    {
        bOpened = true;
        BuildList();
        OnLanguageChange();
    }

    public override void OnClose()
    {
        foreach (var section in mList.Values)
            section.Deinit();
    }

    public override void OnLanguageChange()
    {
        foreach (var section in mList.Values)
            section.OnLanguageChange();
    }

    public override void OnHandleNotification(INotification notification)
    {
        switch (notification.Name)
        {
            case NotifyConst.PUB_NETCONNECT_UPDATE:
                UpdateNet();
                break;
            case NotifyConst.MainUI.GotoShop when notification.Body is string section:
                Goto(section, animate: true);
                break;
            case NotifyConst.ShopUI.UpdateUI or NotifyConst.ShopUI.GiftChange when bOpened:
                OnOpen();
                break;
        }
    }

    /// <summary>False for a section that has never been shown.</summary>
    public bool Goto(string name, bool animate)
    {
        if (!mList.TryGetValue(name, out var section))
            return false;
        // A section at -480 asks for 480 - 70 = 410. With content of 1000 in a view of 800 the
        // farthest is 200, so it stops there. Content shorter than the view gives 0.
        float farthest = Math.Max(0, Content.Rect!.Height - mScrollRect.Node.Rect!.Height);
        mScrollRect.Goto(Math.Clamp(-section.mRectTransform.Place.Y - HeadRoom, 0, farthest), animate);
        return true;
    }

    /// <summary>Scrolls to the first section that exists, from this place in the list on.</summary>
    public bool Goto(int start, bool animate) => openlist.Skip(start).Any(name => Goto(name, animate));

    /// <summary>
    /// Places run downwards from 70. Heights of 300 and 200 put two sections at -70 and -380, and
    /// the content becomes 70 + 140 + 500 = 710.
    /// </summary>
    void BuildList()
    {
        float top = HeadRoom;
        float height = HeadRoom + FootRoom;
        foreach (string name in openlist)
        {
            mList.TryGetValue(name, out var section);
            if (name == String_ShopOneDiamondBox && !AreChestsOpen)
            {
                // Hidden, not destroyed, and null if it was never made. It takes no room, so the
                // next section moves up.
                section?.Node.Active = false;
                continue;
            }
            section ??= mList[name] = ShopOneBase.Make(name, Content);
            section.Node.Active = true;
            // Filled before its height is read below, so that the next section's place fits the
            // present content.
            section.Init();
            section.mRectTransform.Place = new Vector2(0, -top);
            top += section.mRectTransform.Height + SectionGap;
            height += section.mRectTransform.Height;
        }
        UpdateNet();
        Content.Rect!.Height = height;
        // Needs the new content height, which limits the scroll. A rebuild thus returns to the
        // top.
        Goto(0, animate: false);
    }

    void UpdateNet()
    {
        foreach (var section in mList.Values)
            section.UpdateNet();
    }
}
