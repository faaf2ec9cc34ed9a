namespace Kilnheart;

/// <summary>A walker that splits.</summary>
public sealed class EntitySoldier3020 : EntityMonsterBase
{
    protected override void StartInit()
    {
        base.StartInit();
        InitDivideID();
    }
}
