using Engine.Assets;

namespace Engine.Interface;

/// <summary>
/// Pictures of a kind, drawn once: "pattern skill size=96" with shapes beneath, and then a line for each of them, such
/// as "skill 1000007 icon=speed". Words in braces come from that line, or from the pattern's where it says nothing.
/// </summary>
sealed class Patterns
{
    static readonly string[] own = ["tone", "repeat"];

    readonly Dictionary<string, Entry> known = [];

    public void Add(Entry entry)
    {
        if (entry.Words.Count != 2 || !known.TryAdd(entry.Words[1], entry))
            throw entry.Wrong("A pattern has one name that no other has: pattern skill size=96");
    }

    /// <summary>
    /// The picture that a line asks for, or none if it begins with no pattern's name. Shapes beneath the line come on
    /// top.
    /// </summary>
    public Entry? Fill(Entry line)
    {
        if (!known.TryGetValue(line.Name, out var pattern))
            return null;
        if (line.Words.Count != 2)
            throw line.Wrong($"Behind \"{line.Name}\" stands the sprite's name, then only key=value.");
        var values = new Dictionary<string, string>(pattern.Values) { ["name"] = line.Words[1] };
        foreach (var (key, value) in line.Values)
            values[key] = value;
        var used = new HashSet<string>(own);
        var filled = pattern.With(
            text =>
            {
                if (!text.Contains('{'))
                    return text;
                foreach (var (key, value) in values)
                {
                    var before = text;
                    text = Rows.Fill(text, key, value);
                    if (text != before)
                        used.Add(key);
                }
                return text.Contains('{') ? throw line.Wrong($"\"{line.Name}\" has nothing to put into {text}.") : text;
            },
            from: line
        );
        foreach (var key in line.Values.Keys)
            if (!used.Contains(key))
                throw line.Wrong(
                    $"The pattern \"{line.Name}\" has no place for {key}=; it takes {string.Join(", ", used.Order())}."
                );
        filled.Children.AddRange(line.Children);
        return filled;
    }
}
