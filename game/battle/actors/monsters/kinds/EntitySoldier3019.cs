namespace Kilnheart;

/// <summary>The double burr rolls in a large cloud of dust, and splits.</summary>
public sealed class EntitySoldier3019 : EntityMonsterBase
{
    const int DustEffect = 3100021;

    protected override void StartInit()
    {
        base.StartInit();
        InitDivideID();
        PlayEffect(DustEffect);
    }
}
