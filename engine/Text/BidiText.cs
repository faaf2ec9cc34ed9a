/*
 * Gives each char of a line a level by sorting it into a kind and then rewriting those kinds in
 * passes until only directions and numbers are left. Find runs the passes in a fixed order:
 * Numbers settles digits and what belongs to them, Brackets settles pairs, and Others gives what
 * is still undecided to its neighbours or the line. Each pass reads what the one before wrote into
 * the static kinds array, so only one Find may run at a time.
 */
using System.Globalization;

namespace Engine.Text;

/// <summary>
/// Which way each sign of a mixed text runs, by the rules of the Unicode bidirectional algorithm (without its rarely
/// written embedding marks). One thing differs: +10% and room 1-20 stay so among Arabic words, where writers would have
/// to add invisible marks to get it. Even levels run to the right, odd ones to the left.
/// </summary>
static class BidiText
{
    /// <summary>
    /// The passes thin these out: after Numbers only Left, Right, Number, ArabicNumber and Other
    /// remain, and after Others no Other is left.
    /// </summary>
    enum Kind : byte
    {
        Left,
        Right,
        Arabic,
        Number,
        ArabicNumber,
        Sign,
        Currency,
        Separator,
        Mark,
        Space,
        Other,
    }

    /// <summary>
    /// Grows but never shrinks, so entries past the current length are left over from longer lines,
    /// and every loop or search must stop at length.
    /// </summary>
    static Kind[] kinds = new Kind[256];
    /// <summary>
    /// The kinds as Of gave them, kept because the passes overwrite kinds.
    /// </summary>
    static Kind[] first = new Kind[256];
    /// <summary>
    /// Opening brackets still waiting, each as the closing sign it needs and its own index.
    /// </summary>
    static readonly Stack<(char Close, int At)> open = new();

    /// <summary>Whether any sign of the text runs to the left; only then is there anything to find out.</summary>
    internal static bool AnyLeftward(ReadOnlySpan<char> text) =>
        text.ContainsAnyInRange('\u0590', '\u08ff')
        || text.ContainsAnyInRange('\ufb1d', '\ufefc')
        || text.Contains('\u200f');

    /// <summary>
    /// Levels of one line of the source text. Answers whether the line as a whole begins at the right.
    /// </summary>
    internal static bool Find(ReadOnlySpan<char> text, Span<byte> levels, bool preferLeftward)
    {
        int length = text.Length;
        // Nothing is copied over when growing, since the loop below fills every entry in use.
        if (kinds.Length < length)
        {
            kinds = new Kind[length * 2];
            first = new Kind[length * 2];
        }
        for (int i = 0; i < length; i++)
            first[i] = kinds[i] = Of(text, i);
        // The first letter decides, and digits or signs before it don't count. With preferLeftward
        // one Right or Arabic letter anywhere is enough, so "abc אב" begins at the right only
        // then; a line of digits alone begins at the left either way.
        int letter = Array.FindIndex(kinds, 0, length, kind => kind is Kind.Left or Kind.Right or Kind.Arabic);
        bool leftward =
            letter >= 0 && kinds[letter] != Kind.Left
            || preferLeftward && Array.FindIndex(kinds, 0, length, kind => kind is Kind.Right or Kind.Arabic) >= 0;
        var start = leftward ? Kind.Right : Kind.Left;

        Numbers(length, start);
        Brackets(text, length, start);
        Others(length, start);
        // Numbers that are still numbers here get 2, so they run rightward inside leftward text.
        // In "abc אב 12" the levels are 0 for abc, 1 for אב and 2 for 12.
        for (int i = 0; i < length; i++)
            levels[i] = kinds[i] switch
            {
                Kind.Left => (byte)(leftward ? 2 : 0),
                Kind.Right => 1,
                _ => 2,
            };
        // Spaces at the end take the line's own level. This asks first, because in kinds they are
        // no longer Space.
        for (int i = length - 1; i >= 0 && first[i] == Kind.Space; i--)
            levels[i] = (byte)(leftward ? 1 : 0);
        return leftward;
    }

