using System.Text.Json;
using Engine.Files;
using Kilnheart;

namespace Workshop;

public sealed class SaveVerb : Verb
{
    public override string Help =>
        "[FOLDER OF A PLAYER]: prints the player's saves as readable text, and changes nothing";

    public override bool ReadsPlayer => true;

    public override int Run(Arguments arguments)
    {
        DataFolder.GameName = Game.Title;
        if (arguments.Words is [var folder, ..])
            DataFolder.Home = folder;
        var files = DataFolder.List("Save").Where(path => path.EndsWith(".txt")).ToList();
        if (files.Count == 0)
        {
            Console.Error.WriteLine($"No saves are in {FileUtils.GetPath()}.");
            return 1;
        }
        // The game may be running, or have left new files beside old ones that another program held.
        string home = DataFolder.Home;
        List<string> all = [.. DataFolder.List(), .. DataFolder.List("Save")];
        DataFolder.Home = Directory.CreateTempSubdirectory("saves").FullName;
        DataFolder.MakeFolder("Save");
        try
        {
            foreach (var path in all.Where(static path => path.EndsWith(".txt") || path.EndsWith(".new")))
                File.Copy(path, DataFolder.Full(Path.GetRelativePath(home, path)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Some of the saves can't be read now. {e.Message}");
            return 1;
        }
        foreach (var path in files)
        {
            var text = FileUtils.GetXmlFileString(Path.GetFileName(path));
            Console.WriteLine($"---- {Path.GetFileName(path)}");
            Console.WriteLine(
                text == ""
                    ? "(not readable)"
                    : JsonSerializer.Serialize(
                        JsonDocument.Parse(text),
                        new JsonSerializerOptions
                        {
                            WriteIndented = true,
                            Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
                        }
                    )
            );
        }
        Directory.Delete(DataFolder.Home, true);
        return 0;
    }
}
