/*
 * Splits a drop text at commas, keeping empty entries: "1,,2" gives three.
 */
namespace TableTool;

public sealed partial class StageDrop_StageDropModel
{
    public static List<string> GetDropList(string str) => [.. str.Split(',')];
}
