using Engine.Assets;
using Engine.Interface;

namespace Kilnheart.Showroom;

/// A page as the menu will have them, over the standing fight.
public sealed class MenuPage : Component
{
    public Button Button_Play = null!, Button_Settings = null!;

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
}
