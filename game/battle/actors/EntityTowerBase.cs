namespace Kilnheart;

/// <summary>A fixed shooter that nothing can touch. Its behaviour alone turns and fires it.</summary>
public sealed class EntityTowerBase : EntityCallBase
{
    public override long GetBossHP() => m_EntityData.MaxHP;

    protected override void OnCreateModel()
    {
        base.OnCreateModel();
        ShowHP(false);
    }

    protected override void OnInit()
    {
        InitControls(new MoveControl(), new AttackControl());
        GameLogic.Entities.AddTower(this);
        SetCollider(false);
        m_AttackCtrl.SetRotate(0);
    }
}
