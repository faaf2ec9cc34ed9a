/*
 * Turns a SystemLanguage into a text code by using its number as an index: 0 gives "af", 7 gives
 * "cs". A number outside the table gives "zh_Hans".
 */
using Engine.App;

namespace Kilnheart;

public static class ULanguageUtil
{
    const string Otherwise = "zh_Hans";

    /// <summary>In the order of <see cref="SystemLanguage"/>.</summary>
    static readonly string[] codes = (
        "af ar eu be bg ca zh_Hans cs da nl en et fo fi fr de el he hu is id it ja ko lv lt nn pl pt ro ru "
        + "sh sk sl es sv th tr uk vi zh_Hans zh_Hant"
    ).Split(' ');

    public static string SystemLanguageToCode(SystemLanguage language) =>
        codes.ElementAtOrDefault((int)language) ?? Otherwise;
}
