using Engine.App;

namespace Workshop;

public sealed class EditVerb : Verb
{
    public override string Help =>
        "ROOM [--size WxH] [--seconds 10] [--picture FILE.png]: places things in a room with the mouse, and saves it into its file";

    public override int Run(Arguments arguments)
    {
        if (arguments.Words is not [var name] || !Rooms.Files.TryGetValue("rooms/" + name, out string? path))
        {
            Console.Error.WriteLine("Name one room of content/rooms, such as Level_M1_1_03.");
            return 1;
        }
        // The player's own save stays out of it.
        var data = Directory.CreateTempSubdirectory();
        try
        {
            return App.Run(name, () => RoomEditor.Open(path), ["--data", data.FullName, .. Passed(arguments)]);
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    static IEnumerable<string> Passed(Arguments arguments) =>
        from option in (string[])["size", "seconds", "picture"]
        where arguments.Has(option)
        from word in (string[])["--" + option, arguments.Option(option, "")]
        select word;
}
