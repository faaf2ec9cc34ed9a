namespace Kilnheart;

/// <summary>The bomb of the bomber modes. Monsters see its reach on the room's bomb grid for as long as it lies there.</summary>
public sealed class BulletBombField : BulletBombBase
{
    const int ReachCells = 5;

    MapCreator map = null!;

    protected override void OnInit()
    {
        base.OnInit();
        map = GameLogic.Map;
        map.BombField_Use(StartPosition, ReachCells);
    }

    protected override void OnDeInit() => map.BombField_Cache(StartPosition);
}
