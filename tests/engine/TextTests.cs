/*
 * Checks how text is broken into lines, put in order, measured and drawn, from Typesetter and
 * Paragraph down to the pages that hold the glyphs. Typesetter keeps its result in static state:
 * Read comes first, then Wrap, then Lines or Place. Paragraph.Set leaves its lines there too, so
 * tests read Typesetter.Lines right after Set, before another text is set. Most widths are
 * measured from a sample text, which spares the tests numbers that depend on a font. Dispose
 * resets the language, which is static as well.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Steps;
using Engine.Text;

namespace Tests;

public class TextTests : IDisposable
{
    /// <summary>
    /// Size 20 is what the widths and heights below count on; tests change single properties of it
    /// using with.
    /// </summary>
    static readonly TextStyle plain = new("text", 20, Colour.White);

    public void Dispose() => Fonts.Language = "";

    // The lines of a text in a room as wide as the given sample.
    static string Wrapped(string text, string sample)
    {
        // The sample is measured before Read, because Set would overwrite what Typesetter has
        // read. Wrap takes its width in letter sizes, hence the division: 150 units at size 20 are
        // 7.5. The .01 keeps a line exactly as wide as the sample from breaking through rounding.
        var p = new Paragraph();
        p.Set(sample, plain);
        Typesetter.Read(text, plain);
        Typesetter.Wrap(p.PreferredWidth / plain.Size + .01f);
        return string.Join("|", Typesetter.Lines.Select(l => Typesetter.Text[l.Start..l.End].ToString()));
    }

    // The characters as they are seen from the left.
    static string Seen(string text)
    {
        // With endless room just the line feeds in the text can end a line.
        Typesetter.Read(text, plain);
        Typesetter.Wrap(float.PositiveInfinity);
        var placed = new List<PlacedGlyph>();
        Typesetter.Place(plain, 20, default, placed);
        // Each glyph is led back to its character in the text, so this shows order and not shapes.
        // A pair of brackets in an Arabic line therefore reads )د( here.
        return string.Concat(placed.OrderBy(p => p.X).Select(p => Typesetter.Text[p.At]));
    }

    /// <summary>
    /// The second value is a sample as wide as the room, and bars in the third stand between lines.
    /// In the first row "one two three" is wider than "one two th", so three moves down, where four
    /// still fits beside it.
    /// </summary>
    [Theory]
    [InlineData("one two three four", "one two th", "one two|three four")]
    [InlineData("one two   three", "one two", "one two|three")] // blanks at a line's end take no room
    [InlineData("one\n\ntwo", "one two three", "one||two")]
    [InlineData("Prêt ? Partez !", "Partez !!!", "Prêt ?|Partez !")] // a mark after a blank stays with its word
    [InlineData("costs 100\u00a0gold now", "costs 100 go", "costs|100\u00a0gold|now")]
    [InlineData("done in 14 min", "done in 14", "done in|14 min")]
    [InlineData("Rindfleischetikett ab", "Rindfleisch", "Rindfleisch|etikett ab")] // a word longer than the room
    [InlineData("well-known -5", "well-kn", "well-|known|-5")]
    [InlineData(@"in C:\Users\nina", @"in C:\Users\ni", @"in C:\Users\|nina")]
    [InlineData("获得黄金宝箱！打开", "获得黄金宝箱", "获得黄金宝|箱！打开")] // no line begins with a closing sign
    [InlineData("他说「你好」吗", "他说「", "他说|「你|好」吗")]
    [InlineData("スライムを倒す", "スライ", "スライ|ムを|倒す")]
    [InlineData("まちょっと", "まちょ", "ま|ちょっ|と")]
    [InlineData("황금 상자를", "황금 상", "황금|상자를")]
    [InlineData("اهزم العدو الآن", "اهزم العدو", "اهزم العدو|الآن")]
    public void Lines_end_where_readers_expect_it(string text, string room, string lines) =>
        Assert.Equal(lines, Wrapped(text, room));

    /// <summary>
    /// The text is given in the order it is typed, the last value as it stands from left to right.
    /// In "Kiln ابج 5" the number belongs to the Arabic run and so stands to its left, while Kiln
    /// keeps the line's beginning unless the language is Arabic.
    /// </summary>
    [Theory]
    [InlineData("", "HP 12", "HP 12")]
    [InlineData("", "ابج", "جبا")]
    [InlineData("", "ابج 120 دهو", "وهد 120 جبا")] // numbers keep their order
    [InlineData("", "ابج (د) Kiln 2!", "!Kiln 2 )د( جبا")] // brackets turn over with their line, foreign words don't
    [InlineData("", "Kiln ابج 5", "Kiln 5 جبا")]
    [InlineData("ar", "Kiln ابج 5", "5 جبا Kiln")] // in an Arabic game the line begins at the right all the same
    [InlineData("", "ابج +10% د", "د +10% جبا")]
    [InlineData("", "ابج 1-20", "1-20 جبا")]
    [InlineData("", "ا 1,250.5 ب", "ب 1,250.5 ا")]
    public void Mixed_lines_run_both_ways(string language, string text, string seen)
    {
        Fonts.Language = language;
        Assert.Equal(seen, Seen(text));
    }

    [Fact]
    public void Arabic_letters_join()
    {
        float Width(string text)
        {
            var p = new Paragraph();
            p.Set(text, plain);
            return p.PreferredWidth;
        }
        // Letters that stand alone would take three times the width of one. Joined forms are
        // narrower, so the three must stay below 2.9 times.
        Assert.True(Width("ببب") < Width("ب") * 2.9f);
    }

    [Fact]
    public void Every_language_finds_its_signs()
    {
        // The last sign comes from the private range and is in neither family, which proves that
        // Missing does report something. The line feed must not be reported.
        foreach (var family in new[] { "text", "headline" })
            Assert.Equal("\ue000", Fonts.Missing("Aéßñãğ9%+€ЖщыЁ龙龍竜をヴ를뷁عربىپ،؟？！。「—…₽\n\ue000", family));
        // Japanese and Chinese share the code of this sign but draw it differently, so each
        // language has to lead to a font of its own.
        Assert.NotSame(Fonts.Get("text").For("ja", false).For('直'), Fonts.Get("text").For("zh-Hans", false).For('直'));
    }

    /// <summary>
    /// The last value has one sign for each character left in the text: r for red, g for another
    /// colour, - for none. A closing tag returns to the colour around it, hence rgr- for the nested
    /// row. Whatever is no complete colour tag with a readable colour stays in the text as typed.
    /// </summary>
    [Theory]
    [InlineData("a<color=#ff0000>b</color>c", "abc", "-r-")]
    [InlineData("<color=#ff0000>a<color=#00ff0080>b</color>c</color>d", "abcd", "rgr-")]
    [InlineData("<b>x</b> 1<2 <color=red>", "<b>x</b> 1<2 <color=red>", "------------------------")]
    [InlineData("</color>a<color=#ff0000", "</color>a<color=#ff0000", "-----------------------")]
    public void Only_colour_tags_are_read(string raw, string text, string colours)
    {
        var markup = new Markup();
        markup.Read(raw, false);
        Assert.Equal(text, markup.Text.ToString());
        Assert.Equal(
            colours,
            string.Concat(
                text.Select(
                    (_, i) =>
                        markup.ColourAt(i) is { } c
                            ? c.R == 1
                                ? 'r'
                                : 'g'
                            : '-'
                )
            )
        );
        // With true the tags are not read at all, and the text stays as it was given.
        markup.Read(raw, true);
        Assert.Equal(raw, markup.Text.ToString());
    }

    [Fact]
    public void A_blank_is_as_wide_in_outlined_letters_whether_a_line_may_end_there_or_not()
    {
        // The no-break blanks forbid a line end, the plain ones allow it. Both must measure alike
        // to .01, even with an outline around the letters.
        var outlined = plain with { OutlineWidth = 4 };
        var p = new Paragraph();
        p.Set("12 840 gold", outlined);
        float width = p.PreferredWidth;
        p.Set("12\u00a0840\u00a0gold", outlined);
        Assert.Equal(width, p.PreferredWidth, .01);
    }

    [Theory]
    [InlineData(Alignment.Centre, "one two three")]
    [InlineData(Alignment.Start, "one two three four five")]
    public void Centred_lines_are_about_equally_long(Alignment alignment, string widestLine)
    {
        var p = new Paragraph();
        p.Set("one two three four five", plain);
        // The room is worked out from the first text before Set replaces it, since arguments are
        // evaluated before the call. One more word forces a second line. From the start the first
        // line is filled as far as it goes; centred text is split into "one two three" and "four
        // five ten".
        p.Set("one two three four five ten", plain with { Alignment = alignment }, new(p.Size.X + 1, 100));
        var expected = new Paragraph();
        expected.Set(widestLine, plain);

        Assert.Equal(2, p.Lines);
        Assert.Equal(expected.Size.X, p.Size.X, .01);
    }

    [Theory]
    [InlineData("ふたりだともっと楽しい。もうひとりよびますか？", "ふたりだともっと楽しい。|もうひとりよびますか？")]
    [InlineData("余っている宝石はありません", "余っている宝石は|ありません")]
    [InlineData("次の三回はダメージを受けません。サービスです", "次の三回はダメージを|受けません。サービスです")]
    [InlineData("今日のお手伝いはここまで", "今日の|お手伝いはここまで")]
    public void Japanese_lines_end_between_phrases(string text, string lines)
    {
        var p = new Paragraph();
        p.Set(text, plain);
        // Four fifths of the full width force a second line. Where it begins is decided by the
        // phrases and not by equal length: 今日の stands alone before a much longer line.
        p.Set(text, plain with { Alignment = Alignment.Centre }, new(p.PreferredWidth * .8f, 100));
        Assert.Equal(lines, string.Join("|", Typesetter.Lines.Select(l => Typesetter.Text[l.Start..l.End].ToString())));
    }

    [Theory]
    [InlineData(
        "现在开始这个试炼吗？本次冒险会结束，找到的东西带不走",
        10,
        "现在开始这个试炼吗？|本次冒险会结束，|找到的东西带不走"
    )]
    [InlineData("每打倒一隻怪物恢復一點生命（1.5%生命）", 12, "每打倒一隻怪物恢復|一點生命（1.5%生命）")]
    [InlineData("怪物倒下处留下雷云，持续3秒", 10, "怪物倒下处留下雷云，|持续3秒")]
    [InlineData("通过第12章后加入", 5, "通过第12章|后加入")]
    public void Chinese_lines_tear_no_words(string text, int signs, string lines)
    {
        var p = new Paragraph();
        // A Chinese sign is as wide as the letters are high, so 10 signs need 200 units, and one
        // more allows for rounding. In the first row 找到 would still fit after the comma, yet the
        // line ends with its clause.
        var room = new Vector2(signs * plain.Size + 1, 100);
        p.Set(text, plain with { Alignment = Alignment.Centre }, room);
        Assert.Equal(lines, string.Join("|", Typesetter.Lines.Select(l => Typesetter.Text[l.Start..l.End].ToString())));
    }

    /// <summary>
    /// In the first row "(attack" would fit on the first line, but the remark moves down whole
    /// because two lines are enough either way. In the last row the remark is longer than the room
    /// and has to be torn.
    /// </summary>
    [Theory]
    [InlineData(
        "Shoots, and shoots again (attack -25%)",
        "Shoots, and shoots again (attack",
        "Shoots, and shoots again|(attack -25%)"
    )]
    [InlineData("Frost (speed -70%, damage +40%)", "Frost (speed -70%, damage", "Frost (speed -70%,|damage +40%)")]
    [InlineData(
        "Hits (by a very long remark) and goes on",
        "(by a very long",
        "Hits (by a very|long remark)|and goes on"
    )]
    public void Remarks_in_brackets_stay_whole_if_that_takes_no_more_lines(string text, string room, string lines)
    {
        var p = new Paragraph();
        p.Set(room, plain);
        p.Set(text, plain with { Alignment = Alignment.Start }, new(p.PreferredWidth + 1, 200));
        Assert.Equal(lines, string.Join("|", Typesetter.Lines.Select(l => Typesetter.Text[l.Start..l.End].ToString())));
    }

    [Fact]
    public void Only_French_keeps_the_blank_before_a_colon()
    {
        // A new paragraph for each text, so that it is measured under the language set just
        // before.
        float WidthOf(string text)
        {
            var p = new Paragraph();
            p.Set(text, plain);
            return p.PreferredWidth;
        }
        Fonts.Language = "de";
        Assert.Equal(WidthOf("Versuche: 3"), WidthOf("Versuche : 3"), .5);
        Fonts.Language = "fr";
        Assert.True(WidthOf("Essais : 3") > WidthOf("Essais: 3"));
        // Even in French a colon with no blank before it gets none, or a path would be pulled
        // apart. The half unit leaves play for the spacing between letters.
        Assert.Equal(WidthOf("C") + WidthOf(@":\Users"), WidthOf(@"C:\Users"), .5);
    }

    [Fact]
    public void Sizes_are_known_at_once()
    {
        var p = new Paragraph();
        p.Set("one two three", plain, new(1000, 100));
        float oneLine = p.PreferredHeight;
        float width = p.PreferredWidth;
        // The first Set gives the measures for all that follow: one line of size 20 is between 20
        // and 30 high, and with room enough the laid-out width is the preferred one.
        Assert.True(oneLine is > 20 and < 30 && p.Size.X == width && p.Lines == 1);
        p.Set("one two three", plain, new(width - 1, 100));
        // The preferred width stays that of the unbroken text, but the preferred height follows
        // the lines the room leads to.
        Assert.Equal((2, width, oneLine * 2), (p.Lines, p.PreferredWidth, p.PreferredHeight));
        p.Set("one two three", plain with { Wrap = false }, new(width - 1, 100));
        // Without wrapping the line runs past its room instead of being cut.
        Assert.Equal((1, width), (p.Lines, p.Size.X));
        p.Set("one two three", plain with { Size = 40 }, new(1000, 100));
        Assert.Equal(width * 2, p.PreferredWidth, .01);
        p.Set("", plain, new(100, 100));
        // An empty text takes no width but keeps the height of a line, so what is laid out around
        // it doesn't jump when the first letter comes.
        Assert.Equal((0, oneLine), (p.PreferredWidth, p.PreferredHeight));
    }

    [Fact]
    public void A_text_shrinks_until_it_fits_and_no_further_than_allowed()
    {
        var p = new Paragraph();
        var style = plain with { Size = 40, SmallestSize = 12, Wrap = false };
        p.Set("Chapter", style, new(1000, 50));
        float width = p.PreferredWidth;
        Assert.Equal(40, p.LetterSize);
        p.Set("Chapter", style, new(width / 2, 50));
        // Half the width calls for half of 40. The search may stop a little below 20 but must not
        // go above it, or the text would not fit.
        Assert.InRange(p.LetterSize, 19.5f, 20);
        Assert.Equal(width, p.PreferredWidth); // what asks for room doesn't shrink with it
        p.Set("Chapter", style, new(width / 10, 50));
        // A tenth of the width would need size 4, so the smallest size wins and the text
        // overflows.
        Assert.Equal(12, p.LetterSize);
        p.Set("Chapter one, Chapter two, Chapter three", style with { Wrap = true }, new(width, 100));
        // With wrapping on, it may both break and shrink. The height may pass the room's 100 by
        // ten units, the width may not pass at all.
        Assert.True(p.LetterSize < 40 && p.Size.X <= width && p.Size.Y <= 110 && p.Lines > 1);
    }

    [Fact]
    public void The_caret_follows_what_is_typed()
    {
        var p = new Paragraph();
        var style = plain with { Plain = true, Listed = true, Wrap = false, Alignment = Alignment.Start };
        p.Set("", style, new(200, 30));
        Assert.Equal(0, p.CaretAt(0).X);
        p.Set("ab ", style, new(200, 30));
        // A text of three characters has four caret places, the last one behind its end. The blank
        // typed last must move the caret too.
        float[] at = [.. Enumerable.Range(0, 4).Select(i => p.CaretAt(i).X)];
        Assert.True(at[0] == 0 && at[1] > 5 && at[2] > at[1] + 5 && at[3] > at[2] + 2);
        // One unit right of a caret place is still nearest to it, so each position leads back to
        // its own index.
        Assert.Equal([0, 1, 2, 3], at.Select(x => p.IndexAt(new(x + 1, 0))));
        p.Set("ابج", style, new(200, 30));
        // Arabic begins at the right edge of the 200 units, and the caret moves left as the index
        // grows.
        Assert.True(p.CaretAt(0).X == 200 && p.CaretAt(3).X < p.CaretAt(1).X);
    }

    [Fact]
    public void An_Arabic_caption_stays_on_the_side_of_its_icon()
    {
        var p = new Paragraph();
        p.Set("ابج", plain with { Plain = true, Alignment = Alignment.Start }, new(200, 30));
        // Without Listed, Start means the left side even for Arabic: the end of the text touches
        // 0. With Listed the text begins at the right edge, at 200.
        Assert.Equal(0, p.CaretAt(3).X, tolerance: 1);
        p.Set("ابج", plain with { Listed = true, Alignment = Alignment.Start }, new(200, 30));
        Assert.Equal(200, p.CaretAt(0).X, tolerance: 1);
    }

    [Fact]
    public void Changing_numbers_leaves_no_garbage()
    {
        var p = new Paragraph();
        var surface = new Surface();
        var style = TextStyle.Named("damage");
        Span<char> text = stackalloc char[12];
        // The buffer is handed in because a local function can't capture a span. Twelve characters
        // are plenty: the largest number is 999 * 37 = 36963.
        void Show(int number, Span<char> text)
        {
            number.TryFormat(text, out int length);
            p.Set(text[..length], style);
            p.Draw(surface, Matrix4x4.Identity);
        }
        long garbage = long.MaxValue;
        // Code that was not compiled to the end yet leaves some.
        for (int round = 0; round < 500 && garbage > 1000; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 1000; i++)
                Show(i * 37, text);
            garbage = GC.GetAllocatedBytesForCurrentThread() - before;
            if (round > 0)
                Thread.Sleep(20);
        }
        Assert.InRange(garbage, 0, 1000);
    }

    [Fact]
    public void Glyphs_give_way_to_new_ones_and_come_back()
    {
        var surface = new Surface();
        var p = new Paragraph();
        p.Set("Mossy Ruins", plain);
        p.Draw(surface, Matrix4x4.Identity);
        var spot = Glyphs.Get(Fonts.Get("text").For("", false).First, 40, 20, 0, 0);
        // A change of Age is the sign that the page has given up its old glyphs.
        int age = spot.Page!.Age;
        var big = new Paragraph();
        // Each round sets the alphabet an eighth larger, starting at 102.5, so no glyph of an
        // earlier round can serve again and the pages fill up. The bound of 2000 lets the test
        // fail instead of running on without end.
        for (int size = 20; spot.Page.Age == age && size < 2000; size++)
        {
            Loop.Step();
            big.Set("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz", plain with { Size = 100 + size / 8f });
            big.Draw(surface, Matrix4x4.Identity);
        }
        Assert.NotEqual(age, spot.Page.Age);
        int glyphs = Glyphs.Count;
        // Drawn again without a new Set, the paragraph must notice that its glyphs are gone and
        // fetch them anew, which raises the count.
        p.Draw(surface, Matrix4x4.Identity);
        Assert.True(Glyphs.Count > glyphs);
    }

    /// <summary>What a graphics card would hold.</summary>
    sealed class Canvas(int width, int height) : Texture(0, width, height)
    {
        /// <summary>
        /// One byte for each pixel, row after row.
        /// </summary>
        public byte[] Pixels { get; } = new byte[width * height];

        public override void Update(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
        {
            // The small width is that of the piece, the capital one that of the whole texture. Row
            // 1 of a piece put at 5,2 therefore begins at 3 * Width + 5.
            for (int row = 0; row < height; row++)
                pixels.Slice(row * width, width).CopyTo(Pixels.AsSpan((y + row) * Width + x));
        }
    }

    [Fact]
    public void Nothing_is_left_of_old_letters_around_new_ones()
    {
        const int Side = 30;
        const int Top = 100;
        // Three bands of 100 rows each, of which the page gets the middle one. Everything starts
        // as 1, so that a stray write and a place never cleared both show.
        var canvas = new Canvas(Page.Size, Top * 3);
        canvas.Pixels.AsSpan().Fill(1);
        var page = new Page(0, canvas, Top, Top);
        void Write(byte cover)
        {
            Assert.True(page.Take(Side, Side, out int x, out int y));
            page.Put(x, y, new(0, 0, Side, Side, [.. Enumerable.Repeat(cover, Side * Side)]));
        }
        for (int i = 0; i < 50; i++)
            Write(2);
        page.Empty();
        Write(3);
        var rows = canvas.Pixels.Chunk(Page.Size * Top).ToList();
        // One letter of 30 by 30 in threes makes 2700. The sum is exact, so neither the ones from
        // the start nor the twos of the old letters may remain in the band.
        Assert.Equal(Side * Side * 3, rows[1].Sum(static pixel => pixel));
        Assert.All(rows[0].Concat(rows[2]), static pixel => Assert.Equal(1, pixel)); // other pages lie there
    }

    /// <summary>However closely a panel sets them. Arabic letters reach farther down than others.</summary>
    [Theory]
    [InlineData("gjpqy\nABÅÉd")]
    [InlineData("يجري\nلأَوَّل")]
    public void Lines_keep_off_each_other(string text)
    {
        var p = new Paragraph();
        // A spacing of .2 would push the lines into each other if the letters' real extent were
        // not heeded.
        p.Set(text, plain with { Size = 60, LineSpacing = .2f });
        var picture = p.Render(out int width, out int height);
        bool IsClear(int row) => !picture.AsSpan(row * width * 4, width * 4).ContainsAnyExcept((byte)0);
        // A row counts as clear when all four bytes of each pixel are zero. Just the middle half
        // is searched, rows 25 to 74 of 100, because the empty edges above and below prove
        // nothing.
        Assert.Contains(Enumerable.Range(height / 4, height / 2), IsClear);
    }

    /// <summary>
    /// The first row has the letter O where a zero belongs. The last two show that from= finds only
    /// styles further up, and that a set of styles without body is refused.
    /// </summary>
    [Theory]
    [InlineData("style body size=2O", "size=2O is no number")]
    [InlineData("style body colr=#ffffff", "knows no colr=")]
    [InlineData("style title from=body", "no style \"body\" above")]
    [InlineData("style title", "\"body\" is missing")]
    public void Flaws_in_styles_are_told(string line, string told) =>
        Assert.Contains(told, Assert.Throws<Flaw>(() => Styles.Read(Entry.Parse(line))).Message);
}
