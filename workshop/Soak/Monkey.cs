/*
 * Plays random input on the game's screen, one deed per call. Fiddle draws a number that selects
 * the deed; deeds aimed at a button take it from Pick, which weighs buttons by how seldom their
 * path was used. Such deeds pass through Note, which counts the path, keeps the thing on the
 * button for the forge series and writes the trail. Those counts feed back into Boredom and so
 * into the next Pick. Random draws here come from the one Random passed in, so adding or moving a
 * draw changes what a seed yields.
 */
using System.Numerics;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Workshop.Soaking;

/// <summary>Hands without a plan: they tap, drag and type, and like best the buttons that they have tried least.</summary>
sealed class Monkey(Random chance, Trail trail)
{
    const string GoodName = "Kiln";

    /// <summary>
    /// Parts of node names, matched anywhere in the name and in any case: "Button_Refuse" is a way
    /// out by its last word.
    /// </summary>
    static readonly string[] waysOut = ["Close", "Shadow", "Back", "Cancel", "Refuse"];
    /// <summary>
    /// Chosen to strain text fields: empty, blank, negative, markup with format marks, other
    /// scripts, a character outside the 16-bit range, quotes and a very wide line.
    /// </summary>
    static readonly string[] texts =
    [
        GoodName,
        "",
        " ",
        "0",
        "-1",
        "<b>%s1{0}",
        "窯の心",
        "قلب",
        "😀",
        "a\"b\\c_d,e",
        new('W', 200),
    ];
    /// <summary>
    /// Compared by enum value: Escape and whatever ranks from F1 upwards are not struck by Fiddle,
    /// though StrikeKey accepts them from a caller.
    /// </summary>
    static readonly Keys[] keys = [.. Enum.GetValues<Keys>().Where(key => key is < Keys.F1 and not Keys.Escape)];

    /// <summary>
    /// Keyed by path and not by button, so the cells of a list share one count.
    /// </summary>
    readonly Dictionary<string, int> taps = [];
    /// <summary>
    /// The thing on the button noted last. Noting a button without one sets it to null, which ends
    /// the series in the forge.
    /// </summary>
    BagEntry? lastThing;

    /// <summary>
    /// Counts calls of Note: a double tap adds one, two fingers on two buttons add two, and taps on
    /// bare spots add none.
    /// </summary>
    public int Taps { get; private set; }
    public int ButtonsTried => taps.Count;

    /// <summary>One deed of any kind.</summary>
    public void Fiddle(List<ButtonCtrl> buttons)
    {
        // The cases are tested in order, so each weighs its distance from the bound before: 8
        // double, 5 together, 5 anywhere, 7 drags, 2 turns, 4 keys, 4 during a drag, and the other
        // 65 plain taps.
        switch (chance.Next(100))
        {
            case < 8:
                TapTwice(Pick(buttons));
                break;
            case < 13:
                TapTogether(Pick(buttons), Pick(buttons));
                break;
            case < 18:
                TapAnywhere();
                break;
            case < 25:
                Drag();
                break;
            case < 27:
                Controls.Move(AnySpot());
                Controls.Turn(new(0, chance.Next(-8, 9)));
                break;
            case < 31:
                StrikeKey(keys[chance.Next(keys.Length)]);
                break;
            case < 35:
                TapDuringDrag(Pick(buttons));
                break;
            default:
                TapOne(buttons);
                break;
        }
    }

    public void TapOne(List<ButtonCtrl> buttons)
    {
        // A quarter of the calls look for a text field in reach. Between none and all of its
        // characters are erased, so part of the old text may stay in front of the new.
        if (chance.Next(4) == 0 && World.GetAll<TextField>().Find(IsInReach) is { } field)
            Type(field, texts[chance.Next(texts.Length)], erased: chance.Next(field.Text.Length + 1));
        else
            Tap(NextOfSeries(buttons) ?? Pick(buttons));
    }