    /// <summary>
    /// Judges a sign by itself, without its neighbours; only surrogates look at the char beside
    /// them.
    /// </summary>
    static Kind Of(ReadOnlySpan<char> text, int i)
    {
        char c = text[i];
        if (c < 128 && char.IsAsciiLetter(c))
            return Kind.Left;
        // Must come before the Unicode category: by that, U+200E and U+200F would be Mark, and the
        // no-break spaces U+00A0 and U+202F would be Space instead of Separator.
        switch (c)
        {
            case >= '0' and <= '9' or >= '\u06f0' and <= '\u06f9':
                return Kind.Number;
            case >= '\u0660' and <= '\u0669' or '\u066b' or '\u066c':
                return Kind.ArabicNumber;
            case '+' or '-' or '\u2212':
                return Kind.Sign;
            case ',' or '.' or '/' or ':' or '\u00a0' or '\u202f' or '\u060c':
                return Kind.Separator;
            case '#' or '%' or '$' or '°' or '±' or '\u066a' or '‰' or >= '¢' and <= '¥' or >= '\u20a0' and <= '\u20cf':
                return Kind.Currency;
            case '\u200e':
                return Kind.Left;
            case '\u200f':
                return Kind.Right;
        }
        // The second half of a pair takes the kind of the first, so that both get the same kind to
        // start with.
        if (char.IsLowSurrogate(c) && i > 0)
            return Of(text, i - 1);
        var category =
            char.IsHighSurrogate(c) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])
                ? CharUnicodeInfo.GetUnicodeCategory(char.ConvertToUtf32(c, text[i + 1]))
                : char.GetUnicodeCategory(c);
        return category switch
        {
            UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format => Kind.Mark,
            UnicodeCategory.SpaceSeparator or UnicodeCategory.Control => Kind.Space,
            UnicodeCategory.UppercaseLetter
            or UnicodeCategory.LowercaseLetter
            or UnicodeCategory.TitlecaseLetter
            or UnicodeCategory.ModifierLetter
            or UnicodeCategory.OtherLetter
            or UnicodeCategory.LetterNumber
            or UnicodeCategory.SpacingCombiningMark => Letter(c),
            _ => c is '\u061b' or '\u061f' or '\u066d' or '\u06d4' ? Kind.Arabic : Kind.Other,
        };
    }

    /// <summary>
    /// The Arabic arm must stand first, as the range of Right, 0590 to 085f, contains 0600 to 07bf.
    /// Arabic is kept apart from Right only because it changes the digits that follow it.
    /// </summary>
    static Kind Letter(char c) =>
        c switch
        {
            >= '\u0600'
            and <= '\u07bf'
            or >= '\u0860'
            and <= '\u08ff'
            or >= '\ufb50'
            and <= '\ufdff'
            or >= '\ufe70'
            and <= '\ufefc' => Kind.Arabic,
            >= '\u0590' and <= '\u085f' or >= '\ufb1d' and <= '\ufb4f' => Kind.Right,
            _ => Kind.Left,
        };

    // A number takes its sign, its separators and its currency along, and yields to the script around it.
    static void Numbers(int length, Kind start)
    {
        // The order matters. Digits need their final number kind before separators compare both
        // sides, and currencies must join before signs: in "-$5" the $ becomes a Number first, and
        // only then does the minus stand before a number. FollowScript comes last, as it dissolves
        // the signs and separators the others look for.
        FollowLetters(length, start);
        JoinSeparatorsToNumbers(length);
        JoinCurrenciesToNumbers(length);
        JoinSignsToNumbers(length);
        FollowScript(length, start);
    }

    // Marks are of their letter's kind, and digits after an Arabic letter are Arabic.
    static void FollowLetters(int length, Kind start)
    {
        var letter = start;
        for (int i = 0; i < length; i++)
        {
            var before = i > 0 ? kinds[i - 1] : start;
            if (kinds[i] == Kind.Mark)
                kinds[i] = before;
            // A mark has already taken its letter's kind here, so digits after a vowelled Arabic
            // letter still count as following Arabic.
            if (kinds[i] is Kind.Left or Kind.Right or Kind.Arabic)
                letter = kinds[i];
            else if (kinds[i] == Kind.Number && letter == Kind.Arabic)
                kinds[i] = Kind.ArabicNumber;
        }
        // Needs a loop of its own: turned to Right any earlier, an Arabic letter would pass Right
        // on to its marks, and digits after those would stay Number.
        for (int i = 0; i < length; i++)
            if (kinds[i] == Kind.Arabic)
                kinds[i] = Kind.Right;
    }

    // A single one between two numbers of a kind.
    static void JoinSeparatorsToNumbers(int length)
    {
        // "1,2" and "1-20" become one number, while in "1,,2" neither comma has numbers on both
        // sides. A Number and an ArabicNumber are not joined.
        for (int i = 1; i < length - 1; i++)
            if (kinds[i] is Kind.Separator or Kind.Sign && kinds[i - 1] == kinds[i + 1] && IsNumber(kinds[i - 1]))
                kinds[i] = kinds[i - 1];
    }

    // All that stand in a row before or behind a number.
    static void JoinCurrenciesToNumbers(int length)
    {
        // Has no step of its own, as both branches move i on. A number before the row wins over
        // one behind it; with neither, the row becomes Other.
        for (int i = 0; i < length; )
        {
            if (kinds[i] != Kind.Currency)
            {
                i++;
                continue;
            }
            int end = i;
            while (end < length && kinds[end] == Kind.Currency)
                end++;
            var number =
                i > 0 && IsNumber(kinds[i - 1]) ? kinds[i - 1]
                : end < length && IsNumber(kinds[end]) ? kinds[end]
                : Kind.Other;
            for (; i < end; i++)
                kinds[i] = number;
        }
    }

    static void JoinSignsToNumbers(int length)
    {
        // The sign must open the number: in "a -5" it joins, in "a-5" it follows a letter and
        // doesn't.
        for (int i = 0; i + 1 < length; i++)
            if (
                kinds[i] == Kind.Sign
                && IsNumber(kinds[i + 1])
                && (i == 0 || kinds[i - 1] is Kind.Space or Kind.Other or Kind.Separator)
            )
                kinds[i] = kinds[i + 1];
    }

    /// <summary>
    /// A Number after a Left letter, or before any letter in a rightward line, becomes Left and so
    /// shares the level of the words. After a Right letter it stays Number, and an ArabicNumber is
    /// never changed.
    /// </summary>
    static void FollowScript(int length, Kind start)
    {
        var letter = start;
        for (int i = 0; i < length; i++)
        {
            if (kinds[i] is Kind.Sign or Kind.Separator or Kind.Space)
                kinds[i] = Kind.Other;
            else if (kinds[i] is Kind.Left or Kind.Right)
                letter = kinds[i];
            else if (kinds[i] == Kind.Number && letter == Kind.Left)
                kinds[i] = Kind.Left;
        }
    }

    static bool IsNumber(Kind kind) => kind is Kind.Number or Kind.ArabicNumber;

    // Both halves of a pair of brackets run like what stands between them.
    static void Brackets(ReadOnlySpan<char> text, int length, Kind start)
    {
        // Paired by index, so both strings must keep the same length and order.
        const string opening = "([{「『（［｛〈《【«";
        const string closing = ")]}」』）］｝〉》】»";
        open.Clear();
        for (int i = 0; i < length; i++)
        {
            if (kinds[i] != Kind.Other)
                continue;
            if (opening.IndexOf(text[i]) is >= 0 and int k)
            {
                open.Push((closing[k], i));
                continue;
            }
            if (!closing.Contains(text[i]))
                continue;
            // A closing sign that no waiting bracket needs is passed over, and the stack stays as
            // it is.
            foreach (var (close, _) in open)
                if (close == text[i])
                    goto found;
            continue;
            // Brackets opened later but never closed are dropped: in "(a[b)" the [ goes, stays
            // Other and is left to Others.
            found:
            while (open.Peek().Close != text[i])
                open.Pop();
            int from = open.Pop().At;
            // Inner pairs close first, so their kind already counts when the outer pair is judged.
            if (Inside(from, i, start) is { } kind)
                kinds[from] = kinds[i] = kind;
        }
    }

    /// <summary>
    /// One sign inside that runs with the line is enough to give the pair the line's direction.
    /// Null means nothing inside has a direction, and the brackets stay Other.
    /// </summary>
    static Kind? Inside(int from, int to, Kind start)
    {
        bool otherWay = false;
        for (int i = from + 1; i < to; i++)
        {
            if (kinds[i] == Kind.Other)
                continue;
            if (Strong(kinds[i]) == start)
                return start;
            otherWay = true;
        }
        if (!otherWay)
            return null;
        // All inside runs against the line, so the text before the pair decides. In a rightward
        // line, "abc (אב)" gives Left brackets, but "abc אב (גד)" gives Right ones.
        for (int i = from - 1; i >= 0; i--)
            if (kinds[i] != Kind.Other)
                return Strong(kinds[i]);
        return start;
    }

    // What has no direction joins its neighbours if they agree, else the line.
    static void Others(int length, Kind start)
    {
        for (int i = 0; i < length; )
        {
            if (kinds[i] != Kind.Other)
            {
                i++;
                continue;
            }
            int end = i;
            while (end < length && kinds[end] == Kind.Other)
                end++;
            // The edges of the line count as its own direction. In "abc אב, גד" the comma and
            // space between the Hebrew words become Right, while the space after abc stands
            // between Left and Right and takes the line's Left.
            var before = i > 0 ? Strong(kinds[i - 1]) : start;
            var after = end < length ? Strong(kinds[end]) : start;
            for (; i < end; i++)
                kinds[i] = before == after ? before : start;
        }
    }

    /// <summary>
    /// Numbers count as Right here, since those that follow Left letters have already become Left.
    /// </summary>
    static Kind Strong(Kind kind) => kind == Kind.Left ? Kind.Left : Kind.Right;
}
