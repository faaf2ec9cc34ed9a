using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// Hosts one page of the main menu: loads its panel when it is first entered, and hands all that happens on to the
/// panel's controller.
/// </summary>
/// <param name="arguments">What the controller gets in OnSetArgs.</param>
public sealed class MainUIPage(Node parent, MainPage page, object? arguments) : UIBase(parent)
{
    const string Folder = "UIPanel/MainUI/";

    static readonly (string Holder, string Panel)[] pages =
    [
        ("0_shop", "0Shop"),
        ("1_char", "1Char"),
        ("2_battle", "2Battle"),
        ("3_HangUp", "3HangUp"),
        ("4_card", "MercenaryUIPanel"),
        ("5_camp", "4Camp"),
    ];

    Node holder = null!;
    MediatorCtrlBase? ctrl;

    public override void OnInitBefore()
    {
        holder = new Node(pages[(int)page].Holder, mParent);
        holder.MakeRect();
    }

    public override void OnInit()
    {
        if (mView != null)
            return;
        mView = Template.Make(Folder + pages[(int)page].Panel, holder)!;
        ctrl = mView.GetBelow<MediatorCtrlBase>();
        if (arguments != null)
            ctrl?.SetArgs(arguments);
        ctrl?.Init();
    }

    public override void OnDeInit() { }

    public override void OnOpen() => ctrl?.Open();

    public override void OnClose() => ctrl?.Close();

    public override void OnHandleNotification(INotification notification) => ctrl?.OnHandleNotification(notification);

    public override void OnLanguageChange() => ctrl?.OnLanguageChange();

    public override object? OnGetEvent(string eventName) => page == MainPage.Shop ? null : ctrl?.OnGetEvent(eventName);
}
