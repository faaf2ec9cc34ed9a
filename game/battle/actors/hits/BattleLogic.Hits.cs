/*
 * Builds a HitStruct for each way of hurting or healing an actor and hands it to the private Send,
 * which marks positive amounts as healing and passes the hit to EntityLifeCtrl if the target
 * exists. Amounts are signed: below zero is damage, above zero is healing. Buffs skip that path
 * and go to the target's own Buffs. The rest tells which team an actor is on and how distance
 * changes damage, by two static curves that hold until they are set again.
 */
namespace Kilnheart;

// The messages that change an actor's HP or give it a buff, and who may send them to whom.
public static partial class BattleLogic
{
    public const int BodyHitSound = 4100001;
    const int HeroTeam = 1;
    const int FoeTeam = 2;

    /// <summary>Up to this distance the melee curve counts, beyond it the ranged one.</summary>
    const float MeleeReach = 5;
    const float LargestDistanceFactor = 2;

    /// <summary>
    /// Until they are set, both curves are all zeros, and FactorAt answers 1 for a Far of 0, so
    /// distance changes nothing.
    /// </summary>
    static (int Far, int Near, float Bonus) rangedCurve;
    static (int Far, int Near, float Bonus) meleeCurve;

    extension(GameLogic)
    {
        // Without a soundid the target's own hit sound is used. An explicit 0 is kept, since only
        // null is replaced.
        public static void SendHit_Bullet(
            EntityBase? target,
            EntityBase? source,
            long beforehit,
            HitType hittype,
            BulletBase bullet,
            int? soundid = null
        ) =>
            Send(
                target,
                new()
                {
                    source = source,
                    before_hit = beforehit,
                    type = hittype,
                    bullet = bullet,
                    soundid = soundid ?? HitSoundOf(target),
                }
            );

        public static void SendHit_Trap(EntityBase? target, long beforehit, int? soundid = null) =>
            SendFromNobody(target, beforehit, HitSourceType.eTrap, soundid);

        public static void SendHit_Skill(EntityBase? target, long beforehit, int? soundid = null) =>
            SendFromNobody(target, beforehit, HitSourceType.eSkill, soundid);

        public static void SendHit_Body(
            EntityBase? target,
            EntityBase source,
            long beforehit,
            int soundid = BodyHitSound
        )
        {
            // A positive amount would become healing in Send, so only negative ones go out.
            if (beforehit < 0)
                Send(
                    target,
                    new()
                    {
                        source = source,
                        before_hit = beforehit,
                        sourcetype = HitSourceType.eBody,
                        soundid = soundid,
                    }
                );
        }

        public static void SendHit_Buff(
            EntityBase? target,
            EntityBase? source,
            long beforehit,
            EElementType element,
            int buffid
        ) =>
            Send(
                target,
                new()
                {
                    source = source,
                    before_hit = beforehit,
                    sourcetype = HitSourceType.eBuff,
                    element = element,
                    buffid = buffid,
                }
            );

        // Takes over the amount and the source type of the hit, but not its bullet, sound, element
        // or buff. The Rebound type lasts only for amounts of 0 or less, as Send turns positive
        // ones into Add.
        public static void SendHit_Rebound(EntityBase? target, EntityBase source, in HitStruct hs) =>
            Send(
                target,
                new()
                {
                    source = source,
                    before_hit = hs.before_hit,
                    sourcetype = hs.sourcetype,
                    type = HitType.Rebound,
                }
            );

        // Send sets Add by itself only above 0. Naming the type here keeps a value of 0 an Add
        // too.
        public static void Send_Recover(EntityBase? target, long value) =>
            Send(
                target,
                new()
                {
                    before_hit = value,
                    sourcetype = HitSourceType.eRecover,
                    type = HitType.Add,
                }
            );

        // The args are a span, which cannot be kept in a field of a class, so a buff that needs
        // the values later has to copy them.
        public static void SendBuff(EntityBase? target, EntityBase? source, int buffid, params ReadOnlySpan<float> args)
        {
            if (target.Exists())
                target.Buffs?.AddBuff(source, buffid, args);
        }

        /// <summary>1 for the hero with its pets and part-bodies, 2 for all others, 0 for nobody.</summary>
        public static int GetTeam(EntityBase? entity) =>
            entity switch
            {
                null => 0,
                { Type: EntityType.Hero } => HeroTeam,
                EntityCallBase { Type: EntityType.Baby or EntityType.PartBody, m_Parent.Type: EntityType.Hero } =>
                    HeroTeam,
                _ => FoeTeam,
            };

