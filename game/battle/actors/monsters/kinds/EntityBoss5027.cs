namespace Kilnheart;

/// <summary>The Reef, a giant, rolls in a cloud of dust and splits twice.</summary>
public sealed class EntityBoss5027 : EntityBossBase
{
    const int DustEffect = 3100021;

    protected override (int CharId, int Count)[] Pieces => [(3073, 6), (3074, 12)];

    protected override void OnInit()
    {
        base.OnInit();
        InitDivideID();
        PlayEffect(DustEffect);
    }
}
