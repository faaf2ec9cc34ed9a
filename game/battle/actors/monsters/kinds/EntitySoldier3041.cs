namespace Kilnheart;

/// <summary>The four-way jug, a turret, starts facing up the screen.</summary>
public sealed class EntitySoldier3041 : EntityMonsterBase
{
    protected override void OnInit()
    {
        base.OnInit();
        m_AttackCtrl.SetRotate(0);
    }
}
