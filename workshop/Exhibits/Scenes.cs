using Engine.App;
using Engine.Assets;
using Kilnheart;
using Kilnheart.Showroom;

namespace Workshop;

/// <summary>Whole scenes, as they play in the window. --seconds 3: for how long before the picture is taken.</summary>
public sealed class Scenes : Exhibit
{
    public override string Kind => "scenes";
    public override IEnumerable<string> Names => ["showroom"];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        var size = $"{(width > 0 ? width : 720)}x{(height > 0 ? height : 1280)}";
        if (
            App.Run(
                Game.Title,
                () => Showroom.Open(),
                "--size",
                size,
                "--seconds",
                arguments.Option("seconds", "3"),
                "--picture",
                file
            ) != 0
        )
            throw new Flaw(name, 0, "It could not be played.");
    }
}
