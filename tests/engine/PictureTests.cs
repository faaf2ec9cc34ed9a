/*
 * Renders a creature, a corner of a room, some widgets and some lines of text, and holds each
 * result against an approved PNG in tests/Pictures. Each test hands one Shot to Compare; where a
 * test has several pieces, Below first stacks them into one sheet. Compare counts the visibly
 * different pixels through Differences and returns quietly if they are few. Otherwise it saves the
 * new picture to artifacts/pictures, with a picture of the differences if there was an approved
 * one, and fails with both paths in the message.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Clay;
using Engine.Drawing;
using Engine.Interface;
using Engine.Text;
using SkiaSharp;

namespace Tests;

/// <summary>
/// What people have looked at and found good must stay as it is. If a change is wanted, look at the new picture that
/// the failing test names, and put it in place of the old one.
/// </summary>
public class PictureTests
{
    /// <summary>So many of a thousand pixels may differ visibly: rounding is not the same on every machine.</summary>
    const int Forgiven = 5;

    /// <summary>The difference of a pixel that the eye begins to see.</summary>
    const int Seen = 28;

    /// <summary>
    /// Four bytes a pixel, rows from the top without padding, so Rgba must hold Width * Height * 4
    /// bytes. Below and Differences reckon their offsets from that.
    /// </summary>
    readonly record struct Shot(byte[] Rgba, int Width, int Height);

    static string Root => Path.GetDirectoryName(Content.Folder)!;

    [Fact]
    public void A_creature() =>
        Compare(
            "creature",
            new(ClayRenderer.Of(Model.Get("creatures/3001"), 160, 160, 150, ground: new(.66f, .74f, .56f)), 160, 160)
        );

    [Fact]
    public void The_corner_of_a_room()
    {
        const int size = 200;
        var photo = new ClayRenderer(new View(new(1, .3f, -1), 2.2f, size, size));
        string[][] plan =
        [
            ["wall-corner", "wall-top", "wall-top-2"],
            ["wall", "floor-a", "floor-b"],
            ["wall", "floor-b", "floor-a stone-1"],
        ];
        // Columns go along +x and rows along -z, so plan[2][1] stands at (1, 0, -2). A cell with
        // two names puts both models on the same spot.
        for (int row = 0; row < 3; row++)
        for (int column = 0; column < 3; column++)
            foreach (var name in plan[row][column].Split(' '))
                Put(name, new(column, 0, -row));
        Compare("room", new(photo.Render(), size, size));

        void Put(string name, Vector3 at)
        {
            var model = Model.Get("places/meadow/" + name);
            // Each bone gets the same shift, which moves the model as a whole. A new array holds
            // zero matrices, which would collapse the model into a point.
            var bones = new Matrix4x4[model.ClayBones];
            Array.Fill(bones, Matrix4x4.CreateTranslation(at));
            photo.Add(model.Mesh(Detail.Still), bones);
        }
    }

    [Fact]
    public void Widgets() =>
        Compare(
            "widgets",
            Below(
                Kit.Paint(["ui/small-button-purple", "ui/coin", "icon/hero", "ui/pill"], 1)
                    .Select(p => new Shot(p.Pixels, p.Width, p.Height))
            )
        );

    [Fact]
    public void Texts()
    {
        (string Text, string Style)[] lines =
        [
            ("Forge 128!", "headline"),
            ("Глина и огонь", "button"),
            ("火の森 · 泥土", "title"),
            ("النار 25", "small"),
            ("-1,234", "crit"),
        ];
        Compare(
            "texts",
            Below(
                lines.Select(line =>
                {
                    var text = new Paragraph();
                    text.Set(line.Text, TextStyle.Named(line.Style), new(320, 100));
                    var rgba = text.Render(out int width, out int height);
                    return new Shot(rgba, width, height);
                })
            )
        );
    }

    static Shot Below(IEnumerable<Shot> shots)
    {
        // The shots are rendered lazily, so without this list Max, Sum and the loop would each
        // render them anew.
        var all = shots.ToList();
        int width = all.Max(s => s.Width);
        int height = all.Sum(s => s.Height);
        int y = 0;
        var sheet = new byte[width * height * 4];
        // y runs on from one shot to the next while row starts again. Shots of 100x20 and 60x30
        // make a sheet of 100x50: the second begins at row 20, and the 40 pixels to its right stay
        // transparent.
        foreach (var s in all)
            for (int row = 0; row < s.Height; row++, y++)
                s.Rgba.AsSpan(row * s.Width * 4, s.Width * 4).CopyTo(sheet.AsSpan(y * width * 4));
        return new(sheet, width, height);
    }

    static void Compare(string name, Shot now)
    {
        string approved = Path.Combine(Root, "tests", "Pictures", name + ".png");
        string fresh = Path.Combine(Root, "artifacts", "pictures", name + ".png");
        // Decoded in the size and byte order of the new picture, so that the same index means the
        // same channel of the same pixel in both.
        using var picture = File.Exists(approved)
            ? SKBitmap.Decode(approved, new(now.Width, now.Height, SKColorType.Rgba8888, SKAlphaType.Premul))
            : null;
        // Without an approved picture the count is beyond what can be forgiven, so the test fails
        // and leaves a picture to look at. At 200x200 up to 200 pixels are forgiven.
        int wrong = picture == null ? int.MaxValue : Differences(picture.GetPixelSpan(), now, out _);
        if (wrong <= now.Width * now.Height * Forgiven / 1000)
            return;
        Picture.Save(fresh, now.Rgba, now.Width, now.Height);
        if (picture == null)
            Assert.Fail($"There is no approved picture yet. Look at {fresh} and put it at {approved}.");
        Differences(picture.GetPixelSpan(), now, out var marks);
        // For "room.png" this gives "room.difference.png" beside it.
        var difference = Path.ChangeExtension(fresh, ".difference.png");
        Picture.Save(difference, marks, now.Width, now.Height);
        Assert.Fail(
            $"{wrong} pixels look different: see {difference}. If {fresh} is as it should be, put it at {approved}."
        );
    }

    /// <summary>marks: white where it differs.</summary>
    static int Differences(ReadOnlySpan<byte> before, Shot now, out byte[] marks)
    {
        marks = new byte[now.Rgba.Length];
        int count = 0;
        for (int i = 0; i < marks.Length; i += 4)
        {
            // The channel that differs most decides, alpha included, so a pixel counts once
            // however many channels are off.
            int far = 0;
            for (int k = 0; k < 4; k++)
                far = Math.Max(far, Math.Abs(before[i + k] - now.Rgba[i + k]));
            // Four times as bright, to make small differences visible: 28 becomes 112 and is not
            // counted yet, 64 and more become white. Alpha is set apart, or equal pixels would be
            // transparent instead of black.
            marks.AsSpan(i, 3).Fill((byte)Math.Min(255, far * 4));
            marks[i + 3] = 255;
            if (far > Seen)
                count++;
        }
        return count;
    }
}
