/*
 * Raises a backdrop's strength over blurTime after each enabling; Enabled notes the start and
 * raises bStartUpdate, and Frame lowers it at the end.
 */
using Engine.Drawing;

namespace Kilnheart;

/// <summary>Lets what lies behind it grow soft each time it is shown.</summary>
public sealed class UIBlur : Component
{
    const float startBlur = 0;
    const float endBlur = 4;
    const float blurTime = .12f;
    Backdrop? image;
    double startTime;
    bool bStartUpdate;

    protected override void Created() => image = Get<Backdrop>();

    protected override void Enabled()
    {
        if (image == null)
            return;
        startTime = Updater.AliveTime;
        bStartUpdate = true;
        image.Strength = startBlur;
    }

    protected override void Frame()
    {
        if (!bStartUpdate)
            return;
        float share = Clock.Since(startTime) / blurTime;
        // Halfway, at .06 seconds, this gives 2. The flag is raised only where image was found,
        // hence the "!".
        image!.Strength = share < 1 ? startBlur + share * (endBlur - startBlur) : endBlur;
        bStartUpdate = share < 1;
    }
}
