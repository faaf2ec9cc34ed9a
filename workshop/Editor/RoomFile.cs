using System.Text.RegularExpressions;
using Kilnheart;

namespace Workshop;

/// <summary>The text of a room, changed one cell at a time. All else in it stays as its author wrote it.</summary>
public sealed class RoomFile
{
    const string Letters = "abcdefghijklmnpqrstuvwxyzABCDEFGHIJKLMNPQRSTUVWXYZ";

    readonly string path;
    readonly List<string> lines;

    /// <summary>For each plan: the index of its upper line, and how many plans stand to its left.</summary>
    readonly List<(int Line, int Word)> places = [];
    readonly List<int[,]> things = [];

    public RoomFile(string path)
    {
        this.path = path;
        lines = [.. File.ReadAllLines(path)];
        foreach (var layer in RoomPlan.Read(path).Layers)
        {
            places.Add((layer.Line - 1, places.Count(place => place.Line == layer.Line - 1)));
            things.Add(layer.Things);
        }
    }

    public int Plans => things.Count;
    public int Height => things[0].GetLength(1);

    /// <summary>The ids in its cells, by column and row; 0 for an empty one.</summary>
    public int[,] Plan(int plan) => things[plan];

    public void Set(int plan, int x, int y, int id)
    {
        char sign = RoomPlan.CommonSign(id) ?? LetterFor(id, places[plan].Line);
        int line = places[plan].Line + y;
        int column = Regex.Matches(lines[line], @"\S+")[places[plan].Word].Index + x;
        lines[line] = lines[line][..column] + sign + lines[line][(column + 1)..];
        things[plan][x, y] = id;
    }

    /// <summary>Replaces the file in one step. A room that could not be read again is refused with its flaw.</summary>
    public void Save()
    {
        string text = string.Join('\n', lines) + '\n';
        _ = new RoomPlan(text, path);
        string beside = path + ".new";
        File.WriteAllText(beside, text);
        File.Move(beside, path, overwrite: true);
    }

    /// <summary>The letter that stands for it above this line, or a new one, which is explained at the top.</summary>
    char LetterFor(int id, int before)
    {
        if (lines.Take(before).FirstOrDefault(line => Regex.IsMatch(line, $@"^\S +{id}\b")) is { } known)
            return known[0];
        char letter = Letters.First(free => !lines.Exists(line => line.StartsWith($"{free} ")));
        lines.Insert(lines.FindIndex(line => !line.StartsWith("//")), $"{letter} {id}");
        for (int i = 0; i < places.Count; i++)
            places[i] = (places[i].Line + 1, places[i].Word);
        return letter;
    }
}
