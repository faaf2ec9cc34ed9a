using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Every monster and boss against the hero of its own chapter: what it fires off its body, and what can take a fifth of
/// the health, is announced by a pose or by a mark on the ground, also when it has fallen. None of it leaves the room,
/// although the hero stands in a corner. And no aim line or glow announces a shot that doesn't come, also after a stun.
/// </summary>
public sealed class WarningsSweep : Sweep
{
    const float WatchSeconds = 20;
    const float WatchFallenSeconds = 3;
    const int Stuns = 4;
    const float WatchStunnedSeconds = 4;
    const float LeastWarningSeconds = .4f;
    const float ShareOfHealth = .2f;

    /// <summary>Shots that follow one another sooner belong to the same attack.</summary>
    const float VolleySeconds = .45f;

    /// <summary>A warning is remembered for so long.</summary>
    const float MemorySeconds = 1;

    /// <summary>Shots that appear farther from the body, or so close to an older shot, come out of that.</summary>
    const float BodyReach = 2.5f;
    const float ShedReach = 1.5f;
    const float LeapHeight = .1f;
    const float ThicknessOfWalls = 1.5f;

    /// <summary>The slash and the mark of whoever strikes beside a wall may cover it.</summary>
    const float LongestCover = 2;

    /// <summary>Its shots answer hits, which the player brings about.</summary>
    const int Avenger = 3086;

    /// <summary>No aim line and no glow shows for longer before its shot.</summary>
    const float LongestWarningSeconds = 2;

    static readonly string[] groundMarks = ["RedLine", "BulletPrev", "ground/stir", "mark"];

    static readonly string[] calmClips =
    [
        "",
        AnimationCtrlBase.Idle,
        AnimationCtrlBase.Run,
        AnimationCtrlBase.Hitted,
        AnimationCtrlBase.Dizzy,
        AnimationCtrlBase.AttackEnd,
        AnimationCtrlBase.Dead,
    ];

    public override IEnumerable<string> Rows =>
        Derive
            .Creatures.Read()
            .Where(creature => creature.Monster && creature.Id != Avenger)
            .Select(creature => $"{creature.Id}");

    protected override string Try(string row)
    {
        int id = int.Parse(row);
        int chapter = Math.Max(1, Derive.Creatures.Read().First(creature => creature.Id == id).Home);
        using var arena = new Arena(
            new()
            {
                Seed = id,
                Chapter = chapter,
                Player = SamplePlayer.Mid,
            }
        );
        arena.Hero.SetPosition(HidingPlaces.Corner(arena.Hero));
        return new Trial(arena, arena.Spawn(id)).Run();
    }

    static bool IsInRoom(Vector3 place, float tolerance)
    {
        var corner = GameLogic.Map.GetWorldPosition(0, 0);
        tolerance += ThicknessOfWalls;
        return MathF.Abs(place.X) < -corner.X + tolerance && MathF.Abs(place.Z) < corner.Z + tolerance;
    }

    sealed class Trial(Arena arena, EntityBase actor)
    {
        readonly ClipPlayer clips = actor.m_Body.AnimatorBodyObj.Get<ClipPlayer>()!;
        readonly HashSet<(BulletBase Bullet, int Flight)> seen = [];
        readonly Queue<double> warnedAt = [];
        readonly List<Vector3> olderShots = [];
        double lastShotAt = double.NegativeInfinity;
        float unansweredSeconds;
        long lastDamage;
        Vector3 lastPlace = actor.position;

        static IReadOnlyList<BulletBase> Bullets => GameLogic.Release.Bullet.InUse;

        public string Run()
        {
            arena.PlayUntil(Watch, WatchSeconds);
            for (int i = 0; i < Stuns && !actor.LogicEnded; i++)
            {
                actor.m_EntityData.UpdateDizzy(1);
                arena.PlayUntil(Watch, .5f);
                actor.m_EntityData.UpdateDizzy(-1);
                arena.PlayUntil(Watch, WatchStunnedSeconds + i * .3f);
            }
            arena.Kill(actor);
            arena.PlayUntil(Watch, WatchFallenSeconds);
            return $"{seen.Count} shots";
        }

