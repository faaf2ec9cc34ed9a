using Engine.Objects;
using Kilnheart;
using Qel.Util;

namespace Workshop;

/// <summary>What a fight shows of the figures that descriptions promise: how much, for how long, how often.</summary>
public sealed class FightRecord
{
    /// <summary>A value that is away from its first level, or something that is there for a while, such as a bullet.</summary>
    /// <param name="Percent">Of the first level, or points where the value is a share itself.</param>
    public sealed record Span(string What, double Percent, double Start)
    {
        public double? End { get; set; }
    }

    /// <param name="Percent">Of the hero's attack at that moment.</param>
    /// <param name="OfShot">In percent of what a shot of his deals at that moment, with all that his weapon makes of it.</param>
    /// <param name="OfStart">In percent of the attack that he brought into the run.</param>
    /// <param name="Gain">How much more it is than the hero's own shot was at first, in percent.</param>
    public readonly record struct Hit(
        EntityBase Victim,
        double Time,
        double Percent,
        double OfShot,
        double OfStart,
        double Gain
    );

    const long Probe = 1_000_000;

    static readonly (string What, bool IsShare, Func<EntityBase, double> Read)[] values =
    [
        (
            "attack",
            true,
            one => (double)one.m_EntityData.GetAttackBase() / one.m_EntityData.attribute.AttackValue.ValueCount
        ),
        ("speed", false, one => one.m_EntityData.GetSpeed()),
        ("damage taken", false, DamageTaken),
        ("dodge", true, one => one.m_EntityData.attribute.MissRate.Value),
        ("aim", true, one => one.m_EntityData.attribute.HitRate.Value),
        ("attack speed", true, one => one.m_EntityData.attribute.AttackSpeed.Value),
        ("luck", true, one => one.m_EntityData.attribute.CritRate.Value),
        ("lucky damage", true, one => one.m_EntityData.attribute.CritValue.Value),
        ("health", true, one => (double)one.m_EntityData.MaxHP / one.m_EntityData.attribute.GetHPBase()),
        ("learning", true, one => one.m_EntityData.attribute.ExpGet.Value),
        ("hearts", true, one => one.m_EntityData.attribute.HPAddPercent.Value),
        ("blades on the way back", true, one => one.m_EntityData.attribute.WeaponRoundBackAttackPercent.Value),
        ("stunned", true, one => one.m_EntityData.IsDizzy() ? 1 : 0),
        ("silent", true, one => one.m_EntityData.SlienceAttack ? 1 : 0),
        ("safe", true, one => one.GetHittedData(false, 0).GetCanHitted() ? 0 : 1),
        ("their shots", true, one => one.IsSelf ? SpeedOfTheirShots() : 1),
        ("shots", true, one => one.m_EntityData.attribute.Bullet_Continue.Value),
        ("shield", true, one => one.m_EntityData.Shield_CurrentHitValue / 100.0),
    ];

    readonly SkillTrial trial;
    readonly Dictionary<(EntityBase Actor, string What), (double First, Span? Running)> followed = [];
    readonly Dictionary<object, Span> present = [];
    double start;
    long firstShot;

    public FightRecord(SkillTrial trial)
    {
        this.trial = trial;
        trial.Hero.Event_OnAttack += () => Attacks++;
        trial.Hero.OnChangeHPAction += (_, most, _, change) =>
        {
            if (change > 0)
                Heals.Add(
                    (Updater.AliveTime, 100.0 * change / most, 100.0 * change / trial.Data.attribute.GetHPBase())
                );
        };
    }

    public List<Span> Spans { get; } = [];
    public List<Hit> Hits { get; } = [];

    /// <summary>In percent of the whole health, and of what the hero brought into the run.</summary>
    public List<(double Time, double Percent, double OfStart)> Heals { get; } = [];
    public int Kills { get; set; }
    public int Attacks { get; private set; }

    /// <summary>Every length of time for which something lasted, or a victim was hit alike.</summary>
    public IEnumerable<double> Durations =>
        [
            .. Spans.Where(span => span.End != null).Select(span => span.End!.Value - span.Start),
            .. AlikeHits.SelectMany(Series),
        ];

    /// <summary>Every length of time between two of a kind, and from the beginning to the first one.</summary>
    public IEnumerable<double> Intervals =>
        [
            .. Spans
                .GroupBy(span => (span.What, Math.Round(span.Percent)))
                .SelectMany(kind => Gaps([start, .. kind.Select(span => span.Start)])),
            .. Spans
                .GroupBy(span => span.What)
                .SelectMany(kind => kind.Zip(kind.Skip(1)))
                .Select(pair => pair.Second.Start - (pair.First.End ?? pair.Second.Start)),
            .. AlikeHits.SelectMany(Gaps),
            .. Gaps(Heals.Select(heal => heal.Time)),
        ];

    /// <summary>In percent: how many of each kind came for a kill or for an attack of the hero.</summary>
    public IEnumerable<double> Chances =>
        from count in Spans
            .GroupBy(span => span.What, (_, kind) => kind.Count())
            .Concat(Hits.GroupBy(hit => Math.Round(hit.Percent), (_, size) => size.Count()))
        from causes in new[] { Kills, Attacks }
        where causes > 0
        select 100.0 * count / causes;

