using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// Hosts one page of the main menu: loads its panel when it is first entered, and hands all that happens on to the
/// panel's controller.
/// </summary>
/// <param name="arguments">What the controller gets in OnSetArgs.</param>
public abstract class MainUIPage(Node parent, string holderName, string panel, object? arguments = null)
    : UIBase(parent)
{
    const string Folder = "UIPanel/MainUI/";

    Node holder = null!;
    LeftPage left = null!;
    MediatorCtrlBase? ctrl;

    public string PanelPath => Folder + panel;

    /// <summary>Before its first opening a page has nothing to show.</summary>
    public bool HasBeenOpen { get; private set; }

    public override void OnInitBefore()
    {
        holder = new Node(holderName, mParent);
        holder.MakeRect();
        left = holder.Add<LeftPage>(static mark => mark.On = false);
    }

    public override void OnInit()
    {
        if (mView != null)
            return;
        mView = Template.Make(PanelPath, holder)!;
        ctrl = mView.GetBelow<MediatorCtrlBase>();
        if (arguments != null)
            ctrl?.SetArgs(arguments);
        ctrl?.Init();
    }

    public override void OnDeInit() { }

    public override void OnOpen()
    {
        HasBeenOpen = true;
        left.On = false;
        ctrl?.Open();
    }

    public override void OnClose()
    {
        left.On = true;
        ctrl?.Close();
    }

    public override void OnHandleNotification(INotification notification) => ctrl?.OnHandleNotification(notification);

    public override void OnLanguageChange() => ctrl?.OnLanguageChange();

    public override object? OnGetEvent(string eventName) => ctrl?.OnGetEvent(eventName);
}

public sealed class MainUIPageShop(Node parent, ScrollRectBase pages) : MainUIPage(parent, "0_shop", "0Shop", pages)
{
    public override object? OnGetEvent(string eventName) => null;
}

public sealed class MainUIPageChar(Node parent, ScrollRectBase pages) : MainUIPage(parent, "1_char", "1Char", pages);

public sealed class MainUIPageBattle(Node parent) : MainUIPage(parent, "2_battle", "2Battle");

/// <summary>The idle page.</summary>
public sealed class MainUIPage5(Node parent) : MainUIPage(parent, "3_HangUp", "3HangUp");

/// <summary>The corps' page.</summary>
public sealed class MainUIPage3(Node parent) : MainUIPage(parent, "4_card", "MercenaryUIPanel");

/// <summary>The camps' page.</summary>
public sealed class MainUIPage4(Node parent) : MainUIPage(parent, "5_camp", "4Camp");

/// <summary>Holds the place of a page that is still to come. The menu has none now.</summary>
public sealed class MainUIPageHangOn(Node parent) : MainUIPage(parent, "3_hangOn", "3HangOn");
