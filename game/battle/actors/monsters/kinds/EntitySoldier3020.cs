namespace Kilnheart;

/// <summary>The gingerbread twins walk, and split.</summary>
public sealed class EntitySoldier3020 : EntityMonsterBase
{
    protected override void StartInit()
    {
        base.StartInit();
        InitDivideID();
    }
}
