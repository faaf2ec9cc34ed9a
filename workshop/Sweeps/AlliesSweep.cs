/*
 * Puts each ally into two fresh arenas, one with a victim that stands and one with a victim that
 * circles, and compares for how long it attacks. Bring gets the ally through a skill and, if need
 * be, through kills; Watch then plays the fight and measures it. The standing fight also checks
 * damage, shots and, for pets, the way through the door, and its attack time is the measure for
 * the circling one.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Util;
using TableTool;

namespace Workshop;

/// <summary>
/// Every pet and helper, got as a player gets it: it attacks a monster, also one that runs circles around it, never hurts
/// the hero, keeps to the room, and its shots end. A pet also comes along through the door.
/// </summary>
public sealed class AlliesSweep : Sweep
{
    const int TreasureFighter = 1808;
    const int Victim = 3001;
    const int MostKills = 60;
    const float FightSeconds = 9;
    const float FollowDistance = 8;
    const float CirclingDistance = 2.5f;
    const float CirclingDegreesPerSecond = 110;

    /// <summary>Of the time for which it attacks a monster that stands.</summary>
    const float FairShare = .5f;

    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(creature => creature.Stuff is "ally" or "pet").Select(ally => $"{ally.Id}");

    /// <summary>
    /// The standing fight must come first, as it sets the bar: 6 seconds of attack there ask for at
    /// least 3 against the circling victim.
    /// </summary>
    protected override string Try(string row)
    {
        int id = int.Parse(row);
        string seen = FightWhoStands(id, out float standing);
        float circling = FightWhoCircles(id);
        Expect(
            circling >= standing * FairShare,
            $"it attacks who stands for {standing:0.0} s, and who circles for {circling:0.0} s"
        );
        return seen;
    }

    static string FightWhoStands(int id, out float attackSeconds)
    {
        using var arena = new Arena(new ArenaSetup { Seed = id });
        var dummy = arena.SpawnDummy(z: 1);
        bool isPet = Derive.Creatures.Read().First(ally => ally.Id == id).Stuff == "pet";
        // The hero goes to the corner before the pet is brought, so that its arrival is tried
        // right beside the walls.
        if (isPet)
            arena.Hero.SetPosition(HidingPlaces.Corner(arena.Hero));
        var ally = Bring(arena, id);
        Expect(!isPet || GameLogic.Map.IsInRoom(ally.position), $"it comes beyond the wall, at {ally.position}");
        attackSeconds = Watch(arena, ally, static () => { });
        // Read before the dummy is killed below, or the kill would count as the ally's damage.
        long damage = dummy.m_EntityData.MaxHP - dummy.m_EntityData.CurrentHP;
        Expect(damage > 0, "it never hurts");
        Expect(arena.DamageToHero == 0, "it hurts the hero");

        dummy.bCall = true; // it drops nothing, so no level-up interrupts
        arena.Kill(dummy);
        // The dummy is dead by now, so the ally has no reason to keep shooting and the bullets in
        // flight can run out.
        Expect(arena.PlayUntil(() => Shooter.Bullets.Count == 0, seconds: 10), "its shots never end");
        if (isPet)
        {
            GameLogic.Room!.GoToSelectDoor(1, ArenaSetup.BareRoom);
            arena.Play(3);
            Expect(
                Vector3.Distance(ally.position, arena.Hero.position) < FollowDistance,
                "it stays behind at the door"
            );
        }
        return $"{damage} damage in {FightSeconds} s, the hero's attack being {arena.Hero.m_EntityData.GetAttack(0)}";
    }

    static float FightWhoCircles(int id)
    {
        using var arena = new Arena(new ArenaSetup { Seed = id });
        var dummy = arena.SpawnDummy(z: 1);
        var ally = Bring(arena, id);
        float heading = 0;
        return Watch(arena, ally, Circle);

        void Circle()
        {
            // At 110 degrees a second a round takes about 3.3 seconds, so the fight sees nearly
            // three. The circle is drawn around where the ally is now, so following doesn't bring
            // it closer.
            heading += CirclingDegreesPerSecond * Clock.Delta;
            dummy.SetPosition(ally.position.AtHeight(0) + Utils.GetDirection(heading) * CirclingDistance);
        }
    }

    /// <summary>Answers for how long it attacks.</summary>
    static float Watch(Arena arena, EntityBase ally, Action moveVictim)
    {
        // The condition of PlayUntil serves as a step of its own: it moves the victim, then looks
        // at the ally, and stops early only when the ally leaves the room. Otherwise the fight
        // lasts its 9 seconds.
        var attacks = new AttackWatch(ally);
        arena.PlayUntil(
            () =>
            {
                moveVictim();
                attacks.Look();
                return !IsInRoom(ally);
            },
            FightSeconds
        );
        Expect(IsInRoom(ally), $"it leaves the room, at {ally.position}");
        return attacks.Seconds;
    }

    static EntityBase Bring(Arena arena, int id)
    {
        if (id == TreasureFighter)
            arena.Hero.ShowMonestSkill();
        else
            arena.Hero.AddSkillOverLying(SkillThatBrings(id));
        // Looks before the first kill, so an ally that comes with its skill costs none. Others get
        // up to 60 kills to appear.
        for (int kills = 0; kills < MostKills && Find(id) == null; kills++)
        {
            var victim = arena.Spawn(Victim, x: 3, z: -1);
            victim.bCall = true;
            arena.Kill(victim);
        }
        var ally = Find(id);
        Expect(ally != null, "it never comes");
        return ally!;
    }

    /// <summary>
    /// The first argument of a skill must be the id, alone or after "CallID + ". Other skills may
    /// hold the same number there, so the effects are asked as well.
    /// </summary>
    static int SkillThatBrings(int id)
    {
        var skill = LocalModelManager
            .Instance.Skill_skill.GetAllBeans()
            .FirstOrDefault(row =>
                row.Args is [var first, ..] && (first == $"{id}" || first == $"CallID + {id}") && BringsAllies(row)
            );
        Expect(skill != null, "no skill brings it");
        return skill!.SkillID;
    }

    /// <summary>
    /// Makes the class that belongs to each effect by its name and judges by its base class.
    /// </summary>
    static bool BringsAllies(Skill_skill skill) =>
        skill.Effects.Any(effect =>
            Names.Make<SkillAloneBase>("SkillAlone" + effect) is SkillAloneBabyBase or SkillAlonePartBase
        );

    static EntityBase? Find(int id) =>
        GameNode.m_Battle.GetAllBelow<EntityCallBase>().Find(actor => actor.ClassID == id);

    /// <summary>
    /// An ally whose logic has ended passes, wherever it lies. Otherwise it may be up to one unit
    /// beyond the edge: a width of 11 allows X below 6.5 to either side. The depth is stretched
    /// first, as the world's Z is.
    /// </summary>
    static bool IsInRoom(EntityBase ally) =>
        ally.LogicEnded
        || Math.Abs(ally.position.X) < GameLogic.Map.width / 2f + 1
            && Math.Abs(ally.position.Z) < GameLogic.Map.height * Utils.DepthStretch / 2 + 1;
}