    /// <summary>One step towards the battle page. Where there is no way out it tries the rest, as tutorials demand.</summary>
    /// <param name="isLost">The ways out have not helped so far.</param>
    public void HeadHome(List<ButtonCtrl> buttons, bool isLost)
    {
        var battleTab = World.Get<MainDownCtrl>()?[MainPage.Battle].Button;
        // The tab is null when there is no MainDownCtrl; then only the names decide.
        var exits = buttons.FindAll(button => button == battleTab || IsWayOut(button));
        // Erasing the whole text leaves just the name, and the last condition keeps him from
        // typing it again. Otherwise an exit is taken in 8 of 10 calls, but in 1 of 10 when lost,
        // so that other buttons get their turn.
        if (isLost && World.GetAll<TextField>().Find(IsInReach) is { } field && field.Text != GoodName)
            Type(field, GoodName, erased: field.Text.Length);
        else if (exits.Count > 0 && chance.Next(10) < (isLost ? 1 : 8))
            Tap(exits[chance.Next(exits.Count)]);
        else
            TapOne(buttons);
    }

    public void Tap(ButtonCtrl? button)
    {
        // Noted only when the tap was made; a true answer is relied on to mean that the button
        // isn't null.
        if (Finger.Tap(button))
            Note("tap", button!);
    }

    /// <summary>As into the fight, for the hero's super skill: on a button if one is there, seen or not.</summary>
    public void TapTwiceAnywhere()
    {
        var buttons = Finger.Reachable();
        if (chance.Next(3) > 0 && buttons.Count > 0)
            TapTwice(buttons[chance.Next(buttons.Count)]);
        else
            TapTwice(AnySpot(), pauseFrames: chance.Next(1, 12));
    }

    public void StrikeKey(Keys key)
    {
        trail.Add($"key {key}");
        Controls.TapKey(key);
    }

    /// <summary>The second tap falls on whatever is there by then.</summary>
    void TapTwice(ButtonCtrl? button)
    {
        // The spot is fixed before the first tap, so the second doesn't follow a button that
        // moves.
        if (button == null || Finger.SpotOf(button) is not { } spot)
            return;
        int pauseFrames = chance.Next(1, 12);
        Note($"tap twice, {pauseFrames} frames apart,", button);
        TapTwice(spot, pauseFrames);
    }

    static void TapTwice(Vector2 spot, int pauseFrames)
    {
        Controls.Tap(spot);
        Controls.Wait(pauseFrames);
        Controls.Tap(spot);
    }

    void TapTogether(ButtonCtrl? first, ButtonCtrl? second)
    {
        if (
            first == null
            || second == null
            || Finger.SpotOf(first) is not { } one
            || Finger.SpotOf(second) is not { } other
        )
            return;
        // Half the draws give 0 and the others 0 to 19, so both fingers lift without a pause in
        // about 52 of 100 cases.
        int laterFrames = chance.Next(2) == 0 ? 0 : chance.Next(20);
        Note("one finger on", first);
        Note($"another, lifted {laterFrames} frames later, on", second);
        Controls.Press(one, id: 1);
        Controls.Press(other, id: 2);
        Controls.Wait();
        Controls.Release(id: 1);
        Controls.Wait(laterFrames);
        Controls.Release(id: 2);
    }

    /// <summary>The drag ends in whatever the tap has begun.</summary>
    void TapDuringDrag(ButtonCtrl? button)
    {
        const int DragFrames = 6;
        if (button == null || Finger.SpotOf(button) is not { } spot)
            return;
        var from = AnySpot();
        var to = AnySpot();
        int laterFrames = chance.Next(40);
        Note($"drag from {from:0} to {to:0}, lifted {laterFrames} frames after a tap on", button);
        Controls.Press(from, id: 1);
        // Starting at 1 makes the last step 6/6, which is the target itself. Without the cast the
        // integer division would give 0 until then.
        for (int frame = 1; frame <= DragFrames; frame++)
        {
            Controls.Wait();
            Controls.Move(Vector2.Lerp(from, to, frame / (float)DragFrames), id: 1);
        }
        // Finger 1 is still down during this tap and lifts 0 to 39 frames later.
        Controls.Tap(spot);
        Controls.Wait(laterFrames);
        Controls.Release(id: 1);
    }

