using System.Globalization;
using System.Reflection;
using Kilnheart;

namespace Qel.Util;

/// <summary>Texts, numbers and bytes.</summary>
public static partial class Utils
{
    /// <summary>The filled text; a text that cannot be filled is reported and comes back as it is.</summary>
    public static string FormatString(string format, params object?[] args) =>
        Format("Utils.FormatString", "mFormatStringBudier", format, args);

    /// <summary>The same for the thread that writes saves.</summary>
    public static string FormatStringThread(string format, params object?[] args) =>
        Format("Utils.FormatStringThread", "mFormatStringBudierThread", format, args);

    static string Format(string source, string name, string format, object?[] args)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (Exception e)
        {
            SdkManager.Bugly_Report(source, name + " try failure!!! string :" + format, e.StackTrace ?? "");
            return format;
        }
    }

    public static string GetString(params object?[] args) => string.Concat(args);

    /// <summary>At most maxlength characters, the last three of a cut text being dots.</summary>
    public static string CutString(string str, int maxlength) =>
        maxlength >= str.Length ? str : FormatString("{0}...", str[..(maxlength - 3)]);

    public static string ToHexString(byte[]? bytes) => bytes == null ? "" : Convert.ToHexString(bytes);

    public static byte[] strToHexByte(string hexString)
    {
        Log.Note("strToHexByte start " + hexString);
        var text = hexString.Replace(" ", "");
        if (text.Length % 2 != 0)
            text = text.Insert(text.Length - 1, "0");
        var bytes = Convert.FromHexString(text);
        Log.Note("strToHexByte " + text + " -> " + ToHexString(bytes));
        return bytes;
    }

    /// <summary>The most significant byte first.</summary>
    public static byte[] UlongToByte(ulong ul)
    {
        var bytes = BitConverter.GetBytes(ul);
        if (BitConverter.IsLittleEndian)
            Array.Reverse(bytes);
        return bytes;
    }

    public static string GenerateUUID() =>
        FormatString("{0}{1:D5}", Guid.NewGuid().ToString("N"), GameLogic.Random(0, 100000));

    /// <summary>Forgets whoever listens to events kept in a field "Event" + name.</summary>
    public static void ClearEvents(object? ctrl)
    {
        if (ctrl == null)
            return;
        const BindingFlags any =
            BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
        foreach (var e in ctrl.GetType().GetEvents(any))
            try
            {
                e.DeclaringType?.GetField("Event" + e.Name, any | BindingFlags.IgnoreCase)?.SetValue(ctrl, null);
            }
            catch (Exception)
            { /* the others still go */
            }
    }

    /// <summary>Cut to 1, 2 or 3 decimals, toward zero.</summary>
    public static float GetFloat1(float f) => (int)(f * 10f) / 10f;

    public static float GetFloat2(float f) => (int)(f * 100f) / 100f;

    public static float GetFloat3(float f) => (int)(f * 1000f) / 1000f;

    public static int Ceil(float value) => (int)MathF.Ceiling(value);

    public static int Floor(float value) => (int)MathF.Floor(value);
}
