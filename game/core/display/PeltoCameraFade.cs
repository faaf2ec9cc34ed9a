/*
 * Fades a white image over the picture in or out and calls back at the end. OnInstance builds the
 * image and leaves the component off; the fade methods all end in Fade, which stores type, length
 * and callback and switches it on, and Frame then moves the alpha until progress reaches 1. The
 * fields hold a single fade, so a new call takes the place of one still running, whose callback is
 * then not called.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

public enum PeltoCameraFadeType
{
    In = 1,
    Out = 2,
}

/// <summary>Covers the picture with white, and takes it away again. After a fade in it stays covered.</summary>
public sealed class PeltoCameraFade : PeltoInstanceMono<PeltoCameraFade>
{
    const float defDuration = .5f;
    const int AboveAll = 1000;

    Image cover = null!;
    Action? callback;
    PeltoCameraFadeType fadeType;
    float duration,
        timeCurr;

    protected override void OnInstance()
    {
        Node.Add<Canvas>(c => c.Order = AboveAll);
        var node = new Node("Cover", Node);
        node.MakeRect().Fill();
        cover = node.Add<Image>(i => i.Colour = Colour.Clear);
        On = false;
    }

    /// <summary>What is covered: everything, or a part, counted from the upper left corner.</summary>
    public void SetGUIRect() => cover.Node.Rect!.Fill();

    public void SetGUIRect(Vector2 corner, Vector2 size)
    {
        GameTools.SetLeftTop(cover.Node);
        cover.Node.Rect!.Size = size;
        // Y is negated because the corner is counted downward: (10, 20) becomes the place (10,
        // -20).
        cover.Node.Rect.Place = corner with { Y = -corner.Y };
    }

    public void FadeIn(Action? callback = null) => FadeIn(defDuration, callback);

    public void FadeIn(float duration, Action? callback = null) => Fade(PeltoCameraFadeType.In, duration, callback);

    public void FadeOut(Action? callback = null) => FadeOut(defDuration, callback);

    public void FadeOut(float duration, Action? callback = null) => Fade(PeltoCameraFadeType.Out, duration, callback);

    public void FadeInOut(Action? inCallback, Action? outCallback) => FadeInOut(defDuration, inCallback, outCallback);

    public void FadeInOut(float duration, Action? inCallback, Action? outCallback) =>
        FadeIn(
            duration,
            () =>
            {
                // Runs before the fade out starts, while the cover is fully white, so a change of
                // scene made here is not seen.
                inCallback?.Invoke();
                FadeOut(duration, outCallback);
            }
        );

    public void Fade(PeltoCameraFadeType type, float duration, Action? callback)
    {
        fadeType = type;
        // The floor keeps Frame from dividing by zero when a duration of 0 is asked for.
        this.duration = Math.Max(duration, .001f);
        this.callback = callback;
        timeCurr = 0;
        cover.Node.Active = true;
        On = true;
    }

    protected override void Frame()
    {
        timeCurr += Updater.delta;
        float progress = Math.Min(1, timeCurr / duration);
        // With the default .5 s, after .125 s progress is .25: alpha .25 on the way in, .75 on the
        // way out.
        cover.Colour = Colour.White.WithAlpha(fadeType == PeltoCameraFadeType.In ? progress : 1 - progress);
        if (progress < 1)
            return;
        On = false;
        cover.Node.Active = fadeType == PeltoCameraFadeType.In;
        // Taken out and cleared before the call, because a callback that starts another fade
        // stores its own in this field.
        var done = callback;
        callback = null;
        done?.Invoke(); // it may begin the next fade
    }
}
