namespace Kilnheart;

/// <summary>Mother Jelly, a giant, bounces off the walls and splits three times.</summary>
public sealed class EntityBoss5004 : EntityBossBase
{
    protected override (int CharId, int Count)[] Pieces => [(3008, 2), (3009, 4), (3010, 8)];

    protected override void OnInit()
    {
        base.OnInit();
        FaceRandomDiagonal();
        InitDivideID();
    }
}
