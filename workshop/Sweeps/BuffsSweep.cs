/*
 * Puts each buff that runs out on a victim in various mishaps and compares him afterwards with one
 * who went through the same mishap unstruck. Try picks the ways to strike, ProveItEnds compares,
 * and StateAfter plays a single case in a new arena. The unstruck states are kept for all later
 * rows, so a case must play out the same way each time.
 */
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// Every buff that ends leaves nothing behind on who had it, whatever happened to him meanwhile; nor does the strike that
/// brings it.
/// </summary>
public sealed class BuffsSweep : Sweep
{
    /// <summary>
    /// Stands for the arena's own hero in a mishap; other ids are spawned.
    /// </summary>
    const int Hero = 0;
    const int Burrower = 3028;
    const int BossWithPhases = 5016;
    const float PatienceSeconds = 20;

    /// <summary>The slowest strike is announced for 1.3 seconds.</summary>
    const float MishapSeconds = 1.6f;

    /// <summary>
    /// Played after the last buff is gone, so that what it set off can finish before the victim is
    /// judged.
    /// </summary>
    const float SecondsOfLastEffects = 2;

    /// <summary>What may happen to somebody who is struck: how that begins, and how it ends soon after.</summary>
    readonly record struct Mishap(
        string Victim,
        int Id,
        Action<Arena, EntityBase>? Begin = null,
        Action<EntityBase>? End = null,
        bool StrikesTwice = false
    );

    /// <summary>
    /// Begin runs before the strike and End 1.6 seconds after it, so a mishap can be under way when
    /// the buff lands or break in on it. A state that Begin sets, such as the stun, must be undone
    /// by End with the opposite value.
    /// </summary>
    static readonly Mishap[] mishaps =
    [
        new("a monster", Burrower),
        new("a monster that is struck twice", Burrower, StrikesTwice: true),
        new(
            "a monster that can't be hurt",
            Burrower,
            static (_, victim) => victim.m_EntityData.Modify_Invincible(true),
            static victim => victim.m_EntityData.Modify_Invincible(false)
        ),
        new(
            "a stunned monster",
            Burrower,
            static (_, victim) => victim.m_EntityData.UpdateDizzy(1),
            static victim => victim.m_EntityData.UpdateDizzy(-1)
        ),
        new(
            "a monster in the ground",
            Burrower,
            static (arena, victim) =>
                Expect(arena.PlayUntil(() => victim.IsBurrowed, PatienceSeconds), "it never burrows")
        ),
        new(
            "a boss who heals at half his health",
            BossWithPhases,
            End: static boss => boss.m_EntityData.CurrentHP = boss.m_EntityData.MaxHP / 3
        ),
        new("the hero", Hero),
        new(
            "a hero who falls and is revived",
            Hero,
            Begin: static (arena, _) => arena.HeroSurvives = false,
            End: static _ =>
            {
                // Fall and revival follow each other with no frame between them, while the buff
                // may still be on him.
                GameLogic.Self!.FallAgain();
                GameLogic.Self!.DoRebornInternal();
            }
        ),
        new(
            "a hero who leaves the room",
            Hero,
            End: static _ => GameLogic.Room!.GoToSelectDoor(1, ArenaSetup.BareRoom)
        ),
    ];

    /// <summary>What becomes of somebody whom nothing strikes.</summary>
    readonly Dictionary<Mishap, List<string>> unharmed = [];

    public override IEnumerable<string> Rows =>
        LocalModelManager.Instance.Buff_alone.GetAllBeans().Where(row => row.Time > 0).Select(row => $"{row.BuffID}");

    protected override string Try(string row)
    {
        int buff = int.Parse(row);
        // Bullets that bring this buff and have no attack of their own.
        var bullets = LocalModelManager
            .Instance.Weapon_weapon.GetAllBeans()
            .Where(weapon => weapon.DebuffID == buff && weapon.Attack == 0)
            .Select(weapon => weapon.WeaponID)
            .ToList();
        foreach (var mishap in mishaps)
        {
            ProveItEnds(mishap, victim => GameLogic.SendBuff(victim, null, buff));
            // The bullets are the hero's, so only others are shot at. With two bullets, the nine
            // mishaps make 9 + 6 * 2 = 21 cases.
            if (mishap.Id != Hero)
                bullets.ForEach(bullet => ProveItEnds(mishap, victim => Strike(victim, bullet)));
        }
        return bullets.Count > 0 ? $"also from bullet {string.Join(", ", bullets)}" : "";
    }

    /// <summary>
    /// If no bullet is made, nothing strikes and the case passes as unharmed.
    /// </summary>
    static void Strike(EntityBase victim, int bullet) =>
        GameLogic.Release.Bullet.CreateBullet(GameLogic.Self, bullet, victim.position, 0)?.SetTarget(victim);

    void ProveItEnds(Mishap mishap, Action<EntityBase> strike)
    {
        // The first case of each mishap also plays it without a strike; later ones reuse that
        // state.
        if (!unharmed.TryGetValue(mishap, out var expected))
            unharmed[mishap] = expected = StateAfter(mishap, static _ => { });
        // Only what is new counts: A and B expected, B and C found, leaves C. Something that is
        // missing afterwards is not reported.
        string left = string.Join(", ", StateAfter(mishap, strike).Except(expected));
        Expect(left == "", $"on {mishap.Victim} it leaves behind: {left}");
    }

    /// <summary>
    /// Plays the same steps with and without a strike, so that a difference comes from the strike
    /// alone. The second strike lands before End, and the wait for the buffs is done twice, as the
    /// victim's own script is shut down in between.
    /// </summary>
    static List<string> StateAfter(Mishap mishap, Action<EntityBase> strike)
    {
        using var arena = new Arena();
        var victim = mishap.Id == Hero ? arena.Hero : arena.Spawn(mishap.Id);
        Arena.Toughen(victim);
        arena.Play(.3f);
        mishap.Begin?.Invoke(arena, victim);
        strike(victim);
        arena.Play(MishapSeconds);
        if (mishap.StrikesTwice)
            strike(victim);
        mishap.End?.Invoke(victim);
        arena.Play(1);
        AwaitEnd();
        // What its own script has begun ends as well.
        (victim as EntityCallBase)?.m_AIBase?.DeInit();
        AwaitEnd();
        return ActorState.Of(victim);

        void AwaitEnd()
        {
            // Waits up to 20 seconds for the last buff, whoever brought it; the victim's own buffs
            // count too.
            bool ended = arena.PlayUntil(() => victim.Buffs!.Count == 0, PatienceSeconds);
            Expect(ended, $"on {mishap.Victim} a buff never ends");
            arena.Play(SecondsOfLastEffects);
        }
    }
}
