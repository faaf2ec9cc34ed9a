using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Text;
using Engine.Drawing;

namespace Engine.Assets;

/// <summary>
/// One line of an authored text file, with the lines indented beneath it. All our own formats are written this way:
///   name word word key=value key="a text" key=1,2,3   // a comment
/// Whoever reads an entry asks for the keys it knows; Finish reports those that nobody asked for.
/// </summary>
public sealed class Entry
{
    public readonly struct WordList(Entry entry) : IReadOnlyList<string>
    {
        public int Count => entry.words.Count;

        public string this[int place] =>
            place < Count ? entry.words[place] : throw entry.Wrong($"\"{entry.Name}\" needs {place} words behind it.");

        public IEnumerator<string> GetEnumerator() => entry.words.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    readonly List<string> words = [];
    readonly Dictionary<string, string> values = [];
    readonly HashSet<string> asked = [];

    public string File { get; private init; } = "";
    public int Line { get; private init; }
    public List<Entry> Children { get; } = [];
    public string Name => words.Count > 0 ? words[0] : "";

    /// <summary>The name and the bare words behind it. Asking for one that is missing is a flaw of the line.</summary>
    public WordList Words => new(this);
    public IReadOnlyDictionary<string, string> Values => values;

    public bool Has(string key)
    {
        Ask(key);
        return values.ContainsKey(key);
    }

    /// <summary>A bare word that is a whole number; the name is word 0.</summary>
    public int WholeWord(int place) =>
        int.TryParse(Words[place], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number)
            ? number
            : throw Wrong($"\"{words[place]}\" is no whole number.");

    /// <summary>A bare word after the name, such as "loop".</summary>
    public bool Is(string word)
    {
        Ask(word);
        return words.IndexOf(word, 1) > 0;
    }

    public string? Text(string key)
    {
        Ask(key);
        return values.GetValueOrDefault(key);
    }

    public string Text(string key, string otherwise) => Text(key) ?? otherwise;

    public string Needed(string key) => Text(key) ?? throw Wrong($"\"{Name}\" needs {key}=...");

    public float Number(string key, float otherwise = 0) => Text(key) is { } text ? Number(key, text) : otherwise;

    public int Whole(string key, int otherwise = 0) =>
        Text(key) is not { } text ? otherwise
        : int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number
        : throw Wrong($"{key}={text} is no whole number.");

    public bool Flag(string key, bool otherwise = false) =>
        Text(key) switch
        {
            null => otherwise,
            "yes" or "true" => true,
            "no" or "false" => false,
            var text => throw Wrong($"{key}={text}: write yes or no."),
        };

    public float[] Numbers(string key) =>
        Text(key) is { } text ? [.. text.Split(',').Select(part => Number(key, part))] : [];

    public Vector2 Pair(string key, Vector2 otherwise = default) =>
        Numbers(key) switch
        {
            [] => otherwise,
            [var a] => new(a, a),
            [var a, var b] => new(a, b),
            _ => throw Wrong($"{key} takes two numbers, such as {key}=1,2."),
        };

    public Vector3 Vector(string key, Vector3 otherwise = default) =>
        Numbers(key) switch
        {
            [] => otherwise,
            [var a] => new(a),
            [var a, var b, var c] => new(a, b, c),
            _ => throw Wrong($"{key} takes three numbers, such as {key}=1,2,3."),
        };

    public Colour Colour(string key, Colour otherwise = default) =>
        Text(key) is not { } text ? otherwise
        : Drawing.Colour.TryParse(text, out var colour) ? colour
        : throw Wrong($"{key}={text} is no colour; write #rrggbb or #rrggbbaa.");

    public T Choice<T>(string key, T otherwise)
        where T : struct, Enum =>
        Text(key) is not { } text ? otherwise
        : Enum.TryParse<T>(text, true, out var one) ? one
        : throw Wrong($"{key}={text}: write one of {string.Join(", ", Enum.GetNames<T>())}.");

    /// <summary>Call when everything known has been read: a mistyped key or word is an error, never silence.</summary>
    public void Finish(int plainWords = 1)
    {
        lock (asked)
        {
            foreach (var key in values.Keys)
                if (!asked.Contains(key))
                    throw Wrong($"\"{Name}\" knows no {key}=. It takes: {string.Join(", ", asked.Order())}.");
            foreach (var word in words.Skip(plainWords))
                if (!asked.Contains(word))
                    throw Wrong($"\"{Name}\" knows no word \"{word}\".");
        }
    }

    /// <summary>Pictures that are painted side by side use the same entries.</summary>
    void Ask(string key)
    {
        lock (asked)
            asked.Add(key);
    }

    /// <summary>
    /// The same lines with every word and value changed: for rows of like things. from: the line that is told when
    /// something is wrong.
    /// </summary>
    public Entry With(Func<string, string> change, Entry? from = null)
    {
        var made = new Entry { File = File, Line = (from ?? this).Line };
        made.words.AddRange(words.Select(change));
        foreach (var (key, value) in values)
            made.values[key] = change(value);
        made.Children.AddRange(Children.Select(entry => entry.With(change, from)));
        return made;
    }

    public Flaw Wrong(string text) => new(File, Line, text);

    float Number(string key, string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw Wrong($"{key}={text} is no number.");

    // ---- reading

    public static List<Entry> Read(string file) => Parse(System.IO.File.ReadAllText(file), file);

    public static List<Entry> Parse(string text, string file = "text")
    {
        var top = new List<Entry>();
        var open = new Stack<(int Indent, List<Entry> Children)>([(-1, top)]);
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.TrimEnd('\r', ' ');
            int indent = line.Length - line.TrimStart(' ').Length;
            if (line.Contains('\t'))
                throw new Flaw(file, number, "Indent with blanks, not with tabs.");
            var entry = new Entry { File = file, Line = number };
            entry.Split(line.AsSpan(indent));
            if (entry.words.Count + entry.values.Count == 0)
                continue;
            while (open.Peek().Indent >= indent)
                open.Pop();
            open.Peek().Children.Add(entry);
            open.Push((indent, entry.Children));
        }
        return top;
    }

    void Split(ReadOnlySpan<char> line)
    {
        var word = new StringBuilder();
        string? key = null;
        bool quoted = false;
        bool any = false;
        for (int i = 0; i <= line.Length; i++)
        {
            char sign = i < line.Length ? line[i] : ' ';
            if (quoted)
            {
                if (i == line.Length)
                    throw Wrong("A quotation mark is missing at the end.");
                if (sign == '"')
                    quoted = false;
                else if (sign == '\\' && i + 1 < line.Length)
                    word.Append(line[++i] == 'n' ? '\n' : line[i]);
                else
                    word.Append(sign);
            }
            else if (sign == '"')
                quoted = any = true;
            else if (sign == '=' && key == null && any)
            {
                key = word.ToString();
                word.Clear();
            }
            else if (sign == '/' && !any && i + 1 < line.Length && line[i + 1] == '/')
                break;
            else if (sign != ' ')
            {
                word.Append(sign);
                any = true;
            }
            else if (any)
            {
                if (key == null)
                    words.Add(word.ToString());
                else if (!values.TryAdd(key, word.ToString()))
                    throw Wrong($"{key}= stands here twice.");
                word.Clear();
                key = null;
                any = false;
            }
        }
    }
}