        bool Watch()
        {
            double now = Clock.Time;
            while (warnedAt.TryPeek(out double oldest) && oldest < now - MemorySeconds)
                warnedAt.Dequeue();
            foreach (var bullet in Bullets)
                if (bullet.m_Entity == actor && seen.Add((bullet, bullet.FlightNumber)))
                    CheckShot(bullet, now);
            foreach (var bullet in Bullets)
                CheckWalls(bullet);
            olderShots.Clear();
            foreach (var bullet in Bullets)
                if (bullet.Age > LeastWarningSeconds / 2)
                    olderShots.Add(bullet.Node.Position);
            CheckWarningIsTrue(now);
            if (!calmClips.Contains(clips.Current) || actor.position.Y > LeapHeight || IsGroundMarked())
                warnedAt.Enqueue(now);
            return actor.LogicEnded;
        }

        bool IsFromBody(BulletBase bullet) =>
            bullet.mark == null
            && Ballistics.GroundDistance(bullet.Node.Position, actor.position) < BodyReach
            && !olderShots.Any(place => Ballistics.GroundDistance(bullet.Node.Position, place) < ShedReach);

        void CheckWarningIsTrue(double now)
        {
            bool mayFire = actor.IsAlive() && !actor.m_EntityData.IsDizzy();
            float speed = Ballistics.GroundDistance(actor.position, lastPlace) / Clock.Delta;
            lastPlace = actor.position;
            bool dashes = speed > 1.5f * actor.m_EntityData.GetSpeed();
            // A shot from right beside the hero hits before anybody sees it.
            bool hits = arena.DamageToHero > lastDamage;
            lastDamage = arena.DamageToHero;
            if (!mayFire || dashes || hits || now - lastShotAt < VolleySeconds)
                unansweredSeconds = 0;
            else if (unansweredSeconds > 0 || ShowsShotSign())
                unansweredSeconds += Clock.Delta;
            Expect(
                unansweredSeconds < LongestWarningSeconds,
                $"shows an aim line or a glow, and neither fires nor dashes within {LongestWarningSeconds} s"
            );
        }

        void CheckShot(BulletBase bullet, double now)
        {
            bool startsAttack = now - lastShotAt > VolleySeconds && IsFromBody(bullet);
            lastShotAt = now;
            float share = bullet.mBulletTransmit.Damage / arena.Hero.m_EntityData.MaxHP;
            float warning = warnedAt.Count * Clock.Delta;
            if (bullet is BulletWaitBase harmlessAtFirst)
                warning += harmlessAtFirst.waitTime;
            Expect(
                !startsAttack || share < ShareOfHealth || warning >= LeastWarningSeconds,
                $"bullet {bullet.BulletID} takes {share:P0} of the health after a warning of {warning:0.00} s"
            );
        }

        static void CheckWalls(BulletBase bullet)
        {
            // The models, since some run ahead of their bullets.
            foreach (var place in bullet.Node.Children.Select(static model => model.Position))
                Expect(
                    IsInRoom(place, 0) || !bullet.bBoxEnable,
                    $"bullet {bullet.BulletID} gets beyond the walls, to {place:0.0}"
                );
            foreach (var line in bullet.Node.GetAllBelow<SpriteView>().Where(static line => line.Pose == Pose.Flat))
            {
                var length = line.Node.Forward * line.RealSize.Y * line.Node.WorldScale.Z;
                var start = line.Node.Position - length * line.Pivot.Y;
                Expect(
                    IsInRoom(start, LongestCover) && IsInRoom(start + length, LongestCover),
                    $"what bullet {bullet.BulletID} shows on the ground goes beyond the walls, from {start:0.0} by {length:0.0}"
                );
            }
        }

        bool ShowsShotSign() =>
            GameNode.m_PoolParent.Children.Any(node =>
                node.Active
                && node.Get<BulletRedLineCtrl>() != null
                && Ballistics.GroundDistance(node.Position, actor.position) < BodyReach
            )
            || actor
                .m_Body.LeftWeapon.Children.Concat(actor.m_Body.GetBullet(0).Children)
                .Any(static node => node.Active && node.Name.EndsWith("Effect"));

        /// <summary>By an aim line, or by the spot where something will strike or come up.</summary>
        bool IsGroundMarked() =>
            GameNode
                .m_PoolParent.Children.Concat(GameNode.m_PoolMapParent.Children)
                .Concat(actor.Node.Children)
                .Any(static node => node.Active && groundMarks.Any(node.Name.Contains));
    }
}
