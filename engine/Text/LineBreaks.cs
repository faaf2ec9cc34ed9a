using System.Globalization;

namespace Engine.Text;

/// <summary>Where a line may end.</summary>
static class LineBreaks
{
    const string NeverFirst =
        "!%),.:;?]}»”’…‥·、。〃々〉》」』】〕〗〙〛゛゜ゝゞー・ヽヾぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ！％），．：；？］｝～｡｣､･،؛؟٪";
    const string NeverLast = "第([{«“‘¿¡#$£¥€@〈《「『【〔〖〘〚（［｛＄￡￥｢";

    /// <summary>Words that begin a Chinese phrase, such as "and", "but", "also", "again", "let" and "each".</summary>
    const string ChineseStarts = "和與但而也都就还還再会會让讓把被从從每";

    /// <summary>Signs that make one word with those above: 不会, 两把, 机会, 坐会儿.</summary>
    const string ChineseTies = "不别別这這那一两兩几幾全机機坐";

    /// <summary>Frequent words, which stay whole even where a line is too short for whole phrases.</summary>
    const string ChineseWords =
        "伤害 傷害 攻击 攻擊 射击 射擊 子弹 子彈 持续 持續 几率 機率 目标 目標 减速 減速 受到 生命 怪物 速度 一点 一點 知道 更新";

    /// <summary>Short signs of time that stay beside their number: "14 min", "6 с".</summary>
    const string Units = "s min h d Min Std Sek T j dtk mnt jam hari с мин ч д ث د س ي";

    /// <summary>Whether a new line may begin with text[i].</summary>
    internal static bool Before(ReadOnlySpan<char> text, int i)
    {
        char a = text[i - 1];
        char b = text[i];
        if (Holds(a) || Holds(b) || IsSpace(b) || char.IsLowSurrogate(b) || IsMark(b) || NeverFirst.Contains(b))
            return false;
        if (IsSpace(a))
            return !OpensBeforeSpaces(text, i - 1) && !IsUnit(text, i);
        if (NeverLast.Contains(a))
            return false;
        if (a is '-' or '–' or '\u00ad')
            return i > 1 && char.IsLetter(text[i - 2]) && char.IsLetter(b);
        bool followsNumber = char.IsAsciiDigit(a); // "30秒"
        if (IsWide(b) && (followsNumber || IsLastSign(text, i) || IsInChineseWord(text, i)))
            return false;
        bool followsFolder = a == '\\'; // C:\Users\nina
        return followsFolder || a == '—' && b != '—' || IsWide(a) || IsWide(b);
    }

    /// <summary>
    /// Whether a Japanese phrase begins with text[i], as far as its signs tell: behind punctuation and particles, and
    /// where kanji, katakana or figures follow hiragana. A line that ends elsewhere may tear a word.
    /// </summary>
    internal static bool BeforeJapanesePhrase(ReadOnlySpan<char> text, int i)
    {
        char a = text[i - 1];
        char b = text[i];
        if (!IsHiragana(a))
            return !char.IsLetterOrDigit(a) && a != '%' || NeverLast.Contains(b);
        if (!IsHiragana(b))
            return a is not ('お' or 'ご');
        bool startsPoliteNoun = b is 'お' or 'ご' && i + 1 < text.Length && !IsHiragana(text[i + 1]);
        bool followsNoun = i > 1 && !IsHiragana(text[i - 2]);
        return a == 'を'
            || startsPoliteNoun
            || followsNoun
                && (
                    a == 'は'
                    || a == 'に' && b is not ('は' or 'も')
                    || a == 'で' && b is not ('す' or 'し' or 'は' or 'も')
                );
    }

    /// <summary>
    /// Whether a Chinese phrase begins with text[i]: behind punctuation and particles, and where one of the short words
    /// stands that lead most phrases. A line that ends elsewhere may tear a word.
    /// </summary>
    internal static bool BeforeChinesePhrase(ReadOnlySpan<char> text, int i)
    {
        char a = text[i - 1];
        char b = text[i];
        if (!char.IsLetterOrDigit(a) && a != '%' || NeverLast.Contains(b))
            return true;
        if (a is '的' or '了')
            return b is not ('吗' or '嗎' or '吧' or '呢');
        return ChineseStarts.Contains(b) && !ChineseStarts.Contains(a) && !ChineseTies.Contains(a);
    }

    /// <summary>
    /// Whether a line that begins with text[i] leaves remarks such as "(attack +25%)" whole. They may end behind a comma.
    /// </summary>
    internal static bool BeforeRemark(ReadOnlySpan<char> text, int i)
    {
        var before = text[..i].TrimEnd();
        bool isInBrackets = before.LastIndexOf('(') > before.LastIndexOf(')');
        return !isInBrackets || before[^1] is ',' or '،';
    }

    /// <summary>Whether only punctuation follows text[i], which would look lost in a line of its own.</summary>
    static bool IsLastSign(ReadOnlySpan<char> text, int i)
    {
        do i++;
        while (i < text.Length && NeverFirst.Contains(text[i]));
        return i == text.Length;
    }

    static bool IsInChineseWord(ReadOnlySpan<char> text, int i) =>
        ChineseWords.AsSpan().IndexOf(text.Slice(i - 1, 2)) >= 0;

    static bool IsUnit(ReadOnlySpan<char> text, int i)
    {
        if (i < 2 || !char.IsAsciiDigit(text[i - 2]))
            return false;
        int end = i;
        while (end < text.Length && char.IsLetter(text[end]))
            end++;
        foreach (var unit in Units.AsSpan().Split(' '))
            if (text[i..end].SequenceEqual(Units.AsSpan()[unit]))
                return true;
        return false;
    }

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309f';

    internal static bool IsSpace(char c) =>
        c is ' ' or '\u3000' or '\t' or '\u200b' or (>= '\u2000' and <= '\u200a' and not '\u2007');

    /// <summary>Between two halves of one sign no line ends, not even where a word is longer than the room.</summary>
    internal static bool Splits(ReadOnlySpan<char> text, int i) =>
        !char.IsLowSurrogate(text[i]) && !IsMark(text[i]) && !Holds(text[i]) && !IsJoiner(text[i - 1]);

    /// <summary>Chinese and Japanese signs, each of which may end a line. Korean has blanks, and breaks there.</summary>
    internal static bool IsWide(char c) =>
        c is >= '\u2e80' and <= '\ua4cf' or >= '\uf900' and <= '\ufaff' or >= '\uff00' and <= '\uffef'
        || c is >= '\ud840' and <= '\ud8ff';

    static bool OpensBeforeSpaces(ReadOnlySpan<char> text, int i)
    {
        while (i > 0 && IsSpace(text[i]))
            i--;
        return text[i] is '«' or '(' or '[' or '{' or '“';
    }

    static bool Holds(char c) => c is '\u00a0' or '\u2007' or '\u202f' or '\u2060' or '\ufeff';

    static bool IsJoiner(char c) => c is '\u200d';

    static bool IsMark(char c) =>
        c >= '\u0300'
        && (
            IsJoiner(c) || char.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark
        );
}