    /// <summary>How many of each kind came within a second, and how many sizes the hits of a shot had after the first.</summary>
    public IEnumerable<double> Counts =>
        [
            .. Spans
                .GroupBy(span => span.What)
                .Select(kind => (double)kind.Count(span => span.Start - kind.First().Start < 1)),
            Hits.Select(hit => Math.Round(hit.Percent)).Distinct().Count() - 1,
        ];

    IEnumerable<IEnumerable<double>> AlikeHits =>
        Hits.GroupBy(hit => (hit.Victim, Math.Round(hit.Percent)), hit => hit.Time).Where(hits => hits.Skip(1).Any());

    /// <summary>Takes the levels that the actors have now for their first ones.</summary>
    public void Begin()
    {
        start = Updater.AliveTime;
        firstShot = trial.Data.GetAttack(trial.Hero.m_Weapon?.m_Data.Attack ?? 0);
        Note();
    }

    public void Note()
    {
        foreach (var actor in trial.Actors)
        foreach (var value in values)
            Follow(actor, value);
        NotePresent();
    }

    /// <summary>The hero has fired a power of his own.</summary>
    public void NoteUse() => Spans.Add(new("use", 0, Updater.AliveTime));

    public void NoteHit(EntityBase victim, long damage) =>
        Hits.Add(
            new(
                victim,
                Updater.AliveTime,
                100.0 * damage / trial.Data.GetAttackBase(),
                100.0 * damage / trial.Data.GetAttack(0),
                100.0 * damage / trial.Data.attribute.AttackValue.ValueCount,
                100.0 * damage / firstShot - 100
            )
        );

    /// <summary>How long each row of hits lasted that followed each other without a pause. The first comes after a gap, too.</summary>
    static IEnumerable<double> Series(IEnumerable<double> times)
    {
        const double PauseSeconds = 1.2;
        double length = 0;
        double gapBefore = 0;
        foreach (double gap in Gaps(times).Append(double.MaxValue))
        {
            if (gap < PauseSeconds)
            {
                length += gap;
                gapBefore = gap;
                continue;
            }
            yield return length + gapBefore;
            length = 0;
        }
    }

    static IEnumerable<double> Gaps(IEnumerable<double> times) =>
        times.Zip(times.Skip(1)).Select(pair => pair.Second - pair.First).Where(gap => gap > 0);

    /// <summary>By a shot from ahead.</summary>
    static double DamageTaken(EntityBase actor)
    {
        var taken = actor.GetHittedData(false, actor.eulerAngles.Y + 180);
        var hit = new HitStruct { before_hit = -Probe, sourcetype = HitSourceType.eBullet };
        return -actor.m_EntityData.GetHurt(hit).real_hit * (taken.GetCanHitted() ? taken.hitratio : 1);
    }

    static double SpeedOfTheirShots() =>
        GameLogic
            .Release.Bullet.InUse.Where(bullet => !GameLogic.IsHeroTeam(bullet.m_Entity) && bullet.Speed > 0)
            .Select(bullet => bullet.FrameDistance / bullet.Speed / Updater.delta)
            .DefaultIfEmpty(1)
            .Min();

    void Follow(EntityBase actor, (string What, bool IsShare, Func<EntityBase, double> Read) value)
    {
        double now = value.Read(actor);
        if (!followed.TryGetValue((actor, value.What), out var known))
            known.First = now;
        double percent = 100 * (value.IsShare ? now - known.First : now / known.First - 1);
        if (Math.Abs(percent - (known.Running?.Percent ?? 0)) > .5)
        {
            known.Running?.End = Updater.AliveTime;
            known.Running = Math.Abs(percent) > .5 ? new(value.What, percent, Updater.AliveTime) : null;
            if (known.Running != null)
                Spans.Add(known.Running);
        }
        followed[(actor, value.What)] = known;
    }

    void NotePresent()
    {
        var things = Things().ToDictionary(thing => thing.Key, thing => thing.What);
        foreach (object gone in present.Keys.Where(key => !things.ContainsKey(key)).ToList())
        {
            present[gone].End = Updater.AliveTime;
            present.Remove(gone);
        }
        foreach (var (key, what) in things)
            if (present.TryAdd(key, new(what, 0, Updater.AliveTime)))
                Spans.Add(present[key]);
    }

    static IEnumerable<(object Key, string What)> Things()
    {
        var run = GameLogic.Release;
        return
        [
            .. run
                .Bullet.InUse.Concat(run.PlayerBullet.InUse)
                .Select(bullet => ((object)(bullet, bullet.FlightNumber), $"bullet {bullet.BulletID}")),
            .. GameLogic.Entities.GetAllPartBodies().Select(ally => ((object)ally, "ally")),
            .. World.GetAll<SkillCreateBase>().Select(thing => ((object)thing, thing.GetType().Name)),
            .. World.GetAll<SkillAloneAttrGoodBase>().Select(thing => ((object)thing, thing.GetType().Name)),
            .. World.GetAll<FoodBase>().Select(food => ((object)food, $"food {food.FoodID}")),
        ];
    }
}
