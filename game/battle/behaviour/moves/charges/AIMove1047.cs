namespace Kilnheart;

/// <summary>A boss's spiral charge: denser, and no hit stops it.</summary>
public sealed class AIMove1047(EntityBase entity) : AIMove1057(entity)
{
    protected override (float Seconds, float Degrees) BetweenShots => (.05f, 22);

    protected override void OnInitBase()
    {
        base.OnInitBase();
        SuperArmor = true;
    }
}
