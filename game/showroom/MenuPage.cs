using Engine.Animation;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart.Showroom;

/// <summary>
/// A page as the menu will have them, over the standing fight: with the gold, the level and the place of the player.
/// </summary>
public sealed class MenuPage : Component
{
    const float PopTime = .18f;

    public Button Button_Play = null!,
        Button_Settings = null!;
    public Label Text_Level = null!,
        Text_Gold = null!,
        Text_Gems = null!,
        Text_Price = null!,
        Text_Rooms = null!,
        Chapter = null!,
        Name = null!;
    public Progress Level = null!;
    public Node Stage = null!;
    public Body Hero = null!;
    Showroom room = null!;

    /// <summary>
    /// Its clay is so fine that it takes seconds to shape for the first time ever: that goes on beside the game.
    /// </summary>
    public static void Prepare() =>
        Task.Run(static () =>
            Engine.Clay.Model.Prepare(
                ["places/meadow/island", "heroes/1001", "weapons/1010101"],
                Engine.Clay.Detail.Menu
            )
        );

    public static void Open(Showroom room)
    {
        if (ResourceManager.Load<Template>("Showroom/Menu")?.Make().Get<MenuPage>() is { } page)
            page.Enter(room);
    }

    void Enter(Showroom room)
    {
        this.room = room;
        Clock.Scale = 0;
        Level.Share = (float)room.Hero.Experience / room.Hero.Needed;
        (Text_Level.Text, Text_Gold.Text, Text_Rooms.Text) = (
            Words.Of(room.Hero.Level),
            Words.Of(room.Gold),
            $"{room.Mood + 1} / {Room.Styles.Length}"
        );
        (Text_Gems.Text, Text_Price.Text) = ($"{LocalSave.Instance.GetDiamond()}", $"{GameConfig.GetModeLevelKey()}");
        (Chapter.Text, Name.Text) = ($"第{room.Mood + 1}章", $"ChapterName_{room.Mood + 1}");
        Node.Add<Translated>(); // now that all labels hold the ids of their texts
        Hero.Root!.Add<ClipPlayer>(clips => (clips.Set, clips.First, clips.Unscaled) = ("bodies/archer", "Idle", true));
        foreach (var button in Node.GetAllBelow<Button>())
            Answer(button);
        Node.FadeTo(1, PopTime).From(0f).Unscaled().Call(() => room.Shown = false);
        Stage.ScaleTo(1, PopTime * 1.5f).From(new Vector3(.92f)).Ease(Ease.BackOut).Unscaled();
    }

    // Only two of them lead somewhere already.
    void Answer(Button button) =>
        button.Clicked = () =>
        {
            Showroom.Sounds?.PlayUI(
                (int)(button == Button_Play ? SoundButtonType.eButton_Big : SoundButtonType.eButton_Small)
            );
            if (button == Button_Play)
                Leave();
            else if (button == Button_Settings)
                WindowUI.ShowWindow(WindowID.WindowID_Language);
            else
                TipsUIManager.Instance.Show(Hud.Say("Main_CommingSoon"));
        };

    void Leave()
    {
        room.Shown = true;
        Clock.Scale = 1;
        Node.FadeTo(0, PopTime).Call(Node.Destroy);
    }
}
