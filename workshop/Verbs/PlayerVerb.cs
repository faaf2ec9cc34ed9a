using Engine.App;
using Engine.Files;
using Kilnheart;

namespace Workshop;

public sealed class PlayerVerb : Verb
{
    public override string Help =>
        "new|mid|rich|old FOLDER: writes the save of a player of that age; play it with ./play --data FOLDER";

    public override int Run(Arguments arguments)
    {
        if (arguments.Words is not [var name, var folder])
            throw new WrongArgument("player", "Name a player and a folder, such as: ./kiln player mid artifacts/mid");
        var player = SamplePlayer.Named(name);
        if (Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
            throw new WrongArgument(folder, "There is something in this folder already: name a new one.");
        DataFolder.GameName = Game.Title;
        using var game = App.Headless(Game.MakeScene, new() { Data = folder, Date = DateTimeOffset.Now });
        game.Step();
        player.Become();
        game.Play(seconds: 1);
        game.Close();
        Console.WriteLine($"{Path.Combine(Program.InCheckout("."), "play")} --data {folder}");
        return 0;
    }
}
