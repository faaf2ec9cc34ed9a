/*
 * Turns a value into a type name and a text, and back, either as name:text in UTF-8 or as an XML
 * element. KindOf and TextOf make the pair for both forms, and Read picks the parser by the name.
 * The readers table guards both directions: a type without an entry is refused on writing and on
 * reading. Numbers are written and parsed in the invariant culture, so the device's language
 * doesn't change the stored form.
 */
using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// Texts and plain values as bytes. Whole numbers, numbers, yes and no, texts, places and colours can be kept; nothing
/// else can.
/// </summary>
public static class SerializeHelper
{
    /// <summary>
    /// The keys are bare type names and become part of the stored bytes, so renaming Vector3 or
    /// Colour would make kept values unreadable. A new kind needs an entry that parses exactly what
    /// TextOf writes for it.
    /// </summary>
    static readonly Dictionary<string, Func<string, object>> readers = new()
    {
        [nameof(Int32)] = s => int.Parse(s, CultureInfo.InvariantCulture),
        [nameof(Int64)] = s => long.Parse(s, CultureInfo.InvariantCulture),
        [nameof(Single)] = s => float.Parse(s, CultureInfo.InvariantCulture),
        [nameof(Double)] = s => double.Parse(s, CultureInfo.InvariantCulture),
        [nameof(Boolean)] = s => bool.Parse(s),
        [nameof(String)] = s => s,
        [nameof(Vector3)] = s =>
            Numbers(s) is [var x, var y, var z]
                ? new Vector3(x, y, z)
                : throw new FormatException("a place has three numbers"),
        [nameof(Colour)] = s =>
            Numbers(s) is [var r, var g, var b, var a]
                ? new Colour(r, g, b, a)
                : throw new FormatException("a colour has four numbers"),
    };

    public static string ConvertToString(byte[] data, Encoding? encoding = null) =>
        (encoding ?? Encoding.UTF8).GetString(data);

    public static byte[] ConvertToByte(string str, Encoding? encoding = null) =>
        (encoding ?? Encoding.UTF8).GetBytes(str);

    /// <summary>Throws a FormatException for anything that is no plain value.</summary>
    public static byte[] SerializeToBinary(object obj) => ConvertToByte($"{KindOf(obj)}:{TextOf(obj)}");

    /// <summary>Throws a FormatException for anything that SerializeToBinary didn't write.</summary>
    public static object DeserializeWithBinary(byte[] data)
    {
        var text = ConvertToString(data);
        // Only the first colon separates, so a text may hold more of them: String:a:b gives a:b. A
        // missing colon (-1) or an empty name (0) is refused.
        int colon = text.IndexOf(':');
        return colon > 0 ? Read(text[..colon], text[(colon + 1)..]) : throw new FormatException(NoValue);
    }

    /// <summary>
    /// The cast unboxes without converting: a kept Int32 read as long throws an
    /// InvalidCastException.
    /// </summary>
    public static T DeserializeWithBinary<T>(byte[] data) => (T)DeserializeWithBinary(data);

    /// <summary>The same as one element, such as &lt;Vector3&gt;1,0,2&lt;/Vector3&gt;.</summary>
    public static byte[] SerializeToXml(object obj) => ConvertToByte(new XElement(KindOf(obj), TextOf(obj)).ToString());

    public static T DeserializeWithXml<T>(byte[] data)
    {
        try
        {
            // Without PreserveWhitespace a text of nothing but spaces would come back empty.
            var element = XElement.Parse(ConvertToString(data), LoadOptions.PreserveWhitespace);
            return (T)Read(element.Name.LocalName, element.Value);
        }
        catch (XmlException e)
        {
            // Broken markup surfaces as the same exception type as an unknown name, so a caller
            // can treat both alike.
            throw new FormatException(NoValue, e);
        }
    }

    const string NoValue = "these bytes hold no plain value";

    /// <summary>
    /// Goes by the runtime type, whatever the variable was declared as; obj must not be null.
    /// </summary>
    static string KindOf(object obj) =>
        obj.GetType().Name is var kind && readers.ContainsKey(kind)
            ? kind
            : throw new FormatException($"a {kind} can't be kept");

    static object Read(string kind, string text) =>
        readers.TryGetValue(kind, out var read) ? read(text) : throw new FormatException(NoValue);

    static string TextOf(object obj) =>
        obj switch
        {
            Vector3 v => Text(v.X, v.Y, v.Z),
            Colour c => Text(c.R, c.G, c.B, c.A),
            _ => Convert.ToString(obj, CultureInfo.InvariantCulture)!,
        };

    /// <summary>
    /// The invariant decimal point is a dot, which leaves the comma free as separator: 1, 0.5 and 2
    /// become 1,0.5,2.
    /// </summary>
    static string Text(params float[] numbers) =>
        string.Join(',', numbers.Select(n => n.ToString(CultureInfo.InvariantCulture)));

    /// <summary>
    /// Returns however many numbers the text holds; the readers for places and colours check the
    /// count.
    /// </summary>
    static float[] Numbers(string text) =>
        [.. text.Split(',').Select(s => float.Parse(s, CultureInfo.InvariantCulture))];
}
