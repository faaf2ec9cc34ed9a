using Engine.Interface;

namespace Kilnheart;

/// <summary>The equipment page as a window of its own. The menu hosts the same panel.</summary>
public sealed class CharModuleMediator() : MediatorBase("CharacterUIPanel2");

/// <summary>The equipment page: one hero at a time between what it wears, and the bag below.</summary>
public sealed partial class CharUICtrl : MediatorCtrlBase
{
    // Steps of the equipment tutorial.
    const int PickStep = 1;
    const int LastStep = 2;

    public CharUIHeroCtrl mHeroCtrl = null!;
    public ButtonCtrl Button_Pre = null!;
    public ButtonCtrl Button_Next = null!;
    public Label Text_RoleType = null!;
    public Image Icon_RoleType = null!;
    public ButtonCtrl Button_Super = null!;
    public Node objPoint = null!;
    public Node[] Point = [];
    public Node Role_Lock = null!;
    public Label Text_Unlock = null!;
    public ButtonCtrl Button_GoPop = null!;
    public ButtonCtrl Button_UnlockRole = null!;
    public ButtonCtrl Button_Video = null!;
    public ButtonCtrl Button_Sold = null!;
    public ButtonCtrl Button_Combine = null!;
    public RedNodeCtrl mCombineRedCtrl = null!;
    public ButtonCtrl btn_OnclickAttribute = null!;
    public Label Text_PowerNum = null!;
    public RoleAttributeUICtrl Role_Attribute = null!;

    /// <summary>The power that was shown last.</summary>
    int shownPower;
    Routine? powerPopUp;
    bool isOpen;

    /// <summary>The hero that is shown. It is the player's current one only if the player owns it.</summary>
    public int nowRoleId { get; private set; } = Heroes.Archer;

    static LocalSave Save => LocalSave.Instance;
    static GuideManager.GuideEquip Guide => GameLogic.Hold.Guide.mEquip;
    static bool IsGuided => Guide.process == GuideManager.GuideUIBase.Showing;

    int HeroIndex => Heroes.IndexOf(nowRoleId);
    bool OwnsHero => Save.GetHaveRole().Contains(nowRoleId);

    public override void OnInit()
    {
        Button_Pre.onClick = OnClickPre;
        Button_Next.onClick = OnClickNext;
        Button_GoPop.onClick = Button_UnlockRole.onClick = () => PopUnlockRoleUIPanel.Offer(nowRoleId);
        Button_Video.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_VideoUnLock);
        Button_Sold.onClick = () => EquipSoldUICtrl.Open(onClose: UpdateEquipsList);
        Button_Combine.onClick = () =>
            EquipCombineUICtrl.Open(EquipUIType.Combine, new() { onClose = UpdateEquipsList });
        btn_OnclickAttribute.onClick = Button_Super.onClick = OnclickShowAttribute;
        mCombineRedCtrl.SetType(RedNodeType.eWarning);
        InitSlots();
        InitBag();
    }

    public override void OnSetArgs(object o) => bagBase.anotherScrollRect = o as ScrollRectBase;

    public override void OnOpen()
    {
        isOpen = true;
        nowRoleId = Save.CurRole;
        if (IsGuided)
            bagTypes.Show((int)BagType.All); // where the piece lies that the tutorial points at
        Refresh(fromTop: true);
        mHeroCtrl.Enter();
        LeadTutorial();
    }

    /// <summary>The menu also closes pages that it only passes on the way to another.</summary>
    public override void OnClose()
    {
        if (!isOpen)
            return;
        isOpen = false;
        if (IsGuided)
            Guide.CurrentOver(LastStep); // who walks away from a tutorial has done with it
        OnClickScrollView();
        Flying.Land();
        Role_Attribute.Node.Active = false;
        powerPopUp?.Stop();
        WindowUI.CloseWindow(WindowID.WindowID_Power);
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.MainUI.RoleUpdate && Node.ActiveInTree)
        {
            TurnHeroes(0);
            mHeroCtrl.Enter();
            Guide.CurrentOver(LastStep);
        }
    }

    public override void OnLanguageChange() => ShowRole();

    /// <summary>Shows bag, slots, power and hero as they are now.</summary>
    public void UpdateEquipsList() => Refresh(fromTop: false);

    void Refresh(bool fromTop)
    {
        OnClickScrollView();
        CheckList(fromTop);
        UpdateWearEquipList();
        Facade.Instance.SendNotification(NotifyConst.MainUI.EquipRedCountUpdate);
    }

    void OnclickShowAttribute() => Role_Attribute.Show(nowRoleId);

    void OnClickPre() => TurnHeroes(-1);

    void OnClickNext()
    {
        Guide.CurrentOver(LastStep);
        TurnHeroes(1);
    }

    void TurnHeroes(int steps)
    {
        OnClickScrollView();
        Flying.Land();
        nowRoleId = Heroes.All[(HeroIndex + steps + Heroes.All.Length) % Heroes.All.Length];
        if (OwnsHero)
            Save.CurRole = nowRoleId;
        ShowRole();
        UpdateWearEquipList();
    }

    void ShowRole()
    {
        Text_RoleType.Text = Heroes.NameOf(nowRoleId);
        Icon_RoleType.Sprite = SpriteManager.GetCharUI($"RoleType_{HeroIndex}");
        Button_Super.Get<Image>()!.Sprite = SpriteManager.GetSuperIcon(SuperSkillBase.OfHero(nowRoleId));
        objPoint.Nest(Point[HeroIndex]);
        Role_Lock.Active = !OwnsHero;
        Text_Unlock.Text = PopUnlockRoleUIPanel.HowToJoin(nowRoleId);
        Button_Video.Node.Active = nowRoleId == Heroes.Thief && VideoPlace.Thief.IsOffered();
    }

    void UpdateWearEquipList()
    {
        FillSlots();
        mHeroCtrl.Show(nowRoleId, OwnsHero);
        int power = Save.GetPowerByRoleId(nowRoleId);
        Text_PowerNum.Text = Digits.Grouped(power);
        // The pop-up tells of the current hero only, and any window that opens takes a tutorial's pointer away.
        if (!OwnsHero)
            WindowUI.CloseWindow(WindowID.WindowID_Power);
        if (!OwnsHero || power == shownPower)
            return;
        powerPopUp?.Stop();
        if (!IsGuided && Node.ActiveInTree)
            powerPopUp = this.Run(ShowPowerChange(shownPower));
        shownPower = power;
    }

    /// <summary>The pop-up lies over the page's own number, and so waits while the page slides in or is covered.</summary>
    IEnumerator<Wait> ShowPowerChange(int from)
    {
        WindowUI.CloseWindow(WindowID.WindowID_Power); // it tells of the change before, and counts as a window
        if (!IsInView())
            yield return Wait.Until(IsInView);
        WindowUI.ShowPowerChangeUI(from);
    }

    bool IsInView() =>
        MathF.Abs(Node.Position.X - Canvas.Screen.X / 2) < 1
        && !Role_Attribute.Node.Active
        && !WindowUI.IsOtherWindowOpened();

    void LeadTutorial()
    {
        if (!IsGuided)
            return;
        if (!Guide.isRoleGuide && CellToWearFirst() is { } cell)
            Guide.GoNext(PickStep, cell.Node);
        else if (Save.GetHaveRole().Count > 1)
            Guide.GoNext(LastStep, Button_Next.Node);
        else
            Guide.CurrentOver(LastStep);
    }
}
