using System.Numerics;
using Engine.App;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;
using Kilnheart;
using Qel.Util;

namespace Workshop;

public sealed class TourVerb : Verb
{
    public override string Help =>
        "[--seconds 60] [--out FILE.png]: a newcomer's first minute in a real window, a look at it, and the way back to the menu";

    public override int Run(Arguments arguments)
    {
        var data = Directory.CreateTempSubdirectory("tour");
        float seconds = arguments.Number("seconds", 60);
        using var watchdog = new WindowWatchdog(seconds);
        var troubles = watchdog.Troubles;
        var guide = new Guide
        {
            Seconds = seconds,
            File = arguments.Option("out"),
            Troubles = troubles,
        };
        Log.Notes = false;
        int status = App.Run(
            Game.Title,
            () =>
            {
                Game.MakeScene();
                new Node("Tour").Add(guide);
            },
            "--data",
            data.FullName
        );
        data.Delete(recursive: true);
        if (status != 0)
            return status;
        if (!guide.IsOver && troubles.Count == 0)
            troubles.Add("The window was closed before the tour was over.");
        foreach (string trouble in troubles)
            Console.Error.WriteLine(trouble);
        Console.WriteLine(
            troubles.Count == 0 ? "The tour went well." : $"{troubles.Count} things were wrong on the tour."
        );
        return troubles.Count == 0 ? 0 : 1;
    }

    /// <summary>Lets the scripted player play, looks for the hero's hat where the hero stands, and goes home.</summary>
    sealed class Guide : Component
    {
        const int FewestColours = 2000;
        const int FewestHatUnits = 60;
        const int HatSearchUnits = 40;

        /// <summary>How long it looks for the hero: a window may open, and one that has closed still fades for a while.</summary>
        const float GraceSeconds = 30;
        const float SecondsBetweenLooks = .5f;
        const float WayHomeSeconds = 60;

        ScriptedPlayer player = null!;

        public float Seconds { get; init; }
        public string? File { get; init; }
        public required List<string> Troubles { get; init; }
        public bool IsOver { get; private set; }

        protected override void Created() => player = Node.Add<ScriptedPlayer>(one => one.Safe = true);

        protected override void FirstFrame() => this.Run(Lead());

        IEnumerator<Wait> Lead()
        {
            yield return Wait.Until(() => Clock.UnscaledTime > Seconds);
            string? trouble = LookAtPicture();
            while (trouble != null && Clock.UnscaledTime < Seconds + GraceSeconds)
            {
                yield return Wait.RealSeconds(SecondsBetweenLooks);
                trouble = LookAtPicture();
            }
            if (trouble != null)
                Troubles.Add(trouble);
            if (File != null)
                Picture.Save(File);

            player.GivesUp = true;
            double deadline = Clock.UnscaledTime + WayHomeSeconds;
            yield return Wait.Until(() => player.IsBackInMenu || Clock.UnscaledTime > deadline);
            if (!player.IsBackInMenu)
                Troubles.Add("There was no way back to the menu.");
            IsOver = true;
            App.Quit();
        }

        /// <summary>What is wrong with what the window shows now; none if the hero stands in a room behind the first door.</summary>
        string? LookAtPicture()
        {
            if (player.Room < 1)
                return "The hero has not come through the first door.";
            if (!player.Hero.Exists() || WindowUI.IsOtherWindowOpened())
                return "There was always a window before the hero.";
            var hat = Camera.Main!.ToLayout(player.Hero.position + Vector3.UnitY * 1.1f);
            byte[] pixels = Picture.Read();
            if (pixels.Chunk(4).Select(rgba => BitConverter.ToInt32(rgba)).Distinct().Count() < FewestColours)
                return "The picture is nearly blank.";
            return HatUnits(pixels, hat) < FewestHatUnits
                ? $"There is no hero at {hat.X:0}, {hat.Y:0} of the picture."
                : null;
        }

        /// <summary>The hat's size in square units of the layout, whatever the window's size.</summary>
        static int HatUnits(byte[] rgba, Vector2 at)
        {
            var (_, _, width, height) = Window.Frame;
            float pixelsPerUnit = width / Picture.Layout.X;
            int found = 0;
            for (int dy = -HatSearchUnits; dy <= HatSearchUnits; dy++)
            for (int dx = -HatSearchUnits; dx <= HatSearchUnits; dx++)
            {
                int x = (int)((at.X + dx) * pixelsPerUnit);
                int y = height - 1 - (int)((at.Y + dy) * pixelsPerUnit);
                if (x >= 0 && y >= 0 && x < width && y < height && IsDeepGreen(rgba.AsSpan((y * width + x) * 4)))
                    found++;
            }
            return found;
        }

        static bool IsDeepGreen(Span<byte> rgb) =>
            rgb[1] is > 60 and < 150 && rgb[1] > rgb[0] * 1.8 && rgb[1] > rgb[2] * 1.1;
    }
}
