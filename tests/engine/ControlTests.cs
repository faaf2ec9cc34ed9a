/*
 * Checks how pointer, key and text input is handed out frame by frame. A test queues input on
 * Controls, then calls Frame, which lets Controls.Take move on by one frame and writes down what
 * that frame shows, so consecutive strings tell in which frame an edge arrived. Controls is
 * static, so it is reset before and after each test. The last test stands apart: it gives
 * KeyLabels.Read a keyboard made of a string, in which a key's character stands at its code minus
 * 16.
 */
using Engine.Input;
using Engine.Platform;

namespace Tests;

public class ControlTests : IDisposable
{
    public ControlTests() => Controls.Reset();

    public void Dispose() => Controls.Reset();

    /// <summary>
    /// Touches without a flag or movement are left out, so a quiet frame gives "". Typed text is
    /// added without a separator, which is why "W up" and "é中" run together below.
    /// </summary>
    static string Frame()
    {
        Controls.Take();
        var said = new List<string>();
        foreach (var t in Controls.Touches)
            if (t.Down || t.Up || t.Held || t.Moved != default)
                said.Add(
                    $"{t.Id}{(t.Down ? " down" : "")}{(t.Held ? " held" : "")}{(t.Up ? " up" : "")} {t.At.X},{t.At.Y}"
                );
        if (Controls.Down(Keys.W))
            said.Add("W down");
        if (Controls.Held(Keys.W))
            said.Add("W held");
        if (Controls.Up(Keys.W))
            said.Add("W up");
        return string.Join("; ", said) + Controls.Typed;
    }

    [Fact]
    public void Each_edge_belongs_to_one_frame()
    {
        Controls.Press(new(10, 20));
        Controls.PressKey(Keys.W);
        Assert.Equal("0 down held 10,20; W down; W held", Frame());
        Assert.Equal("0 held 10,20; W held", Frame());
        Controls.ReleaseKey(Keys.W);
        // The move and the release fall into one frame: the touch ends at the place it moved to,
        // and is no longer held.
        Controls.Move(new(30, 20));
        Controls.Release();
        Assert.Equal("0 up 30,20; W up", Frame());
        Assert.Equal("", Frame());
    }

    [Fact]
    public void Nothing_is_lost_between_two_frames()
    {
        for (int i = 0; i < 2; i++)
        {
            Controls.Press(new(1, 1));
            Controls.Release();
            Controls.PressKey(Keys.W);
            Controls.ReleaseKey(Keys.W);
        }
        Controls.Type("é");
        Controls.Type("中");
        // One frame carries one press and one release of the same touch or key, so the second pair
        // waits for the next frame. The text was typed after that pair and comes with it.
        Assert.Equal("0 down up 1,1; W down; W up", Frame());
        Assert.Equal("0 down up 1,1; W down; W upé中", Frame());
        Assert.Equal("", Frame());
    }

    [Fact]
    public void A_click_stays_where_it_was_however_soon_the_mouse_moves_on()
    {
        foreach (int x in (int[])[1, 50])
        {
            Controls.Move(new(x, 1));
            Controls.Press(new(x, 1));
            Controls.Release();
        }
        // The second click's move is already queued here, yet must not shift the first click from
        // 1 to 50.
        Assert.Equal("0 down up 1,1", Frame());
        Assert.Equal("0 down up 50,1", Frame());
    }

    [Fact]
    public void Fingers_come_and_go_while_the_mouse_stays()
    {
        Controls.Press(new(5, 5), 3);
        Controls.Drag(new(0, 0), new(20, 0), 2);
        Assert.Equal("0 down held 0,0; 3 down held 5,5", Frame());
        // The release is queued behind the rest of the drag, so finger 3 stays held while touch 0
        // passes 10 and 20, and both go up in the fourth frame.
        Controls.Release(3);
        Assert.Equal("0 held 10,0; 3 held 5,5", Frame());
        Assert.Equal("0 held 20,0; 3 held 5,5", Frame());
        Assert.Equal("0 up 20,0; 3 up 5,5", Frame());
        // One more frame drops the lifted finger from Touches, while touch 0 stays listed without
        // being pressed.
        Frame();
        Assert.Equal(0, Assert.Single(Controls.Touches).Id);
    }

    /// <param name="rows">What the keyboard writes, from the key beside Tab on, with blanks for Enter and Control.</param>
    [Theory]
    [InlineData("WASD", "ZQSD", "azertyuiop^$  qsdfghjklmù² *wxcvbn,;:!")]
    [InlineData("WASD", ",AOE", "',.pyfgcrl/=  aoeuidhtns-` \\;qjkxbmwvz")]
    [InlineData("WASD", "ÉAUI", "bépoèˆvdljzw  auiectsrnm$ê çàyx.k’qghf")]
    [InlineData("IK.", "CTV", "',.pyfgcrl/=  aoeuidhtns-` \\;qjkxbmwvz")]
    [InlineData("WASD", null, "йцукенгшщзхъ  фывапролджэё \\ячсмитьбю.")]
    [InlineData("WASD", null, "/'קראטוןםפ][  שדגכעיחלךף,; \\זסבהנמצתץ.")] // where W bears a Latin character
    public void Keys_are_called_what_stands_on_them(string englishKeys, string? labels, string rows) =>
        Assert.Equal(labels, KeyLabels.Read(englishKeys, code => rows[(int)code - 16]));
}
