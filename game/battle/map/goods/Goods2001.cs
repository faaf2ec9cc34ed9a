namespace Kilnheart;

/// <summary>A roller that runs along its rail, there and back.</summary>
public sealed class Goods2001 : GoodsBase
{
    const float CellsPerSecond = 3;
    const float SpinDegreesPerSecond = 540;

    public Node trapEntity = null!;

    Vector3 startpos;
    Vector3 dir;

    /// <summary>The length of the rail, and how far along it the roller is.</summary>
    float dis;
    float travelled;
    bool returning;
    float spin;

    /// <summary>Where it turns back, within the room's node.</summary>
    public void SetEndPosition(Vector3 end)
    {
        startpos = Node.LocalPosition;
        dis = Vector3.Distance(startpos, end);
        dir = dis > 0 ? (end - startpos) / dis : Vector3.Zero;
    }

    protected override void UpdateProcess()
    {
        if (returning ? travelled <= 0 : travelled >= dis)
            returning = !returning;
        float signedSeconds = returning ? -Updater.delta : Updater.delta;
        travelled += CellsPerSecond * signedSeconds;
        spin = (spin + SpinDegreesPerSecond * signedSeconds) % 360;
        Node.LocalPosition = startpos + dir * travelled;
        trapEntity.LocalAngles = new(0, spin, 0);
    }

    protected override void OnHeroEnter(EntityHero hero)
    {
        if (!hero.GetFlying())
            GameLogic.SendHit_Trap(hero, -RoomTrapHit);
    }
}
