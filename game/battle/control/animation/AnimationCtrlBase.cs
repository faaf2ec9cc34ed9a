using Engine.Animation;

namespace Kilnheart;

/// <summary>
/// An actor's animation state machine. It decides which events are taken, plays each state's clip, and acts when a timed
/// clip has played through. The weapon fires at the end of the wind-up, so the attack states' speed is the rate of fire.
/// </summary>
public sealed partial class AnimationCtrlBase
{
    public const string Idle = "Idle";
    public const string Run = "Run";
    public const string Hitted = "Hitted";
    public const string AttackPrev = "AttackPrev";
    public const string AttackEnd = "AttackEnd";
    public const string Dead = "Dead";
    public const string Call = "Call";
    public const string Skill = "Skill";
    public const string Continuous = "Continuous";
    public const string Dizzy = "Dizzy";
    public const string SkillEnd = "SkillEnd";

    const float FadeSeconds = .2f;
    const float LargestWeaponBonus = .99f;
    const float ClockTolerance = 1e-4f;

    /// <summary>Each state with the states that an ordinary event may lead to, in the order of a row's ActionSpeed.</summary>
    static readonly (string Name, string[] Exits)[] transitions =
    [
        (Idle, [Run, Hitted, AttackPrev, Skill, Call, Continuous, Dizzy]),
        (Run, [Idle, Hitted, AttackPrev, Skill, Call, Continuous, Dizzy]),
        (Hitted, [AttackPrev, Skill, Call, Continuous, Dizzy]),
        (AttackPrev, [AttackEnd, Run, Dizzy]),
        (AttackEnd, [Dizzy, Run]),
        (Dead, []),
        (Call, [Dizzy]),
        (Skill, [Dizzy]),
        (Continuous, [Dizzy]),
        (Dizzy, []),
        (SkillEnd, [Skill]),
    ];

    readonly EntityBase m_Entity;
    readonly ClipPlayer ani;
    readonly AniClass[] states = new AniClass[transitions.Length];
    readonly AniClass attackPrev;
    readonly AniClass attackEnd;
    AniClass CurrentState;
    Action? mActionHitted;
    bool bPlayHittedAction = true;
    bool bHittedCallback;
    double attackPartEnds;

    public AnimationCtrlBase(EntityBase entity, ClipPlayer clips)
    {
        m_Entity = entity;
        ani = clips;
        ani.On = true;
        var speeds = entity.m_Data.ActionSpeed;
        for (int i = 0; i < states.Length; i++)
        {
            var (name, exits) = transitions[i];
            states[i] = new AniClass(name, name == SkillEnd ? 1 : speeds[i], exits);
        }
        attackPrev = Find(AttackPrev)!;
        attackEnd = Find(AttackEnd)!;
        CurrentState = Find(Idle)!;
        Updater.AddUpdate("AnimationCtrlBase", UpdateTimers);
    }

    /// <summary>The move stick is held: a state that ends goes on to running instead of standing.</summary>
    public bool TouchMoveJoy { get; set; }

    public void DeInit()
    {
        StopTimers();
        Updater.RemoveUpdate("AnimationCtrlBase", UpdateTimers);
    }

    /// <summary>
    /// Asks for a state. Death is always taken. A forced event leaves every state but death, and only cuts a wind-up short
    /// for something else than standing.
    /// </summary>
    public void SendEvent(string eventName, bool force = false)
    {
        if (eventName == Hitted)
        {
            if (!bPlayHittedAction)
                return;
            mActionHitted?.Invoke();
        }
        if (IsCurrentState(Hitted))
            PlayHittedAction(false);
        bool idleInWindUp = IsCurrentState(AttackPrev) && eventName == Idle;
        bool forced = force && !IsCurrentState(Dead) && !idleInWindUp;
        if ((eventName == Dead || forced || CurrentState.HaveEvent(eventName)) && Find(eventName) is { } state)
            ChangeState(state);
    }

    /// <summary>Plays a clip while the actor gathers for an attack, which comes after so many seconds.</summary>
    public void PlayWindUp(string clip, float seconds)
    {
        PlayOnce(clip, seconds);
        if (IsCurrentState(Skill))
            m_Entity.m_Body.ShowWindUp(seconds);
    }

