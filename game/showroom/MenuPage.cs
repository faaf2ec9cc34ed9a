using Engine.Assets;
using Engine.Interface;

namespace Kilnheart.Showroom;

/// A page as the menu will have them, over the standing fight.
public sealed class MenuPage : Component
{
    public Button Button_Play = null!, Button_Settings = null!;
    readonly List<(Label Label, string Text)> texts = [];
    string spoken = "";

    public static void Open(Showroom room)
    {
        if (ResourceManager.Load<Template>("Showroom/Menu")?.Make().Get<MenuPage>() is not { } page) return;
        Clock.Scale = 0;
        room.Node.Active = false;
        page.Button_Settings.Clicked = () => WindowUI.ShowWindow(WindowID.WindowID_Language);
        page.Button_Play.Clicked = () =>
        {
            Clock.Scale = 1;
            room.Node.Active = true;
            page.Node.Destroy();
        };
    }

    // Labels hold the ids of their texts.
    protected override void Created()
    {
        foreach (var label in Node.GetAllBelow<Label>(inactiveToo: true))
            if (LocalModelManager.Instance.Language_lauguage.GetBeanById(label.Text) != null) texts.Add((label, label.Text));
        Frame();
    }

    protected override void Frame()
    {
        if (GameLogic.Hold?.Language is not { } language || language.GetLanguageString() == spoken) return;
        spoken = language.GetLanguageString();
        foreach (var (label, text) in texts) label.Text = language.GetLanguageByTID(text);
    }
}
