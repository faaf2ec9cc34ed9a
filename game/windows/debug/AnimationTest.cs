using Engine.Animation;
using Engine.Input;

namespace Kilnheart;

/// <summary>Plays two clips of the player beside it at half speed, one after the other, when A is pressed.</summary>
public sealed class AnimationTest : Component
{
    const float Speed = .5f;

    public string AniString = "";
    public string AniString2 = "";

    ClipPlayer clips = null!;

    protected override void FirstFrame()
    {
        clips = Get<ClipPlayer>()!;
        clips[AniString]?.Speed = Speed;
        clips[AniString2]?.Speed = Speed;
    }

    protected override void Frame()
    {
        if (!Controls.Down(Keys.A))
            return;
        clips.PlayAnew(AniString);
        this.After(clips.LengthOf(AniString) / Speed, () => clips.PlayAnew(AniString2));
    }
}