    /// <summary>Plays a clip as the skill state, in so many seconds.</summary>
    public void PlayOnce(string clip, float seconds)
    {
        var skill = Find(Skill)!;
        var ownClip = skill.value;
        float ownSpeed = skill.speed_in;
        skill.value = clip;
        skill.speed_in *= GetAnimationTime(Skill) / seconds;
        SendEvent(Skill);
        skill.value = ownClip;
        skill.speed_in = ownSpeed;
    }

    public bool IsCurrentState(string state) => CurrentState.name == state;

    /// <summary>Stands up again: the one way out of death.</summary>
    public void Reborn() => ChangeState(Find(Idle)!);

    /// <summary>Goes back to running or standing, as the move stick says.</summary>
    public void UpdateTouch() => SendEvent(TouchMoveJoy ? Run : Idle, force: true);

    public void DizzyEnd() => UpdateTouch();

    public void SetHittedCallBack(Action callback) => mActionHitted = callback;

    /// <summary>From now on hits neither interrupt nor squash this actor.</summary>
    public void SetDontPlayHittedAction() => bPlayHittedAction = false;

    /// <summary>Whether a hit reaction plays.</summary>
    public bool GetPlayHittedCallback() => bHittedCallback;

    public void StopAllActions()
    {
        StopTimers();
        PlayHittedAction(false);
    }

    public string GetAnimationValue(string name) => Find(name)?.value ?? "";

    /// <summary>Lets a state play another clip; the empty name gives it its own back.</summary>
    public void SetAnimationValue(string name, string value = "") =>
        Find(name)?.value = string.IsNullOrEmpty(value) ? name : value;

    public void SetAnimationClear(string name) => Find(name)?.value = "";

    public bool GetAnimationRevert(string name) => Find(name)?.revert ?? false;

    public void SetAnimationRevert(string name, bool revert) => Find(name)?.revert = revert;

    public float GetAnimationSpeed(string name) => Find(name)?.Speed ?? 1;

    /// <summary>Seconds of one play of a state at its current speed.</summary>
    public float GetAnimationTime(string name)
    {
        if (Find(name) is not { } state)
            return 1;
        if (ani[state.value] is { } clip)
            return clip.Length / state.Speed;
        Log.Error($"没有动画：{state.value} (actor {m_Entity.ClassID}: add it to its file in content/clips)");
        return 1;
    }

    /// <summary>Adds to a state's speed factor. Like every change of speed it shows from the state's next start.</summary>
    public void UpdateAnimationSpeed(string name, float speed) => Find(name)?.speed_in += speed;

    public void UpdateSpeedOut(float speed)
    {
        attackPrev.speed_out = speed;
        attackEnd.speed_out = speed;
    }

    /// <summary>Multiplies the speed of both attack states.</summary>
    public void InitWeaponSpeed(float speed)
    {
        attackPrev.Speed_Weapon *= speed;
        attackEnd.Speed_Weapon *= speed;
    }

    /// <summary>A bonus that its opposite takes back exactly: 0.5 doubles the rate of fire, -0.5 halves it.</summary>
    public void UpdateWeaponSpeed(float speed)
    {
        float bonus = Math.Clamp(speed, -LargestWeaponBonus, LargestWeaponBonus);
        InitWeaponSpeed(bonus < 0 ? 1 + bonus : 1 / (1 - bonus));
    }

    public void SetAllSpeed(float speed)
    {
        foreach (var state in states)
            state.speed_in += speed;
        UpdateWeaponSpeed(speed);
    }

    AniClass? Find(string name)
    {
        foreach (var state in states)
            if (state.name == name)
                return state;
        return null;
    }

