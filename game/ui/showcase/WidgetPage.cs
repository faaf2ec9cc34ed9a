using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A page on which every shared widget can be tried, one tab a kind: for developers.</summary>
public sealed class WidgetPage : Component
{
    public ButtonCtrl[] Tab = [];
    public Node Content = null!;
    public Label Text_Title = null!;
    public Image Image_Pause = null!;
    public ButtonCtrl Button_Pause = null!;
    public ButtonCtrl Button_Close = null!;

    /// <summary>The tabs by what they hold; their templates have these names.</summary>
    public static readonly string[] Kinds = ["Buttons", "Bars", "Lists", "Scrolls", "Messages"];

    readonly Node?[] pages = new Node?[Kinds.Length]; // made when they are first looked at
    Label[] names = [];
    int chosen;

    public static WidgetPage Open(int tab = 0)
    {
        var page = Template.Make("Widgets/Page", GameNode.m_UIMain)!.Get<WidgetPage>()!;
        page.Choose(tab);
        return page;
    }

    protected override void Created()
    {
        names = [.. Tab.Select(tab => tab.Node.GetBelow<Label>(true)!)];
        for (int i = 0; i < Tab.Length; i++)
        {
            int tab = i;
            Tab[i].onClick = () => Choose(tab);
        }
        Button_Pause.onClick = () =>
        {
            Clock.Scale = Clock.Scale == 0 ? 1 : 0;
            Image_Pause.Sprite = Resources.Load<Sprite>(Clock.Scale == 0 ? "UI/sign-play" : "UI/sign-pause");
        };
        Button_Close.onClick = Close;
    }

    public void Choose(int tab)
    {
        chosen = tab;
        pages[tab] ??= Template.Make("Widgets/" + Kinds[tab], Content);
        for (int i = 0; i < Kinds.Length; i++)
        {
            if (pages[i] is { } page)
                page.Active = i == tab;
            Tab[i].Node.Find("Chosen")!.Active = i == tab;
        }
    }

    // The title says what the tab says, in any language.
    protected override void LateFrame() => Text_Title.Text = names[chosen].Text;

    void Close()
    {
        Clock.Scale = 1;
        Node.Destroy();
    }
}
