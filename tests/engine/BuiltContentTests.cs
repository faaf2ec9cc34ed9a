/*
 * Checks how built content is kept on disk: damaged, held, unwritable and surplus cache files, the
 * choice among painted scales, and reading packed bytes from any place. The constructor gives each
 * test case an empty temporary Content.BuiltFolder, and Dispose removes it and restores the usual
 * one. The cache tests pass a maker function whose bytes or call count show whether the cache was
 * used or the content was made again.
 */
using Engine.Assets;
using Engine.Files;
using Engine.Interface;
using Engine.Steps;

namespace Tests;

public sealed class BuiltContentTests : IDisposable
{
    readonly string usualFolder = Content.BuiltFolder;

    public BuiltContentTests() => Content.BuiltFolder = Directory.CreateTempSubdirectory("built").FullName;

    public void Dispose()
    {
        // Must come before the next line, since Content.BuiltFolder is the only place that holds
        // the temporary path.
        Directory.Delete(Content.BuiltFolder, true);
        Content.BuiltFolder = usualFolder;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(int.MaxValue)]
    public void A_damaged_file_in_the_cache_is_made_anew(int keptBytes)
    {
        byte[] made = [1, 2, 3, 4, 5, 6, 7, 8, 9];
        Content.Built("test 1", [], () => made);
        string file = Directory.GetFiles(Content.BuiltFolder, "*", SearchOption.AllDirectories).Single();
        byte[] kept = File.ReadAllBytes(file);
        // The last byte is wrong in each case, and the cut varies: 0 leaves an empty file, 6 a
        // stump, and int.MaxValue is capped to the full length, so that only the changed byte
        // gives the damage away.
        kept[^1]++;
        File.WriteAllBytes(file, kept[..Math.Min(keptBytes, kept.Length)]);
        Assert.Equal(made, Content.Built("test 1", [], () => made));

        // Damaged a second time, because a stream from BuiltFile.Open is another way to the same
        // file and has to notice it too.
        File.WriteAllBytes(file, kept[..Math.Min(keptBytes, kept.Length)]);
        using var stream = new BuiltFile("test 1", [], () => made).Open();
        Assert.Equal(made, new BinaryReader(stream).ReadBytes(100));
    }

    [Fact]
    public void A_file_in_the_cache_that_another_program_holds_is_not_taken_for_damaged()
    {
        int times = 0;
        // Returns 1 at the first call and 2 at the second, so the bytes tell which making they
        // come from.
        byte[] Make() => [(byte)++times];
        List<string> said = [];
        void Hear(string text, string stack, LogKind kind) => said.Add(text);
        Content.Built("test 1", [], Make);
        string file = Directory.GetFiles(Content.BuiltFolder, "*", SearchOption.AllDirectories).Single();
        Log.Written += Hear;
        HeldFiles.Patience = 0;
        try
        {
            using (File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None))
                Assert.Equal([2], Content.Built("test 1", [], Make));
            // The file is free again and must be accepted as it is: times stays at 2, one for the
            // first making and one for the call while it was held.
            Content.Built("test 1", [], Make);
        }
        finally
        {
            Log.Written -= Hear;
            HeldFiles.Patience = HeldFiles.UsualPatience;
        }
        Assert.Equal(2, times);
        Assert.DoesNotContain(said, text => text.Contains("damaged"));
    }

    [Fact]
    public void Where_nothing_can_be_written_it_is_made_each_time()
    {
        string file = Path.Combine(Content.BuiltFolder, "test");
        File.WriteAllText(file, "stands where the folder would have to be");
        int times = 0;
        byte[] Make() => [(byte)++times];
        // Takes the first making, and must get over the failed writing without an exception. With
        // nothing stored, the next call makes it again and gets 2.
        new BuiltFile("test 1", [], Make).Prepare();
        Assert.Equal([2], Content.Built("test 1", [], Make));
    }

    [Fact]
    public void Large_files_that_were_needed_last_stay()
    {
        // The number is also an input, so each number has a cache file of its own. Within this
        // test the name hides System.IO.File.
        static BuiltFile File(byte number) => new("test 1", [number], () => [number]);
        // After 1, 2, 3 the limit of three is reached. Asking for 1 again makes 2 the one unused
        // for longest, so 4 pushes out 2 and not 1.
        foreach (byte number in (byte[])[1, 2, 3, 1, 4])
        {
            File(number).Prepare();
            File(number).DeleteOthers(kept: 3);
        }
        Assert.Equal([1, 3, 4], ((byte[])[1, 2, 3, 4]).Where(number => File(number).IsMade));
    }

    [Theory]
    [InlineData(.6f, .75f)]
    [InlineData(.75f, .75f)]
    [InlineData(.9f, 1)]
    [InlineData(1.5f, 1)]
    public void The_game_begins_with_pictures_that_are_painted_already(float window, float begun)
    {
        PaintedScales.Add("old", .5f);
        // The .5 above belongs to "old". With nothing painted for "new", the wanted scale comes
        // back unchanged.
        Assert.Equal(window, PaintedScales.Nearest("new", window));
        PaintedScales.Add("new", 1);
        PaintedScales.Add("new", .75f);
        // A stray file whose name is no scale must not disturb the search.
        File.WriteAllText(Path.Combine(Content.BuiltFolder, "painted-new", "Thumbs.db"), "");
        Assert.Equal(begun, PaintedScales.Nearest("new", window));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(65536)]
    [InlineData(200_000)]
    public void Packed_bytes_can_be_read_from_any_place(int length)
    {
        var bytes = new byte[length];
        new Random(1).NextBytes(bytes.AsSpan(length / 2)); // the first half shrinks, the second can't
        byte[] packed = PackedStream.Pack(bytes);
        // For 200,000 bytes the limit is 120,016: the random half stays near 100,000 and the zeros
        // must almost vanish. For length 0 it leaves 16 bytes.
        Assert.InRange(packed.Length, 0, length * 3 / 5 + 16);

        using var stream = new PackedStream(new MemoryStream(packed));
        var all = new byte[length];
        stream.ReadExactly(all);
        Assert.Equal(bytes, all);
        Assert.Equal(0, stream.Read(new byte[1]));
        // Goes from the end to the start, so the stream has to seek backward as well. The middle
        // place begins five bytes before the seam between zeros and random bytes. For length 0
        // only place 0 is left, and an empty read is tried.
        foreach (int place in new[] { length - 10, length / 2 - 5, 0 }.Where(place => place >= 0))
        {
            var some = new byte[Math.Min(10, length - place)];
            stream.Seek(place - length, SeekOrigin.End);
            stream.ReadExactly(some);
            Assert.Equal(bytes[place..(place + some.Length)], some);
        }
    }
}
