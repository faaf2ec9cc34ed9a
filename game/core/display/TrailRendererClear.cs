using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// Wipes the trail of an effect that is used again, also when it reaches its new place only in the next frame.
/// </summary>
public sealed class TrailRendererClear : Component
{
    const float Short = .01f,
        Wait = .02f;
    Trail? rend;
    float time;
    double until;
    bool isUpdate;

    protected override void Created()
    {
        rend = Get<Trail>();
        if (rend == null)
            On = false;
        else
            time = rend.Seconds;
    }

    protected override void Enabled()
    {
        if (rend == null)
            return;
        rend.Seconds = Short;
        until = Updater.AliveTime + Wait;
        isUpdate = true;
    }

    protected override void Frame()
    {
        if (!isUpdate || Updater.AliveTime <= until)
            return;
        isUpdate = false;
        rend!.Seconds = time;
    }
}
