using Engine.Assets;
using Engine.Interface;

namespace Kilnheart;

/// A page on which every shared widget can be tried, one tab a kind: for developers.
public sealed class WidgetPage : Component
{
    public ButtonCtrl[] Tab = [];
    public Node[] Page = [];
    public ButtonCtrl Button_Pause = null!, Button_Close = null!;

    public static WidgetPage Open(int tab = 0)
    {
        var page = Template.Make("Widgets/Page", GameNode.m_UIMain)!.Get<WidgetPage>()!;
        page.Choose(tab);
        return page;
    }

    protected override void Created()
    {
        for (int i = 0; i < Tab.Length; i++)
        {
            int tab = i;
            Tab[i].onClick = () => Choose(tab);
        }
        Button_Pause.onClick = static () => Clock.Scale = Clock.Scale == 0 ? 1 : 0;
        Button_Close.onClick = Close;
    }

    public void Choose(int tab)
    {
        for (int i = 0; i < Page.Length; i++)
        {
            Page[i].Active = i == tab;
            Tab[i].Get<Image>()!.Sprite = Resources.Load<Engine.Drawing.Sprite>(i == tab ? "UI/small-button-yellow" : "UI/small-button-purple");
        }
    }

    void Close()
    {
        Clock.Scale = 1;
        Node.Destroy();
    }
}
