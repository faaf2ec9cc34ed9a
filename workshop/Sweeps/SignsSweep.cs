/*
 * Measures for each monster id the longest unbroken time in which what is seen of it and what can
 * be hit disagree, and from id 5000 on how far the boss bar strays from the real health. Try plays
 * up to 30 s and samples each frame through Note. It only reports: no Expect sets a limit, so a
 * row fails through a warning or an exception.
 */
using System.Numerics;
using Kilnheart;

namespace Workshop;

public sealed class SignsSweep : Sweep
{
    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(creature => creature.Monster).Select(creature => $"{creature.Id}");

    protected override string Try(string row)
    {
        int id = int.Parse(row);
        using var arena = new Arena(new ArenaSetup { Seed = id });
        var actor = arena.Spawn(id);
        var seconds = new SortedDictionary<string, float>();
        var longest = new SortedDictionary<string, float>();
        var running = new SortedDictionary<string, float>();
        float worstBar = 0;
        int frame = 0;
        arena.PlayUntil(
            () =>
            {
                if (actor.LogicEnded)
                    return true;
                bool seen = actor.GetMeshShow() && !actor.IsBurrowed;
                bool hittable = actor.GetColliderEnable() && !actor.m_EntityData.GetInvincible();
                Note("unseen-hit", !seen && hittable);
                Note("seen-through", seen && !actor.GetColliderEnable() && Math.Abs(actor.position.Y) < .3f);
                Note("seen-firm", seen && actor.GetColliderEnable() && actor.m_EntityData.GetInvincible());
                // Health goes down a little each 60 frames, so that the bar is compared at many
                // levels.
                if (++frame % 60 == 0 && id >= 5000)
                {
                    actor.ChangeHP(arena.Hero, -actor.m_EntityData.MaxHP / 40);
                    float real = actor.m_EntityData.GetHPPercent();
                    worstBar = Math.Max(worstBar, Math.Abs(real - GameLogic.BattleData.GetBossHPPercent()));
                }
                return false;
            },
            30
        );
        return string.Join(" ", longest.Select(pair => $"{pair.Key} {pair.Value:0.00}")) + $" bar {worstBar:P0}";

        void Note(string name, bool on)
        {
            // A frame without it sets the run back to 0: 30 frames on, one off and 12 on leave
            // 0.50 as the longest.
            running[name] = on ? running.GetValueOrDefault(name) + 1 / 60f : 0;
            if (on)
                longest[name] = Math.Max(longest.GetValueOrDefault(name), running[name]);
        }
    }
}
