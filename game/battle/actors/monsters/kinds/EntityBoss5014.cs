namespace Kilnheart;

/// <summary>The Grand Pudding, a giant, bounces off the walls and splits three times.</summary>
public sealed class EntityBoss5014 : EntityBossBase
{
    protected override (int CharId, int Count)[] Pieces => [(3058, 2), (3059, 4), (3060, 8)];

    protected override void OnInit()
    {
        base.OnInit();
        FaceRandomDiagonal();
    }
}
