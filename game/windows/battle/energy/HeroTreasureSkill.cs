/*
 * Gives the hero one effect, chosen by the saved role and its class, and undoes it later. Give
 * ends what is in force, starts a sequence of thirty seconds and runs one branch. A branch that
 * lends something also adds the reverse step to takeBack, which End invokes when the sequence
 * reaches it or when Give is called again. Arrow rain hangs its volleys on that same sequence,
 * while the shield and the summoned fighters put nothing into takeBack.
 */
namespace Kilnheart;

/// <summary>What a hero's own treasure does. Most of it lasts half a minute, and is then taken back.</summary>
public sealed class HeroTreasureSkill
{
    const float Seconds = 30;

    const int ArrowRainBullet = 1010837;
    const int Volleys = 3;
    const float SecondsBetweenVolleys = .5f;
    const float ArrowShareOfAttack = .7f;

    const float ShieldShareOfHP = .2f;
    const float MostShieldShareOfHP = .3f;
    const float OrbShareOfAttack = .75f;
    const float PierceShareOfAttack = .67f;

    /// <summary>
    /// The order matters: the entry at index 0 goes with the prefab ending in 01, the next with 02,
    /// and so on.
    /// </summary>
    static readonly int[] orbDebuffs = [1002, 1017, 1005, 1006];
    static readonly string[] petBonuses =
    [
        "Baby:CritRate% + 20",
        "BabyCountAttack% + 10",
        "Baby:Attack% + 20",
        "Baby:AttackSpeed% + 20",
        "Baby:BulletContinue + 1",
        "Baby:BulletForSide + 1",
    ];

    EntityHero hero = null!;
    /// <summary>
    /// The sum of the reverse steps still owed. It is null when nothing has to be undone.
    /// </summary>
    Action? takeBack;
    Tween? timer;

    /// <summary>Fires the skill of the player's hero and its class. One that is still in force ends first.</summary>
    public void Give(EntityHero user)
    {
        // Must come before the hero is replaced. The steps in takeBack read the field when they
        // run, so they would otherwise take the effect from the new hero.
        End();
        hero = user;
        // Made before the switch because the arrow rain adds its volleys to it.
        timer = Tweens.Sequence(hero).At(Seconds, End);
        var save = LocalSave.Instance;
        // The first match wins, so a named class has to stand above the discard of its role.
        switch (save.CurRole, (RoleIds)save.GetRoleTransfer(save.CurRole))
        {
            case (Heroes.Archer, RoleIds.role01_Transfer01):
                Lend("CritRate% + 100");
                break;
            case (Heroes.Archer, RoleIds.role01_Transfer02):
                Array.ForEach(petBonuses, Lend);
                break;
            case (Heroes.Archer, _):
                RainArrows(timer);
                break;
            case (Heroes.Warrior, _):
                RaiseShield();
                break;
            case (Heroes.Mage, RoleIds.role03_Transfer01):
                SilenceMonsters();
                takeBack = EndSilence;
                break;
            case (Heroes.Mage, RoleIds.role03_Transfer02):
                hero.SummonFighters(Seconds);
                break;
            case (Heroes.Mage, _):
                for (int i = 0; i < orbDebuffs.Length; i++)
                    AddOrb($"Game/SkillPrefab/SkillAlone1016_0{i + 1}", orbDebuffs[i]);
                break;
            case (Heroes.Thief, _):
                Lend("BulletContinue + 1");
                hero.m_EntityData.Modify_ThroughEnemy(1, PierceShareOfAttack);
                takeBack += () => hero.m_EntityData.Modify_ThroughEnemy(-1, -PierceShareOfAttack);
                break;
        }
    }

    void End()
    {
        // Without this the old sequence would go on and cut the next effect short.
        timer?.Kill();
        takeBack?.Invoke();
        // Cleared so that a second End takes nothing back twice.
        takeBack = null;
    }

    /// <summary>
    /// Applies an attribute and books its opposite: "CritRate% + 100" is taken back as "CritRate% -
    /// 100". Each plus sign in the text is turned, so the text may hold no other.
    /// </summary>
    void Lend(string attribute)
    {
        hero.m_EntityData.ExcuteAttributes(attribute);
        takeBack += () => hero.m_EntityData.ExcuteAttributes(attribute.Replace('+', '-'));
    }

    void RainArrows(Tween schedule)
    {
        // Fixed once for all volleys, which do not follow a target that moves. Without a weapon or
        // a target it lies one unit from the hero along z.
        var aim = hero.m_Weapon?.GetTarget()?.position ?? hero.position + Vector3.UnitZ;
        // Volley 1 drops 3 arrows after .5 seconds within 1 unit, volley 2 drops 5 after 1 second
        // within 2, and volley 3 drops 7 after 1.5 seconds within 3.
        foreach (int volley in Enumerable.Range(1, Volleys))
            schedule.At(volley * SecondsBetweenVolleys, () => DropArrows(aim, count: 2 * volley + 1, spread: volley));
    }

    void DropArrows(Vector3 aim, int count, float spread)
    {
        for (int i = 0; i < count; i++)
        {
            var place = aim + new Vector3(GameLogic.Random(-spread, spread), 0, GameLogic.Random(-spread, spread));
            if (GameLogic.Release.Bullet.CreateBullet(hero, ArrowRainBullet, place, rota: 1) is not { } arrow)
                return;
            arrow.mBulletTransmit.SetAttack((long)(hero.m_EntityData.GetAttack(0) * ArrowShareOfAttack));
        }
    }

    void RaiseShield()
    {
        var data = hero.m_EntityData;
        long health = data.attribute.HPValue.Value;
        // What still fits under the cap. With 1000 health and a shield of 200 the cap is 300, so
        // 100 is added instead of the usual 200; at the cap nothing is.
        long room = (long)(health * MostShieldShareOfHP) - data.Shield_CurrentHitValue;
        if (room > 0)
            data.ExcuteAttributes("AddShieldValue", Math.Min(room, (long)(health * ShieldShareOfHP)));
    }

    static void SilenceMonsters()
    {
        foreach (var monster in GameLogic.Entities.GetEntities())
            monster.m_EntityData.SlienceAttack = true;
    }

    static void EndSilence()
    {
        // The list is read anew, so it may differ from the one that was silenced.
        foreach (var monster in GameLogic.Entities.GetEntities())
            monster.m_EntityData.EndSilence();
    }

    void AddOrb(string path, int debuff)
    {
        if (GameLogic.EffectGet(path) is not { } orb)
            return;
        // An orb the hero cannot take goes straight back to the cache and leaves nothing to undo.
        if (!hero.CanAddNewRotateAttribute(orb))
        {
            GameLogic.EffectCache(orb);
            return;
        }
        SkillAloneAttrGoodBase.Add(hero, orb, false, OrbShareOfAttack, debuff);
        hero.AddNewRotateAttribute(orb);
        takeBack += () =>
        {
            hero.RemoveRotateAttribute(orb);
            SkillAloneAttrGoodBase.Return(orb);
        };
    }
}
