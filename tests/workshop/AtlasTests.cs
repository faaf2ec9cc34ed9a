using Engine.Interface;
using Engine.Objects;

namespace Tests;

public class AtlasTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public AtlasTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "interface", "UI"));
        Directory.CreateDirectory(Path.Combine(folder, "atlases"));
        File.WriteAllText(
            Path.Combine(folder, "interface", "palette.txt"),
            "colour line=#000000\ntone red body=#ff0000\ntone blue body=#0000ff"
        );
        File.WriteAllText(
            Path.Combine(folder, "interface", "UI", "coin.txt"),
            "picture coin size=10\n  box at=0,0 size=10,10 fill=#ffff00"
        );
    }

    public void Dispose()
    {
        Directory.Delete(folder, true);
        World.Clear();
    }

    PictureCatalogue Book(string atlas)
    {
        File.WriteAllText(Path.Combine(folder, "atlases", "things.txt"), atlas);
        return new(folder, 1);
    }

    [Fact]
    public void A_pattern_paints_many_pictures_each_with_its_own_words_colours_and_additions()
    {
        var book = Book(
            """
            pattern plate size=10 wide=10 tone=red
              box at=0,0 size={wide},10 fill=body
            plate A
            plate B tone=blue wide=5
            plate C
              box at=0,0 size=10,5 fill=#00ff00
            Gold{i} repeat=1..2 UI/coin
            """
        );
        Assert.Equal(["A", "B", "C", "Gold1", "Gold2"], book.NamesIn("Things")!.Keys);
        Assert.Equal(("UI/coin", "things/A"), (book.NamesIn("things")!["gold2"], book.NamesIn("things")!["a"]));
        Assert.Equal(("red red", "blue none", "green red"), (Seen("A"), Seen("b"), Seen("C")));

        // upper left and lower right; around it lies a gap of 2
        string Seen(string name)
        {
            var (_, pixels, width, height) = book.Paint("things/" + name);
            return Name((width * 2 + 2) * 4) + " " + Name((width * (height - 3) + width - 3) * 4);
            string Name(int at) =>
                (pixels[at], pixels[at + 1], pixels[at + 2]) switch
                {
                    (255, 0, 0) => "red",
                    (0, 255, 0) => "green",
                    (0, 0, 255) => "blue",
                    _ => "none",
                };
        }
    }

    [Theory]
    [InlineData("plate A wide=3 high=3", 3, "no place for high=")]
    [InlineData("plate A", 3, "nothing to put into {wide}")]
    [InlineData("plate A wide=3\nplate a wide=3", 4, "two pictures")]
    [InlineData("Gold UI/coin\nGOLD UI/coin", 4, "doesn't tell them apart")]
    [InlineData("Gold", 3, "name and the path")]
    [InlineData("Gold UI/coin UI/coin", 3, "name and the path")]
    [InlineData("picture A size=8\n  clay nobody at=4,4 size=8", 4, "no clay model \"nobody\"")]
    public void A_wrong_line_is_named_and_leaves_its_neighbours_whole(string lines, int line, string told)
    {
        var book = Book(
            $"pattern plate size=10 tone=red\n  box at=0,0 size={{wide}},10 fill=body\n{lines}\nplate Last wide=4\n"
        );
        var flaw = Assert.Single(book.Troubles());
        Assert.Contains($"things.txt:{line}: ", flaw);
        Assert.Contains(told, flaw);
        Assert.Contains((byte)255, book.Paint("things/Last").Item2);
    }

    [Fact]
    public void An_atlas_can_be_like_another_and_have_more()
    {
        File.WriteAllText(
            Path.Combine(folder, "atlases", "first.txt"),
            "pattern plate size=10\n  box at=0,0 size=10,10 fill=#ff0000\nplate RedGate\nGold UI/coin"
        );
        var book = Book("like first Red=Blue #ff0000=#0000ff\nplate More");
        Assert.Equal(["BlueGate", "Gold", "More"], book.NamesIn("things")!.Keys);
        Assert.Equal("things/BlueGate", book.NamesIn("things")!["BlueGate"]);
        Assert.Contains("to be like", Assert.Single(Book("like nobody").Troubles()));
    }

    [Fact]
    public void Rows_that_name_a_missing_picture_are_found()
    {
        var tables = new Workshop.Book();
        tables.Add("Gem_gem.tsv", SmallTables.Text("Id  GemIcon\n501  7101\n502  99"));
        var troubles = Workshop
            .AllTables.In(tables)
            .Select(flaw => flaw.Message)
            .Where(trouble => trouble.Contains("sprite"));
        Assert.Contains(
            "Gem_gem.tsv:3: GemIcon: content/atlases/gems.txt has no sprite \"99\"",
            Assert.Single(troubles)
        );
    }
}
