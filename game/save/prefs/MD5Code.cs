using System.Text;

namespace Kilnheart;

/// <summary>Text in six-bit pieces, one printable letter for each. It hides, and protects nothing.</summary>
public static class MD5Code
{
    const int Offset = 48;

    public static string Encode(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        var code = new StringBuilder(bytes.Length * 4 / 3 + 1);
        int bits = 0,
            count = 0;
        foreach (byte b in bytes)
        {
            bits = (bits << 8 | b) & 0xFFFF;
            for (count += 8; count >= 6; count -= 6)
                code.Append((char)((bits >> (count - 6) & 63) + Offset));
        }
        if (count > 0)
            code.Append((char)((bits << (6 - count) & 63) + Offset));
        return code.ToString();
    }

    public static string Decode(string code)
    {
        var bytes = new byte[code.Length * 3 / 4];
        int bits = 0,
            count = 0,
            at = 0;
        foreach (char c in code)
        {
            bits = (bits << 6 | c - Offset & 63) & 0xFFFF;
            count += 6;
            if (count < 8)
                continue;
            count -= 8;
            bytes[at++] = (byte)(bits >> count);
        }
        return Encoding.UTF8.GetString(bytes);
    }
}
