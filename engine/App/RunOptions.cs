/*
 * Turns the command line into a RunOptions. TryRead goes through the arguments once from left to
 * right and hands each name with its value to Set, which parses and stores it. The first argument
 * that can't be used ends the reading with a sentence for the user in wrong. An option given twice
 * keeps its last value.
 */
using System.Globalization;

namespace Engine.App;

/// <summary>
/// --data FOLDER: the player's files; --size 540x1170: the window; --seconds 10: ends by itself; --picture FILE: saves
/// the last picture; --first-picture: says when the first one is seen, and ends.
/// </summary>
sealed class RunOptions
{
    public string? Data;
    public string? Picture;
    /// <summary>
    /// Width and Height stay 0 without --size. A failed read may leave one of them set, as 540xabc
    /// does, so options only counts when TryRead returns true.
    /// </summary>
    public int Width;
    public int Height;
    public double Seconds;
    public bool FirstPicture;

    public bool PlaysByItself => Seconds > 0 || Picture != null || FirstPicture;

    public static bool TryRead(string[] arguments, out RunOptions options, out string wrong)
    {
        options = new();
        wrong = "";
        for (int i = 0; i < arguments.Length; i++)
        {
            if (arguments[i] == "--first-picture")
            {
                options.FirstPicture = true;
                continue;
            }
            if (arguments[i] is not ("--data" or "--picture" or "--size" or "--seconds"))
            {
                wrong =
                    $"{arguments[i]} says nothing here. There are --data FOLDER (where the progress is kept), "
                    + "--size 540x1170, --seconds 10 and --picture FILE.png (of the end).";
                return false;
            }
            // A following option is no value: in --data --size 540x1170, --data is reported as
            // lacking one.
            var value = i + 1 < arguments.Length ? arguments[i + 1] : "";
            if (value == "" || value.StartsWith("--"))
            {
                wrong = $"{arguments[i]} needs a value after it.";
                return false;
            }
            // The increment skips the value, which is why the message below finds the name at i -
            // 1.
            if (!options.Set(arguments[i++], value))
            {
                wrong =
                    $"{arguments[i - 1]} {value}: write {(arguments[i - 1] == "--size" ? "--size 540x1170" : "--seconds 10")}.";
                return false;
            }
        }
        return true;
    }

    bool Set(string name, string value)
    {
        switch (name)
        {
            case "--data":
                Data = value;
                return true;
            case "--picture":
                Picture = value;
                return true;
            case "--seconds":
                // The invariant culture makes 2.5 mean the same on every system; the comparison
                // also refuses NaN.
                return double.TryParse(value, CultureInfo.InvariantCulture, out Seconds) && Seconds > 0;
            default:
                return value.Split('x') is [var width, var height]
                    && int.TryParse(width, out Width)
                    && int.TryParse(height, out Height)
                    && Width > 0
                    && Height > 0;
        }
    }
}
