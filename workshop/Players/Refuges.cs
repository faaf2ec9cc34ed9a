using System.Numerics;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Places of a boss's room where the hero can stay for ever: it stands there and shoots, and neither of the two ever hurts
/// the other.
/// </summary>
public static class Refuges
{
    /// <summary>The best hidden places of each layout are tried.</summary>
    const int Places = 16;

    /// <summary>In a room of waves the boss comes a moment later.</summary>
    const float SecondsToArrive = 6;

    /// <summary>So long the boss looks for its way to the hero.</summary>
    const float SecondsToSettle = 3;

    /// <summary>Who shoots anywhere may take minutes to hit somebody behind a stone.</summary>
    const float LongestPeace = 600;

    /// <summary>None in a layout without a boss.</summary>
    public static List<string> Find(string map, int layout)
    {
        using var fight = new RoomFight(map, layout);
        var arena = fight.Arena;
        if (MapCreator.IsWaveRoom())
            arena.PlayUntil(() => fight.Boss != null, SecondsToArrive);
        if (fight.Boss is not { } boss)
            return [];
        arena.HeroShoots = true;
        return HidingPlaces
            .OutOfSight(arena.Hero, Places)
            .FindAll(place => IsSafe(arena, boss, place))
            .ConvertAll(place =>
                $"{boss.ClassID} and a hero at {place:0.0} never hurt each other in layout {layout + 1}"
            );
    }

    static bool IsSafe(Arena arena, EntityBase boss, Vector3 place)
    {
        var known = new HashSet<EntityBase>();
        arena.Hero.SetPosition(place);
        arena.Play(SecondsToSettle);
        arena.Hero.SetPosition(place);
        long damage = arena.DamageToHero;
        return !arena.PlayUntil(
            () =>
            {
                arena.Monsters.FindAll(known.Add).ForEach(Arena.Toughen);
                return arena.DamageToHero > damage || boss.m_EntityData.CurrentHP < boss.m_EntityData.MaxHP;
            },
            LongestPeace
        );
    }
}
