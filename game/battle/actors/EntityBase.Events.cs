namespace Kilnheart;

public partial class EntityBase
{
    /// <summary>First of all in the tear-down.</summary>
    public Action? Event_DeInit;
    public Action? Event_OnAttack;
    public Action? Event_OnAttackOver;

    /// <summary>With the offset, after every forced move.</summary>
    public Action<Vector3>? Event_PositionBy;

    /// <summary>Its hit reaction begins or ends.</summary>
    public Action<bool>? OnPlayHittedAction;

    /// <summary>It, or an ally that it owns, has killed an actor, which was pushed in this direction.</summary>
    public Action<EntityBase, Vector3>? OnKillAction;

    /// <summary>It has changed the health of an actor, which was pushed in this direction.</summary>
    public Action<EntityBase, Vector3>? OnHitAction;
    public Action? OnSkillActionEnd;
    public Action? OnSkillEndActionEnd;
    public Action? OnWillDead;

    /// <summary>Health, maximum, their ratio, and the change.</summary>
    public Action<long, long, float, long>? OnChangeHPAction;

    /// <summary>The old and the new maximum.</summary>
    public Action<long, long>? OnMaxHpUpdate;
    public Action<EntityBase>? OnMonsterDeadAction;
    public Action<int>? OnLevelUp;
    public Action<long>? Shield_CountAction;
    public Action<long>? Shield_ValueAction;
    public Action<bool>? OnMoveEvent;

    /// <summary>The hero has turned an angel or a demon down.</summary>
    public Action? OnMissAngel;
    public Action? OnMissDemon;
    public Action? OnInBossRoom;

    /// <summary>The source of the hit, and the change of health.</summary>
    public Action<EntityBase?, long>? OnHitted;
    public Action<long>? OnCrit;
    public Action? OnFullHP;
    public Action<bool>? OnDizzy;
    public Action? OnMiss;
    public Action<EntityBase>? OnLight45;
}
