namespace Kilnheart;

public abstract partial class AIBase
{
    EntityAttackBase? mEntityAttack;
    EntityAttack? plainAttack;
    Dictionary<int, EntityAttackBase?>? specialAttacks;

    /// <summary>Changes to this weapon and fires it once.</summary>
    public void Attack(int AttackID, bool bRotate) => StartAttack(plainAttack ??= new(), AttackID, bRotate);

    /// <summary>An id without a class "EntityAttack" + id is reported, and does nothing.</summary>
    public void AttackSpecial(int AttackID, bool bRotate)
    {
        specialAttacks ??= [];
        if (!specialAttacks.TryGetValue(AttackID, out var attack))
        {
            attack = specialAttacks[AttackID] = Names.Make<EntityAttackBase>("EntityAttack" + AttackID);
            if (attack == null)
                Log.Once($"{ClassName} wants a special attack, but there is no class EntityAttack{AttackID}.");
        }
        StartAttack(attack, AttackID, bRotate);
    }

    public bool GetAttackEnd() => mEntityAttack?.GetIsEnd() != false && !m_Entity.m_AttackCtrl.GetAttacking();

    public void RemoveAttack()
    {
        mEntityAttack?.UnInstall();
        mEntityAttack = null;
    }

    void StartAttack(EntityAttackBase? attack, int weaponId, bool rotate)
    {
        RemoveMove();
        RemoveAttack();
        mEntityAttack = attack;
        attack?.SetRotate(rotate);
        attack?.Init(m_Entity, weaponId);
    }

    /// <summary>Turns to the target where it should, attacks, and ends when the attack has played through.</summary>
    public sealed class ActionAttack(AIBase script, int attackId, bool rotate, bool special) : ActionBase
    {
        bool hasAttacked;

        protected override void OnInit()
        {
            hasAttacked = false;
            script.RemoveAttack();
            Aim();
        }

        protected override void OnUpdate()
        {
            if (!hasAttacked)
                AttackWhenReady();
            else if (script.GetAttackEnd())
                End();
        }

        /// <summary>
        /// Facing where the target was a frame ago is enough: one that runs past close by is always a little ahead.
        /// </summary>
        void AttackWhenReady()
        {
            bool hasTurned = !rotate || script.m_Entity.m_AttackCtrl.RotateOver();
            Aim();
            if (!hasTurned || IsBusy(script.m_Entity.mAniCtrlBase))
                return;
            hasAttacked = true;
            if (special)
                script.AttackSpecial(attackId, rotate);
            else
                script.Attack(attackId, rotate);
        }

        void Aim()
        {
            if (rotate)
                script.m_Entity.m_AttackCtrl.RotateUpdate(script.m_Entity.m_HatredTarget);
        }

        /// <summary>These clips end by themselves, and would swallow the wind-up until then.</summary>
        static bool IsBusy(AnimationCtrlBase animation) =>
            animation.IsCurrentState(AnimationCtrlBase.Skill)
            || animation.IsCurrentState(AnimationCtrlBase.SkillEnd)
            || animation.IsCurrentState(AnimationCtrlBase.Call);
    }
}
