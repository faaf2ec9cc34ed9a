using Engine.Drawing;

namespace Kilnheart;

/// <summary>Lets an effect go on while the game's time stands still.</summary>
public sealed class RealTimeParticle : Component
{
    public bool withChildren = true;
    List<Particles> particles = [];

    protected override void Created() =>
        particles =
            withChildren ? Node.GetAllBelow<Particles>(true)
            : Get<Particles>() is { } own ? [own]
            : [];

    protected override void Frame()
    {
        if (Clock.Scale > 0)
            return;
        foreach (var one in particles)
            if (one.Running && !one.Unscaled)
                one.Advance(Clock.UnscaledDelta);
    }
}

/// <summary>
/// Wipes the trail of an effect that is used again, also when it reaches its new place only in the next frame.
/// </summary>
public sealed class TrailRendererClear : Component
{
    const float Short = .01f,
        Wait = .02f;
    Trail? rend;
    float time,
        until;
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

/// <summary>When a bullet makes an effect: never, at a wall, at its end, after a distance, after a time.</summary>
public enum CreateTimeType
{
    不生成,
    撞墙生成,
    结束生成,
    距离生成,
    时间成成,
}

/// <summary>One effect of a bullet, written "撞墙生成:1005015" in its template.</summary>
public readonly record struct CreateEffectInfo(CreateTimeType createEffectTyoe, int createEffectId)
{
    public static CreateEffectInfo Parse(string text) =>
        text.Split(':') is [var when, var id]
        && Enum.TryParse(when, out CreateTimeType type)
        && int.TryParse(id, out int effect)
            ? new(type, effect)
            : throw new FormatException("write when and which effect, such as 撞墙生成:1005015");
}
