using System.Globalization;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// A plain value whose kind only its user knows. It is kept as bytes and read when it is first wanted.
/// </summary>
public sealed class ObjectSerilizedValue
{
    object? objValue;
    byte[] valueByte = [];

    public ObjectSerilizedValue() { }

    public ObjectSerilizedValue(byte[] bytes) => valueByte = bytes;

    /// <summary>None where nothing readable is kept; the log says so.</summary>
    public object? ObjectValue
    {
        get
        {
            if (objValue == null && valueByte.Length > 0)
                Try(() => objValue = SerializeHelper.DeserializeWithBinary(valueByte));
            return objValue;
        }
        set
        {
            if (ReferenceEquals(objValue, value))
                return;
            objValue = value;
            if (value == null)
                valueByte = [];
            else
                Try(() => valueByte = SerializeHelper.SerializeToBinary(value));
        }
    }

    void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Log.Error($"A stored value is lost: {e.Message}.");
            objValue = null;
        }
    }

    /// <summary>From a template: 5, 2.5, yes, 1,0,2 for a place, #ffcc33 for a colour, or any other text.</summary>
    public static ObjectSerilizedValue Parse(string text) => new() { ObjectValue = Read(text) };

    static object Read(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out int whole))
            return whole;
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number))
            return number;
        if (text is "yes" or "no")
            return text == "yes";
        if (text.StartsWith('#') && Colour.TryParse(text, out var colour))
            return colour;
        return
            text.Split(',') is [var x, var y, var z]
            && float.TryParse(x, CultureInfo.InvariantCulture, out float a)
            && float.TryParse(y, CultureInfo.InvariantCulture, out float b)
            && float.TryParse(z, CultureInfo.InvariantCulture, out float c)
            ? new Vector3(a, b, c)
            : text;
    }
}
