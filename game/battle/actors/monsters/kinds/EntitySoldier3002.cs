namespace Kilnheart;

/// <summary>The chestnut burr rolls in a cloud of dust.</summary>
public sealed class EntitySoldier3002 : EntityMonsterBase
{
    const int DustEffect = 3100020;

    protected override void StartInit()
    {
        base.StartInit();
        PlayEffect(DustEffect);
    }
}
