/*
 * Runs the game without a picture, lets a scripted player play it, and collects a line for each
 * image, stamp and clay model found in the world. Play steps the game a quarter of a second at a
 * time and calls LookAround after each step, first for the menu and then for the run. Every line
 * passes through the last Note, which keeps the first sighting and drops repeats. Text then sets
 * both lists under their headings.
 */
using Engine.App;
using Engine.Assets;
using Engine.Clay;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>Notes what a scripted player sees from the very first start on, in the lines of the <see cref="FirstSights"/>.</summary>
public sealed class Newcomer
{
    const float SecondsOfRun = 60;
    /// <summary>
    /// Ends the wait if no hero appears, so that Play cannot hang in the menu.
    /// </summary>
    const float MostSecondsInMenu = 120;
    /// <summary>
    /// What comes and goes between two looks is missed. A run of 60 seconds gets 240 looks.
    /// </summary>
    const float SecondsBetweenLooks = .25f;

    /// <summary>
    /// Shared by both lists: what was seen in the menu is not listed again for the run.
    /// </summary>
    readonly HashSet<string> seen = [];

    public List<string> InMenu { get; } = [];
    public List<string> InRun { get; } = [];

    /// <summary>Plays, without drawing a picture.</summary>
    public static Newcomer Play()
    {
        Log.Notes = false;
        var newcomer = new Newcomer();
        using var game = App.Headless(Game.MakeScene, new() { Forgiving = true });
        var player = new Node("ScriptedPlayer").Add<ScriptedPlayer>(one => one.Safe = true);
        // The menu is over as soon as the scripted player has a hero.
        for (float seconds = 0; player.Hero == null && seconds < MostSecondsInMenu; seconds += SecondsBetweenLooks)
        {
            game.Play(SecondsBetweenLooks);
            newcomer.LookAround(newcomer.InMenu);
        }
        for (float seconds = 0; seconds < SecondsOfRun; seconds += SecondsBetweenLooks)
        {
            game.Play(SecondsBetweenLooks);
            newcomer.LookAround(newcomer.InRun);
        }
        // Comes after the looks, so icons really seen keep their earlier place and the rest follow
        // at the end.
        foreach (string skill in Kit.NamesIn("skillicon")!.Values) // another run offers other skills
            newcomer.Note(FirstSights.Picture(skill), newcomer.InRun);
        return newcomer;
    }

    public string Text =>
        $"""
            // What a newcomer sees first. ./play makes it before the game opens, and all else beside the game.
            // "./kiln newcomer" writes this file: it plays a game from the very first start on, and looks around.
            {FirstSights.Menu}
            {Lines(InMenu)}
            {FirstSights.Run}
            {Lines(InRun)}

            """;

    static string Lines(IEnumerable<string> lines) => string.Join("\n", lines.Select(line => "  " + line));

    void LookAround(List<string> found)
    {
        foreach (var image in World.GetAll<Image>())
            Note(image.Sprite, found);
        foreach (var view in World.GetAll<SpriteView>())
            Note(view.Sprite, found);
        foreach (var stamp in World.GetAll<Stamp>())
            Note(FirstSights.Stamps(stamp.Model, stamp.Headings), found);
        foreach (var still in World.GetAll<Still>())
            Note(FirstSights.Clay(still.Model, "", Detail.Still), found);
        // A body gets its battle line in either case, and a second one for the menu if its node is
        // on a page.
        foreach (var body in World.GetAll<Body>())
        {
            Note(FirstSights.Clay(body.Model, body.Colours, Detail.Battle), found);
            if (body.Node.OnPage)
                Note(FirstSights.Clay(body.Model, body.Colours, Detail.Menu), found);
        }
    }

    void Note(Sprite? sprite, List<string> found)
    {
        // An image may have no sprite, or one without a path. Neither gives a line.
        if (sprite != null && sprite.Path != "")
            Note(FirstSights.Picture(sprite.Path), found);
    }

    void Note(string line, List<string> found)
    {
        // Add returns false for a line already known, so the lists keep the order of first sight.
        if (seen.Add(line))
            found.Add(line);
    }
}
