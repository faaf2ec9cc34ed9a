using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using Engine.Animation;
using Engine.Drawing;

namespace Engine.Assets;

/// <summary>Values of components as text, and how a copy takes them over.</summary>
public static class StoredValues
{
    static readonly Dictionary<Type, Func<string, object>> readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(bool)] = text =>
            text switch
            {
                "yes" or "true" => true,
                "no" or "false" => false,
                _ => throw new FormatException("write yes or no"),
            },
        [typeof(Vector2)] = text =>
            Numbers(text.Replace('x', ','), 2) is var numbers ? new Vector2(numbers[0], numbers[1]) : default,
        [typeof(Vector3)] = text =>
            Numbers(text, 3) is var numbers ? new Vector3(numbers[0], numbers[1], numbers[2]) : default,
        [typeof(Vector4)] = text =>
            Numbers(text, 4) is var numbers ? new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]) : default,
        [typeof(Colour)] = text => Colour.Parse(text),
    };

    /// <summary>Throws a FormatException or FileNotFoundException that says what is wrong.</summary>
    public static object Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (readers.TryGetValue(type, out var read))
            return read(text);
        if (type.IsEnum)
            return Enum.TryParse(type, text.Replace('|', ','), true, out var one)
                ? one!
                : throw new FormatException($"write one of {string.Join(", ", Enum.GetNames(type))}");
        if (type.IsPrimitive)
            try
            {
                return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                throw new FormatException(
                    $"that is no {(type == typeof(float) || type == typeof(double) ? "number" : "whole number, or too large")}"
                );
            }
        if (Resources.Known(type))
            return Resources.Need(type, text);
        if (ParseOf(type) is { } parse)
            return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
        throw new FormatException($"no text can be a {type.Name}");
    }

    public static object ReadList(Type list, Type element, IEnumerable<string> items) =>
        MakeList(list, element, [.. items.Select(i => Read(element, i))]);

    internal static object MakeList(Type list, Type element, object?[] items)
    {
        var array = Array.CreateInstance(element, items.Length);
        for (int i = 0; i < items.Length; i++)
            array.SetValue(items[i], i);
        return list.IsArray ? array : Activator.CreateInstance(list, array)!;
    }

    /// <summary>
    /// The value for another owner: lists and whatever can be changed in place are made anew, the rest is shared.
    /// </summary>
    internal static object? Fresh(object? value) =>
        value switch
        {
            null or string => value,
            Array a => a.Clone(),
            IList list => Activator.CreateInstance(list.GetType(), list),
            Curve curve => curve.Copy(),
            _ => value,
        };

    /// <summary>
    /// Whether copies take over values of this kind. Plain objects of the game are not: a copy makes its own.
    /// </summary>
    internal static bool IsStored(Type type) =>
        type.IsValueType
        || type == typeof(string)
        || StoredMember.IsReference(type)
        || (
            StoredMember.ElementOf(type) is { } element
                ? IsStored(element)
                : readers.ContainsKey(type)
                    || Resources.Known(type)
                    || ParseOf(type) != null
                    || LineParseOf(type) != null
        );

    /// <summary>
    /// Reads an item that has a line of its own, with words, values and further lines. Its kind has a public static
    /// Parse(Entry).
    /// </summary>
    internal static Func<Entry, object>? LineParseOf(Type type) =>
        ParseOf(type, typeof(Entry)) is { } parse
            ? line => parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [line], null)!
            : null;

    static MethodInfo? ParseOf(Type type) => ParseOf(type, typeof(string));

    static MethodInfo? ParseOf(Type type, Type source) =>
        type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [source]);

    static float[] Numbers(string text, int count)
    {
        var parts = text.Split(',');
        var numbers = new float[count];
        if (parts.Length != count && parts.Length != 1)
            throw new FormatException($"write {count} numbers with commas between them");
        for (int i = 0; i < count; i++)
            if (
                !float.TryParse(
                    parts[parts.Length == 1 ? 0 : i],
                    NumberStyles.Float,
                    CultureInfo.InvariantCulture,
                    out numbers[i]
                )
            )
                throw new FormatException($"\"{parts[i]}\" is no number");
        return numbers;
    }
}
