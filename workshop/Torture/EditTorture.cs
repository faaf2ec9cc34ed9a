/*
 * Tests how the game bears saves with one altered value. Try has MakePlayer produce a set of
 * saves, collects the places in them that can be changed, and shuffles these by the seed. For each
 * round it changes one place in a copy, writes the whole set to the edited folder, and has Judge
 * run Play on it. Faults come from two sides, the log through Hear and exceptions through Judge,
 * and meet in one list that Judge empties before each game.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Engine.App;
using Engine.Steps;
using Kilnheart;

namespace Workshop.Torture;

/// <summary>
/// Starts the game with saves in which somebody has changed one value, or that another build's tables have made. Whatever the
/// value: the menu opens, all its windows open, a run can be played, and nothing of it is a fault.
/// </summary>
sealed partial class EditTorture(string folder, int seed)
{
    const string Run = "0-battle.txt";
    static readonly string[] files = [FileUtils.File_LocalSave, FileUtils.File_Equip, FileUtils.File_Gem, Run];
    /// <summary>
    /// Besides small values these hold both ends of int, where a sum or a product overflows.
    /// </summary>
    static readonly JsonNode[] numbers = [-1, 0, 999_999, int.MinValue, int.MaxValue];
    static readonly JsonNode[] texts = ["", "{0}\n<b>&|_,%s1", new string('w', 2000)];

    readonly Random chance = new(seed);
    readonly string original = Path.Combine(folder, "original");
    readonly string edited = Path.Combine(folder, "edited");
    readonly List<string> faults = [];

    /// <summary>
    /// Counts edits that went wrong, not faults: a game with five faults adds 1.
    /// </summary>
    public int Troubles { get; private set; }

    public void Try(int rounds)
    {
        var whole = MakePlayer();
        // Listening starts after the player is made, so faults from that run are not laid to an
        // edit.
        Log.Written += Hear;
        var edits = files.SelectMany(file => PathsOf(whole[file]).Select(path => (file, path))).ToArray();
        chance.Shuffle(edits);
        foreach (var (file, path) in edits.Take(rounds))
        {
            // The edit goes into a copy; otherwise changes would pile up from round to round.
            var save = whole[file].DeepClone();
            var value = Change(save, path);
            WriteSaves(whole, file, save);
            Judge($"{file}: {string.Join('.', path)} = {value}", () => Play(isInRun: file == Run));
        }
        Log.Written -= Hear;
    }

    /// <summary>One of months, in the middle of a run.</summary>
    Dictionary<string, JsonNode> MakePlayer()
    {
        using var run = new ScriptedRun(
            new()
            {
                Player = SamplePlayer.Old,
                Data = original,
                Safe = true,
            }
        );
        run.Play(() => run.Player.Room >= 3);
        // Saved at once, because the files are read back in the next step, while the run is still
        // open.
        LocalSave.Instance.SaveNow();
        return files.ToDictionary(file => file, file => JsonNode.Parse(FileUtils.GetXmlFileString(file))!);
    }

    /// <summary>Of the many records of one kind only the first.</summary>
    static IEnumerable<string[]> PathsOf(JsonNode save)
    {
        // "list.1001.Level" and "list.1002.Level" both become "list.*.Level", and the first stays.
        return Below(save, []).DistinctBy(path => Ids().Replace(string.Join('.', path), "*"));

        // A field comes before those below it, so a whole object can be the edit, too. Arrays are
        // not entered; they are changed as one value.
        static IEnumerable<string[]> Below(JsonNode? node, string[] path) =>
            (node as JsonObject ?? []).SelectMany(field =>
                Below(field.Value, [.. path, field.Key]).Prepend([.. path, field.Key])
            );
    }

    JsonNode Change(JsonNode save, string[] path)
    {
        // Walks down to the object that holds the last name; a path of one name leaves the save
        // itself.
        var owner = path[..^1].Aggregate(save, static (node, name) => node[name]!);
        JsonNode[] values = owner[path[^1]]?.GetValueKind() switch
        {
            JsonValueKind.Number => numbers,
            JsonValueKind.String => texts,
            JsonValueKind.True => [false],
            JsonValueKind.False => [true],
            JsonValueKind.Array => [new JsonArray()],
            _ => [new JsonObject()],
        };
        // A JSON node can have only one parent, so a value from the shared arrays must be cloned
        // before it is put in.
        var value = values[chance.Next(values.Length)].DeepClone();
        owner[path[^1]] = value;
        return value;
    }

    void WriteSaves(Dictionary<string, JsonNode> whole, string changed, JsonNode save)
    {
        // The last game may have written here, so each round starts from a new folder.
        if (Directory.Exists(edited))
            Directory.Delete(edited, recursive: true);
        Directory.CreateDirectory(Path.Combine(edited, "Save"));
        File.Copy(Path.Combine(original, "preferences.txt"), Path.Combine(edited, "preferences.txt"));
        foreach (string file in files)
            File.WriteAllText(
                Path.Combine(edited, "Save", file),
                (file == changed ? save : whole[file]).ToJsonString()
            );
    }

    void Play(bool isInRun)
    {
        using var game = App.Headless(Game.MakeScene, new() { Data = edited, Forgiving = true });
        // The exception ends up in Judge, which counts it like a fault.
        if (!game.PlayUntil(static () => WindowUI.IsWindowOpened(WindowID.WindowID_Main), seconds: 20))
            throw new TimeoutException("The menu does not open.");
        game.Play(1);
        // An edited run is resumed, so that its values are used; after other edits it is refused
        // and the menu is looked through.
        Finger.Tap(Finger.Find(isInRun ? "Button_Sure" : "Button_Refuse"));
        game.Play(1);
        if (!isInRun)
            LookIntoWindows(game);
        // A resumed run already has its battle window; otherwise one is started here.
        if (!WindowUI.IsWindowOpened(WindowID.WindowID_Battle))
            GameLogic.PlayBattle_Main();
        game.Play(8);
    }

    static void LookIntoWindows(Rehearsal game)
    {
        foreach (var id in WindowExample.OfMenu)
        {
            WindowExample.Open(id);
            game.Play(.4f);
            WindowUI.CloseWindow(id);
        }
    }

    void Judge(string edit, Action play)
    {
        faults.Clear();
        try
        {
            play();
        }
        catch (Exception e)
        {
            faults.Add(e.ToString());
        }
        if (faults.Count == 0)
            return;
        Troubles++;
        // The edit is cut to 200 characters because a value may have 2000. Only the first fault is
        // shown; logged ones stand before the exception.
        Console.WriteLine($"{edit[..Math.Min(edit.Length, 200)]}\n{faults[0]}");
    }

    void Hear(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Fault)
            faults.Add($"{text}\n{stack}");
    }

    /// <summary>
    /// Matches a part of a path that has a digit in it and a dot before it, so a name at the top
    /// level is kept as it is.
    /// </summary>
    [GeneratedRegex(@"(?<=\.)[^.]*\d[^.]*(?=\.|$)")]
    private static partial Regex Ids();
}