    /// <summary>A state without a clip is not entered.</summary>
    void ChangeState(AniClass state)
    {
        if (ani[state.value] is not { } clip)
        {
            if (state.value != "")
                Log.Once(
                    $"Actor {m_Entity.ClassID} has no clip \"{state.value}\": add it to its file in content/clips."
                );
            return;
        }
        m_Entity.m_Body.EndWindUp();
        bool wasAttacking = CurrentState == attackPrev || CurrentState == attackEnd;
        CurrentState = state;
        switch (state.name)
        {
            case Idle:
                CrossFade(state, clip);
                break;
            case Run:
                attackPrev.timerRuns = false;
                if (wasAttacking)
                    InterruptAttack();
                CrossFade(state, clip);
                break;
            case Hitted:
                PlayHittedAction(true);
                PlayTimed(state, clip, restart: false);
                break;
            case AttackPrev:
                m_Entity.m_Weapon?.OnAttackStartStartAction?.Invoke();
                PlayTimed(state, clip, restart: true);
                m_Entity.m_Body.ShowWindUp(state.secondsLeft);
                break;
            case AttackEnd:
                PlayTimed(state, clip, restart: true);
                m_Entity.m_Weapon?.OnAttackEndStartAction?.Invoke();
                break;
            case Skill:
                PlayTimed(state, clip, restart: true);
                break;
            case Call or SkillEnd:
                PlayTimed(state, clip, restart: false);
                break;
            case Continuous:
                Play(state, clip, restart: true);
                break;
            case Dizzy:
                StopAllActions();
                OnAttackEnd();
                Play(state, clip, restart: false);
                break;
            case Dead:
                StopAllActions();
                Play(state, clip, restart: false);
                break;
        }
    }

    /// <summary>What happens when a timed state's clip has played through.</summary>
    void Complete(AniClass state)
    {
        switch (state.name)
        {
            case Hitted:
                PlayHittedAction(false);
                if (IsCurrentState(Hitted))
                    UpdateTouch();
                break;
            case AttackPrev:
                m_Entity.PlayAttack();
                m_Entity.m_Weapon?.OnAttackStartEndAction?.Invoke();
                m_Entity.Event_OnAttack?.Invoke();
                break;
            case AttackEnd:
                OnAttackEnd();
                UpdateTouch();
                break;
            case Call:
                UpdateTouch();
                break;
            case Skill when GetAnimationValue(SkillEnd) != SkillEnd:
                m_Entity.OnSkillActionEnd?.Invoke();
                SendEvent(SkillEnd, force: true);
                break;
            case Skill:
                UpdateTouch();
                m_Entity.OnSkillActionEnd?.Invoke();
                break;
            case SkillEnd:
                m_Entity.OnSkillEndActionEnd?.Invoke();
                UpdateTouch();
                break;
        }
    }

    void CrossFade(AniClass state, ClipPlayer.Take clip)
    {
        clip.Speed = state.revert ? -state.Speed : state.Speed;
        ani.CrossFade(state.value, FadeSeconds);
    }

    void Play(AniClass state, ClipPlayer.Take clip, bool restart)
    {
        clip.Speed = state.revert ? -state.Speed : state.Speed;
        if (restart)
            ani.PlayAnew(state.value);
        else
            ani.Play(state.value);
    }

    void PlayTimed(AniClass state, ClipPlayer.Take clip, bool restart)
    {
        Play(state, clip, restart);
        state.secondsLeft = clip.Length / state.Speed;
        if (m_Entity.IsSelf && (state == attackPrev || state == attackEnd))
            FollowAttack(state);
        state.timerRuns = true;
        state.timerStartFrame = Clock.Frame;
    }

    /// <summary>
    /// One part of the hero's attacks counts from the instant at which the last one was over. If each lasted whole frames,
    /// a few percent more speed would often bring nothing.
    /// </summary>
    void FollowAttack(AniClass part)
    {
        const float LongestGap = .05f;
        double late = Updater.AliveTime - attackPartEnds;
        if (late is > 0 and < LongestGap)
            part.secondsLeft -= (float)late;
        attackPartEnds = Updater.AliveTime + part.secondsLeft;
    }

    void UpdateTimers(float delta)
    {
        foreach (var state in states)
        {
            if (!state.timerRuns || state.timerStartFrame == Clock.Frame)
                continue;
            state.secondsLeft -= delta;
            if (state.secondsLeft >= -ClockTolerance)
                continue;
            state.timerRuns = false;
            Complete(state);
        }
    }

    void StopTimers()
    {
        foreach (var state in states)
            state.timerRuns = false;
    }

    void PlayHittedAction(bool value)
    {
        if (value == bHittedCallback)
            return;
        bHittedCallback = value;
        m_Entity.OnPlayHittedAction?.Invoke(value);
    }

    void InterruptAttack()
    {
        m_Entity.m_Weapon?.OnAttackInterruptAction?.Invoke();
        attackEnd.timerRuns = false;
        OnAttackEnd();
    }

    void OnAttackEnd()
    {
        m_Entity.m_Weapon?.OnAttackEndEndAction?.Invoke();
        m_Entity.Event_OnAttackOver?.Invoke();
    }
}
