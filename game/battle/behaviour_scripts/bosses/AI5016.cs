/*
 * The opening rise is queued once, and from then on each pass queues one of four patterns, with a
 * heal behind it when one is due. The methods below mostly build sequences that run later, in
 * queue order. They share one animator, so a sequence that changes clip speed or direction has to
 * put it back before it ends.
 */
namespace Kilnheart;

/// <summary>
/// The Great Kiln rises with a roar; summons, shoots and stamps; and heals once at half its health and once at a
/// fifth.
/// </summary>
public sealed class AI5016 : AIBossBase
{
    const int OwnSkill = 1100013;
    const int HealBuff = 1042;
    const int SlamBullet = 5034;
    const int SlamBulletsAQuarter = 3;
    const string Skill = AnimationCtrlBase.Skill;
    const string Continuous = AnimationCtrlBase.Continuous;

    static readonly int[] helpers = [3025, 3027];

    /// <summary>The shares of its health at which it has yet to heal, the lowest first.</summary>
    readonly List<float> healLimits = [.2f, .5f];
    readonly WeightRandomCount patterns = new(1, 4);

    protected override void OnInitOnce()
    {
        IsDelayTime = false;
        m_Entity.mAniCtrlBase.SetDontPlayHittedAction();
        foreach (int callid in helpers)
            InitCallData(callid, alivecount: 1, Unlimited, percount: 1, radiusmin: 2, radiusmax: 3);
        m_Entity.AddSkill(OwnSkill);
        Add(UseClip(Skill, "Begin"), Play(Skill), GetActionWait(1800));
    }

    protected override void OnInit()
    {
        Add(
            patterns.GetRandom() switch
            {
                0 => Summon(helpers[GameLogic.Random(0, helpers.Length)]),
                1 => Sequence(new AIMove1022(m_Entity, 15), GetActionAttackWait(5032, 200)),
                2 => Sequence(new AIMove1022(m_Entity, 12), GetActionAttackWait(5033, 200)),
                _ => Sequence(Times(3, Slam), GetActionWait(1000)),
            }
        );
        // Health is read while the pass is being queued, so a loss during the pattern counts only
        // from the next pass. At .45 only the .5 limit matches and is used up. At .15 both match,
        // the lower goes first, and .5 is left for a later pass if health is still that low.
        int due = healLimits.FindIndex(limit => m_Entity.m_EntityData.GetHPPercent() <= limit);
        if (due < 0)
            return;
        healLimits.RemoveAt(due);
        Add(Heal());
    }

    ActionSequence Summon(int callid) => WhenCanCall(callid, GetActionCall(callid));

    /// <summary>
    /// The speed changes of 1 and -1 cancel out; unequal values would add up over the three slams
    /// of a pattern.
    /// </summary>
    ActionSequence Slam() =>
        Sequence(
            GetActionWait(200),
            UseClip(Skill, "Jump"),
            ChangeClipSpeed(Skill, 1),
            Play(Skill),
            GetActionWaitDelegate(400, ShootSlamRing),
            ChangeClipSpeed(Skill, -1)
        );

    void ShootSlamRing()
    {
        for (int i = 0; i < 4 * SlamBulletsAQuarter; i++)
        {
            // Whole-number division puts three bullets in each quarter: i = 7 gives 2, so a
            // heading between 180 and 270 degrees.
            float heading = 90 * (i / SlamBulletsAQuarter) + GameLogic.Random(0f, 90f);
            m_Entity.Shoot(SlamBullet, m_Entity.Above(.5f) + Utils.GetDirection(heading), heading);
        }
    }

    /// <summary>It sinks together as it once rose, heals, and rises again.</summary>
    ActionSequence Heal() =>
        Sequence(
            UseClip(Continuous, "Begin"),
            Reverse(true),
            Play(Continuous),
            ChangeClipSpeed(Continuous, 1),
            GetActionWaitDelegate(850, () => GameLogic.SendBuff(m_Entity, m_Entity, HealBuff)),
            GetActionWait(2000),
            Reverse(false),
            GetActionDelegate(RiseAgain),
            GetActionWait(850),
            ChangeClipSpeed(Continuous, -1),
            Play(AnimationCtrlBase.Idle, force: true)
        );

    /// <summary>
    /// Runs after the reversal is switched off, so that Continuous plays forward this time.
    /// </summary>
    void RiseAgain()
    {
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Idle, force: true);
        m_Entity.m_AniCtrl.SendEvent(Continuous);
    }

    /// <summary>
    /// The clip is set when the queue gets here, not when the sequence is built, so it must stand
    /// before the Play it is meant for.
    /// </summary>
    ActionDelegate UseClip(string state, string clip) =>
        GetActionDelegate(() => m_Entity.m_AniCtrl.SetString(state, clip));

    ActionDelegate Reverse(bool reversed) =>
        GetActionDelegate(() => m_Entity.mAniCtrlBase.SetAnimationRevert(Continuous, reversed));
}
