/*
 * Shows the state of the fight and passes the player's hand on to the hero. Open wires the stick
 * and the menu button, and the Showroom calls Arrive once each room is filled. Frame then reads
 * the hero, the boss and the gold by itself, so nobody has to report changes. Veil hides the swap
 * of rooms, and Stick turns touches into a direction.
 */
using Engine.Assets;
using Engine.Interface;

namespace Kilnheart.Showroom;

/// <summary>
/// What stands over the fight: stick, pause, gold, level, the boss's bar, and the curtain between two rooms.
/// </summary>
public sealed class Hud : Component
{
    public Button Button_Menu = null!;
    public Stick Stick = null!;
    public Progress Level = null!,
        Boss = null!;
    public Label Text_Level = null!,
        Text_Gold = null!,
        Text_Boss = null!,
        Text_Place = null!;
    public Node Coin = null!;
    public Group Curtain = null!,
        Title = null!;
    Showroom room = null!;
    Creature? boss;
    int gold,
        level;
    float pulse;

    public static Hud? Open(Showroom room)
    {
        // Without a template that holds a Hud there is none, and callers must cope with null.
        if (ResourceManager.Load<Template>("Showroom/Hud")?.Make().Get<Hud>() is not { } hud)
            return null;
        hud.room = room;
        // Room.Hero is looked up at each move, so it need not be known here.
        hud.Stick.Moved = way => room.Hero.Stick = way;
        hud.Button_Menu.Clicked = () =>
        {
            Showroom.Sounds?.PlayUI((int)SoundButtonType.eButton_Small);
            MenuPage.Open(room);
        };
        return hud;
    }

    /// <summary>
    /// Without a language the id itself is shown.
    /// </summary>
    internal static string Say(string text) =>
        GameLogic.Hold?.Language is { } language ? language.GetLanguageByTID(text) : text;

    /// <summary>Another room: its name is shown for a moment.</summary>
    public void Arrive()
    {
        boss = room.All.Find(static one => one.Boss);
        Boss.Node.Active = boss != null;
        Boss.Share = 1;
        Speak();
        if (room.Crowded)
            return;
        Text_Place.Text = Say("ChapterName_" + (room.Mood + 1));
        Title.Node.FadeTo(1, .3f).Wait(1.4f).Then(Title.Node.FadeTo(0, .5f));
    }

    /// <summary>The player may have chosen another language.</summary>
    public void Speak()
    {
        // No hero has level 0, so the next Frame writes the level anew in the current language.
        level = 0;
        if (boss != null)
            Text_Boss.Text = Say("monstername" + boss.Kind);
    }

    /// <summary>Closes the curtain, changes something behind it, and opens it again.</summary>
    public void Veil(Action change)
    {
        // The change runs after .3 seconds, when the curtain is fully closed; the whole takes .8.
        Curtain.Node.Active = true;
        Curtain
            .Node.FadeTo(1, .25f)
            .From(0f)
            .Wait(.05f)
            .Call(change)
            .Wait(.1f)
            .Then(Curtain.Node.FadeTo(0, .4f))
            .Call(() => Curtain.Node.Active = false);
    }

    protected override void Frame()
    {
        if (boss != null)
        {
            // Closes a part of the gap each frame, about a sixth at 60 frames a second. The limit
            // of 1 keeps a long frame from overshooting.
            Boss.Share += (boss.Health - Boss.Share) * Math.Min(1, Clock.Delta * 10);
            // The easing only creeps towards 0, so a small rest counts as empty.
            if (Boss.Share < .005f)
            {
                Boss.Node.Active = false;
                boss = null;
            }
        }
        // The cast avoids whole-number division: 5 of 10 must give .5, not 0.
        Level.Share += ((float)room.Hero.Experience / room.Hero.Needed - Level.Share) * Math.Min(1, Clock.Delta * 10);
        if (level != room.Hero.Level)
            Text_Level.Text = $"{Say("EquipUI_Level")} {level = room.Hero.Level}";
        pulse = Math.Max(0, pulse - Clock.Delta * 5);
        // Counts up by one a frame, so a coin worth 5 takes five frames, and the coin stays
        // swollen meanwhile.
        if (gold < room.Gold)
        {
            Text_Gold.Text = Words.Of(++gold);
            pulse = 1;
        }
        Coin.LocalScale = new(1 + pulse * .25f);
    }
}

/// <summary>A stick that appears under the thumb, wherever it comes down.</summary>
public sealed class Stick : Component, IPointerDown, IPointerUp, IDrag, IDragsAtOnce
{
    const float Reach = 80;
    public Node Ring = null!,
        Knob = null!;
    public Action<Vector2>? Moved;
    Vector2 home;

    /// <summary>
    /// Must be read before the first touch moves the ring.
    /// </summary>
    protected override void Created() => home = new(Ring.Position.X, Ring.Position.Y);

    public void PointerDown(PointerEvent e) => Place(e.Position, e.Position);

    public void Drag(PointerEvent e) => Place(new(Ring.Position.X, Ring.Position.Y), e.Position);

    /// <summary>
    /// Ring and knob in one place give a zero way, which stops the hero.
    /// </summary>
    public void PointerUp(PointerEvent e) => Place(home, home);

    void Place(Vector2 ring, Vector2 thumb)
    {
        var way = thumb - ring;
        // A thumb 100 away leaves the knob at 80 and reports length 1; at 40 it reports .5.
        if (way.Length() > Reach)
            way *= Reach / way.Length();
        Ring.Position = new(ring, 0);
        Knob.Position = new(ring + way, 0);
        Moved?.Invoke(way / Reach);
    }
}
