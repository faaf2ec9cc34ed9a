/*
 * Runs each monster id through one arena seeded by that id, once plain and, below id 5000, once
 * more as an elite. A Trial spawns the creature, watches it, lets it hurt the hero, stuns it,
 * kills it and then looks for what is left. Watch and KillAll pass every frame they play to Note,
 * which gathers what the later checks read. Need throws on the first broken rule, which ends the
 * row, so the elite starts only after the plain trial has passed.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Every monster and boss, plain and elite: it acts, can hurt the hero, stands in order when it is stunned, goes on
/// afterwards, and leaves nothing behind when it is killed in the middle of what it does.
/// </summary>
public sealed class CreaturesSweep : Sweep
{
    const float WatchSeconds = 8;
    const float PatienceSeconds = 40;
    const float SettleSeconds = 15;
    const int Stuns = 4;
    const int MostGenerations = 6;
    const float LeapHeight = .3f;

    /// <summary>In seconds: who comes up out of the ground is seen for so long before it can be hit.</summary>
    const float LongestRise = .7f;

    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(creature => creature.Monster).Select(creature => $"{creature.Id}");

    protected override string Try(string row)
    {
        int id = int.Parse(row);
        using var arena = new Arena(new ArenaSetup { Seed = id });
        string plain = new Trial(arena, id, elite: false).Run();
        return id >= 5000 ? plain : $"{plain}; elite {new Trial(arena, id, elite: true).Run()}";
    }

    sealed class Trial(Arena arena, int id, bool elite)
    {
        /// <summary>
        /// A bullet object can fly again, so its flight number goes with it: seen for 30 frames of
        /// one flight it counts once, and in its next flight once more.
        /// </summary>
        readonly HashSet<(BulletBase Bullet, int Flight)> shots = [];
        EntityBase actor = null!;
        float walked;
        float secondsOutOfReach;
        int mostMonsters;

        static IReadOnlyList<BulletBase> Bullets => GameLogic.Release.Bullet.InUse;
        /// <summary>
        /// The creature itself is one of the monsters, so only a second one shows that it has
        /// summoned.
        /// </summary>
        bool HasActed => walked > 1 || shots.Count > 0 || mostMonsters > 1;
        bool IsPassive => CreatureCheck.Scriptless.Contains(id) || CreatureCheck.Idlers.Contains(id);
        bool IsArmed => actor.m_Data.WeaponID != 0;

        public string Run()
        {
            arena.Hero.SetPosition(Arena.HeroPlace);
            var effectsBefore = LiveEffects();
            // The arena adds up damage over both trials, so each trial counts from here.
            long damageBefore = arena.DamageToHero;
            actor = arena.Spawn(id, elite: elite);
            // Runs the full time even for one that acts at once, so that the rules in Note are
            // tried; the next line waits longer only for one that has done nothing yet.
            Watch(WatchSeconds, () => false);
            Watch(PatienceSeconds, () => HasActed || IsPassive);
            Need(HasActed || IsPassive, "does nothing");
            string seen = $"walks {walked:0}, shoots {shots.Count}, hurts {arena.DamageToHero - damageBefore}";
            if (actor.m_Data.BodyAttack > 0)
                StandInItsWay(() => arena.DamageToHero > damageBefore);
            if (!actor.LogicEnded)
                Stun();
            KillAll();
            // Asked only after the deaths, so that a shot fired in dying counts too.
            Need(!IsArmed || shots.Count > 0, $"never fires its weapon {actor.m_Data.WeaponID}");
            arena.Hero.SetPosition(Arena.HeroPlace);
            arena.PlayUntil(() => Bullets.Count == 0 && !LiveEffects().Except(effectsBefore).Any(), SettleSeconds);
            Need(Bullets.Count == 0, $"leaves bullet {Bullets.FirstOrDefault()?.BulletID} behind");
            Need(arena.Monsters.Count == 0, "summons after its death");
            var left = LiveEffects().Except(effectsBefore).Select(node => node.Name).Distinct().ToList();
            Need(left.Count == 0, $"leaves {string.Join(", ", left)} behind");
            return seen;
        }

        void Need(bool holds, string otherwise) => Expect(holds, $"{(elite ? "the elite" : "it")} {otherwise}");

        void Watch(float seconds, Func<bool> enough)
        {
            var last = actor.position;
            arena.PlayUntil(
                () =>
                {
                    walked += Ballistics.GroundDistance(last, actor.position);
                    last = actor.position;
                    Note();
                    return enough() || actor.LogicEnded;
                },
                seconds
            );
        }

        void Note()
        {
            // Bullets and monsters are counted even after the creature has ended, since KillAll
            // goes on noting its pieces; the rules further down need it alive.
            foreach (var bullet in Bullets)
                shots.Add((bullet, bullet.FlightNumber));
            mostMonsters = Math.Max(mostMonsters, arena.Monsters.Count);
            if (actor.LogicEnded)
                return;
            var (x, z) = (actor.position.X, actor.position.Z);
            // The room lies around the origin: a width of 11 lets x go up to 6.5 either way.
            bool inRoom = Math.Abs(x) < GameLogic.Map.width / 2f + 1 && Math.Abs(z) < GameLogic.Map.height * .62f + 1;
            Need(inRoom, $"leaves the room, at {actor.position}");
            bool isSeen = actor.GetMeshShow() && !actor.IsBurrowed;
            Need(isSeen || !actor.GetColliderEnable(), "can be hit where nobody sees it");
            bool isOutOfReach = isSeen && !actor.GetColliderEnable() && actor.position.Y < LeapHeight;
            // One frame within reach, unseen or above LeapHeight starts the count anew, so .5 s
            // twice with such a frame between passes, and .7 s on end fails.
            secondsOutOfReach = isOutOfReach ? secondsOutOfReach + Clock.Delta : 0;
            Need(secondsOutOfReach < LongestRise, "stands there for all to see, and nothing hits it");
        }

        /// <summary>A hero whom nothing has hit yet walks into the creature's bullets, or else into the creature.</summary>
        void StandInItsWay(Func<bool> hurt)
        {
            Watch(
                PatienceSeconds,
                () =>
                {
                    var danger = Bullets.Count > 0 ? Bullets[0].Node.Position : actor.position - Vector3.UnitZ * .5f;
                    if (!hurt())
                        arena.Hero.SetPosition(danger.AtHeight(0));
                    return hurt();
                }
            );
            Need(hurt(), "can't hurt the hero");
            arena.Hero.SetPosition(Arena.HeroPlace);
            // An armed creature that hasn't fired gets up to 10 s more here; Run judges it after
            // the deaths.
            Watch(PatienceSeconds / 4, () => !IsArmed || shots.Count > 0);
        }

        void Stun()
        {
            bool firm = id >= 5000;
            for (int i = 0; i < Stuns && !actor.LogicEnded; i++)
            {
                actor.m_EntityData.UpdateDizzy(1);
                Watch(.1f, () => false);
                Need(Math.Abs(actor.position.Y) < .01f, $"is stunned at height {actor.position.Y}");
                Need(actor.GetColliderEnable() && actor.GetMeshShow(), "is out of reach while it is stunned");
                Need(!actor.m_MoveCtrl.GetMoving(), "keeps moving while it is stunned");
                Need(firm || !actor.GetSuperArmor(), "keeps its armour while it is stunned");
                // Takes back the 1 added above. The pause then varies, so the next stun comes at
                // another point of what it does.
                actor.m_EntityData.UpdateDizzy(-1);
                Watch(Chance.Number(.4f, 1.6f), () => false);
            }
            float walkedBefore = walked;
            int shotsBefore = shots.Count;
            // The highest count starts anew, as an old peak would hide later summons: after 5 at
            // once and 2 now, a third must count.
            int monstersBefore = mostMonsters = arena.Monsters.Count;
            // One that has reached a standing hero has nowhere to go.
            arena.Hero.SetPosition(new Vector3(actor.position.X > 0 ? -4 : 4, 0, actor.position.Z > 0 ? -5 : 5));
            Watch(PatienceSeconds, GoesOn);
            Need(GoesOn() || actor.LogicEnded, "does nothing after a stun");

            bool GoesOn() =>
                IsPassive || walked > walkedBefore + 1 || shots.Count > shotsBefore || mostMonsters > monstersBefore;
        }

        /// <summary>Also its pieces and summons.</summary>
        void KillAll()
        {
            var hit = new HittedData { type = EHittedType.eNormal };
            if (!actor.LogicEnded)
                actor.SetHitted(hit);
            // Each pass kills who is alive and waits .6 s for who comes out of them: one that
            // falls into two, which fall again, takes three passes.
            for (int i = 0; i < MostGenerations && arena.Monsters.Count > 0; i++)
            {
                foreach (var monster in arena.Monsters.ToArray())
                    arena.Kill(monster);
                Note();
                // Watch won't do here, as it stops once the creature itself has ended.
                arena.PlayUntil(
                    () =>
                    {
                        Note();
                        return false;
                    },
                    .6f
                );
            }
            Need(arena.Monsters.Count == 0, "can't be killed");
        }

        /// <summary>
        /// Each call makes a new list, so the one taken before the spawn stays as it was to compare
        /// with.
        /// </summary>
        static List<Node> LiveEffects() =>
            [
                .. GameNode
                    .m_PoolParent.Children.Concat(GameNode.m_PoolMapParent.Children)
                    .Concat(GameNode.m_Monster.Children)
                    .Where(node => node.Active && !node.Name.StartsWith("Game/Food")),
            ];
    }
}
