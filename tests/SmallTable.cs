using System.Text.RegularExpressions;

namespace Tests;

/// Tables written for reading: cells apart by two blanks or more.
static class SmallTable
{
    public static string Text(string rows) => Regex.Replace(rows, " {2,}", "\t");
}
