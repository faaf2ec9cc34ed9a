namespace Kilnheart;

/// <summary>The polite cricket hops, fires as it lands, and takes a long rest.</summary>
public class AI3022 : AI3013
{
    protected override int EliteWeapon => 1089;

    protected override ActionBase Rest() => GetActionWaitRandom(1500, 2000);
}