        // Two nulls count as the same team, because both give 0.
        public static bool IsSameTeam(EntityBase? me, EntityBase? other) =>
            GameLogic.GetTeam(me) == GameLogic.GetTeam(other);

        public static bool IsHeroTeam(EntityBase? entity) => GameLogic.GetTeam(entity) == HeroTeam;

        public static EntityBase? FindTarget(EntityBase self) => GameLogic.Entities.GetNearTarget(self);

        /// <summary>Damage grows by the bonus from the nearer distance to the farther. A farther one of 0 ends that.</summary>
        public static void SetDamageFixed(int far, int near, float bonus) => rangedCurve = (far, near, bonus);

        /// <summary>Damage grows by the bonus from the farther distance to the nearer.</summary>
        public static void SetMeleeDamageFixed(int far, int near, float bonus) => meleeCurve = (far, near, bonus);

        /// <summary>The factor on damage that two skills make of the distance between two actors.</summary>
        public static float GetDamageFixed(EntityBase? from, EntityBase to)
        {
            if (from == null)
                return 1;
            float distance = Vector3.Distance(from.position, to.position);
            return distance <= MeleeReach
                ? GameLogic.GetMeleeDamageFixed(from, to)
                : FactorAt(distance, rangedCurve, grows: true);
        }

        // Does not check the melee reach, so a direct caller gets the melee curve at any distance.
        // Neither actor may be null.
        public static float GetMeleeDamageFixed(EntityBase from, EntityBase to) =>
            FactorAt(Vector3.Distance(from.position, to.position), meleeCurve, grows: false);

        /// <summary>Shows a change of HP as a number that rises from an actor.</summary>
        public static void CreateHPChanger(EntityBase? from, EntityBase to, HitStruct hs)
        {
            if (hs.type != HitType.HPMaxChange)
                hs.real_hit = to.AtHerosDistance(hs.real_hit);
            GameLogic.EffectGet("Game/UI/HPChanger")?.Get<HPChanger>()!.Init(to, hs);
            // ShowHPMaxChange passes null as the source, which fails this pattern and shakes
            // nothing.
            if (hs.type == HitType.Crit && hs.IsBlow && from is { IsSelf: true })
                GameNode.CameraShake(CameraShakeType.Crit);
        }

        public static void ShowHPMaxChange(long change)
        {
            if (GameLogic.Self is { } hero)
                GameLogic.CreateHPChanger(null, hero, new() { real_hit = change, type = HitType.HPMaxChange });
        }
    }

    /// <summary>
    /// With Far 10, Near 5 and Bonus 0.5, a distance of 7.5 gives a share of 0.5 and a growing
    /// factor of 1.25. With Far 5, Near 1 and the same bonus, a distance of 2 gives a share of 0.25
    /// and a shrinking curve's factor of 1.375.
    /// </summary>
    static float FactorAt(float distance, (int Far, int Near, float Bonus) curve, bool grows)
    {
        var (far, near, bonus) = curve;
        // Equal distances would divide by zero below.
        if (far == 0 || far == near)
            return 1;
        // Max holds the share at 0 up to Near. Nothing holds it at 1 beyond Far, so a growing
        // curve rises on until the cap of 2.
        float share = (Math.Max(distance, near) - near) / (far - near);
        return Math.Min(1 + bonus * (grows ? share : 1 - share), LargestDistanceFactor);
    }

    static void SendFromNobody(EntityBase? target, long beforehit, HitSourceType kind, int? soundid) =>
        Send(
            target,
            new()
            {
                before_hit = beforehit,
                sourcetype = kind,
                soundid = soundid ?? HitSoundOf(target),
            }
        );

    /// <summary>
    /// Senders look up the sound before Send has checked the target, so null has to work here.
    /// </summary>
    static int HitSoundOf(EntityBase? target) => target?.m_Data.HittedEffectID ?? 0;

    static void Send(EntityBase? target, HitStruct hit)
    {
        // This overrides the sender's type: 50 sent as Crit arrives as Add, while -50 stays Crit.
        if (hit.before_hit > 0)
            hit.type = HitType.Add;
        if (target.Exists())
            EntityLifeCtrl.OnEntityHittedOnce(target, hit);
    }
}
