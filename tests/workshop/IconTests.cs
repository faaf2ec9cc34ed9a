using Workshop;

namespace Tests;

public sealed class IconTests
{
    [Fact]
    public void The_programs_icon_is_the_picture_that_the_window_shows()
    {
        const int Seen = 28; // the difference that the eye begins to see: rounding is not the same on every machine
        var drawn = IconVerb.Make();
        var kept = File.ReadAllBytes(IconVerb.File);
        bool isSame =
            kept.Length == drawn.Length && !kept.Zip(drawn).Any(pair => Math.Abs(pair.First - pair.Second) > Seen);
        Assert.True(isSame, $"The picture tabs/window-icon has changed: ./kiln icon draws {IconVerb.File} anew.");
    }
}
