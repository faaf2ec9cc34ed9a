/*
 * Sets up an opponent on the monsters' side and drives it each update: UpdateProcess advances the
 * attack control and then the walk, which feeds the move control that UpdateFixed advances.
 * StartInit makes the walk, and UpdateProcess uses it without a null check, so StartInit has to
 * come first.
 */
namespace Kilnheart;

/// <summary>An opponent that plays like a hero. It is on the monsters' side, and drops nothing.</summary>
public sealed class EntityHeroAI : EntityBase
{
    IdleWalk walk = null!;
    AIHero? m_AIBase;

    /// <summary>The one that was set up last.</summary>
    public static EntityHeroAI? mHeroAI { get; private set; }

    protected override void OnInitBefore() => SetEntityType(EntityType.Soldier);

    protected override void OnInit()
    {
        mHeroAI = this;
        GameLogic.Entities.Add(this);
        InitControls(new MoveControl(), new AIHeroAttackControl());
        m_EntityData.HittedInterval = EntityHero.HitIntervalSeconds;
        m_AttackCtrl.SetRotate(0);
    }

    protected override void StartInit()
    {
        InitWeapon(m_Data.WeaponID);
        walk = new IdleWalk(this, waitsForShot: true);
        m_AIBase = new AIHero();
        m_AIBase.SetEntity(this);
        m_AIBase.Init();
    }

    protected override void OnDeInitLogic()
    {
        m_AIBase?.DeInit();
        m_AIBase = null;
        // If a newer opponent has registered itself since, its reference has to survive the end of
        // this one.
        if (mHeroAI == this)
            mHeroAI = null;
    }

    protected override void UpdateProcess(float delta)
    {
        base.UpdateProcess(delta);
        m_AttackCtrl.UpdateProgress();
        walk.UpdateMove();
    }

    protected override void UpdateFixed() => m_MoveCtrl.UpdateProgress();
}