    void TapAnywhere()
    {
        var spot = AnySpot();
        // The path is looked up before the tap can change the screen. Going past Note, this sways
        // neither the counts nor the forge series.
        trail.Add($"tap at {spot:0} on {(Pointers.At(spot) is { } node ? Screen.PathOf(node) : "nothing")}");
        Controls.Tap(spot);
    }

    void Drag()
    {
        var from = AnySpot();
        var to = AnySpot();
        trail.Add($"drag from {from:0} to {to:0}");
        Controls.Drag(from, to, frames: chance.Next(2, 12));
    }

    void Type(TextField field, string text, int erased)
    {
        trail.Add($"type \"{text}\" into {Screen.PathOf(field.Node)}");
        Controls.Tap(FlyingCell.MiddleOf(field.Node).AsVector2());
        // The caret must stand at the end, as Backspace erases backwards: "Kiln" with 2 erased and
        // "0" typed becomes "Ki0".
        Controls.TapKey(Keys.End);
        for (int left = erased; left > 0; left--)
            Controls.TapKey(Keys.Backspace);
        Controls.Wait();
        Controls.Type(text);
    }

    /// <summary>
    /// A field counts only if what lies topmost at its middle belongs to it, so a covered one is
    /// left alone.
    /// </summary>
    static bool IsInReach(TextField field) =>
        Pointers.At(FlyingCell.MiddleOf(field.Node).AsVector2())?.GetAbove<TextField>() == field;

    /// <summary>Having chosen a thing in the forge, it likes to choose its like, and then to merge them.</summary>
    ButtonCtrl? NextOfSeries(List<ButtonCtrl> buttons)
    {
        // One draw in six breaks off the series, so that other buttons of the open forge are tried
        // too.
        if (
            lastThing is not { } thing
            || !WindowUI.IsWindowOpened(WindowID.WindowID_EquipCombine)
            || chance.Next(6) == 0
        )
            return null;
        // Merging goes first when its button is there. Tapping it sets lastThing to null, as it is
        // no "copyone", and the series starts afresh. With no like thing the answer is null and
        // Pick decides.
        return buttons.Find(button => button.Node.Name == "Button_Combine")
            ?? buttons
                .Where(button => ThingOf(button) is { } other && other != thing && other.IsLike(thing))
                .MinBy(_ => chance.Next());
    }

    static BagEntry? ThingOf(ButtonCtrl button) =>
        button.Node.Name == "copyone" ? button.Get<BagOneCtrl>()?.Entry : null;

    Vector2 AnySpot() => new Vector2(chance.NextSingle(), chance.NextSingle()) * Canvas.Screen;

    /// <summary>Buttons of one name in one place, such as the cells of a list, count as one that is somewhat likelier.</summary>
    ButtonCtrl? Pick(List<ButtonCtrl> buttons) =>
        buttons
            .GroupBy(button => Screen.PathOf(button.Node))
            .MinBy(alike =>
                -Math.Log(1 - chance.NextDouble()) * Boredom(alike.Key, alike.First()) / Math.Sqrt(alike.Count())
            )
            ?.MinBy(_ => chance.Next());

    /// <summary>Buttons that lead away are left alone longer, so that the depths of a window are reached.</summary>
    double Boredom(string path, ButtonCtrl button)
    {
        bool leadsAway =
            IsWayOut(button)
            || button.Node.GetAbove<CurrencyUICtrl>() != null
            || button.Node.GetAbove<MainDownCtrl>() != null;
        // Pick takes the smallest random draw after multiplying by this, so double the boredom
        // means half the chance. A path used 3 times scores 2, a new one that leads away 4, and
        // one that leads away after 3 uses 8.
        return Math.Sqrt(1 + taps.GetValueOrDefault(path)) * (leadsAway ? 4 : 1);
    }

    static bool IsWayOut(ButtonCtrl button) =>
        Array.Exists(waysOut, word => button.Node.Name.Contains(word, StringComparison.OrdinalIgnoreCase));

    void Note(string deed, ButtonCtrl button)
    {
        string path = Screen.PathOf(button.Node);
        taps[path] = taps.GetValueOrDefault(path) + 1;
        lastThing = ThingOf(button);
        Taps++;
        trail.Add($"{deed} {path}");
    }
}
