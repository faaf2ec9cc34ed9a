/*
 * Turns a skill into the measurements that can prove it useful. Of breaks it into parts (effect
 * numbers, raised attributes, buffs, debuffs), and ClaimOf finds the claim for each in one table.
 * SkillsSweep then runs the claim's Measure on one SkillTrial without the skill and on another
 * with it, and expects the second number to be strictly larger. A part that the table lacks
 * throws, so a new effect needs an entry here first.
 */
using TableTool;

namespace Workshop;

/// <summary>What each effect and attribute of a skill promises the player, as something to measure.</summary>
public static class SkillClaims
{
    /// <summary>
    /// Name is also a key: SkillsSweep caches the outcome without the skill under it, so two claims
    /// of one name would share a baseline. It also looks for "another weapon" by name.
    /// </summary>
    public sealed record Claim(string Name, Func<SkillTrial, double> Measure);

    /// <summary>
    /// Parts is split at spaces and compared word by word, percent sign included; the space that
    /// ends a joined string keeps two parts from running together. If a part stands in two entries,
    /// the earlier one counts.
    /// </summary>
    static readonly (Claim Claim, string Parts)[] claims =
    [
        (
            new("shooting", t => t.Shooting()),
            "Attack% AttackSpeed% BulletContinue BulletForward BulletForSide BulletSide BulletBackward "
                + "ArrowEjectCount ArrowEjectMin ArrowEjectMax Buffs Debuffs 1001 1006 1017 1021 1027 1028 1030 1041 1046 1049 "
                + "1058 1060 1070 1072 1074 1078 1082 1084 1086 1088 1093 1095 1096 1097 1098 1099 1101 1102 3001 3002 3004"
        ),
        (new("lucky shots", t => t.LuckyShots()), "CritRate% CritValue% 3005"),
        (new("shooting far", t => t.ShootingFar()), "1092"),
        (new("throwing blades", t => t.ThrowingBlades()), "WeaponRoundBackAttack%"),
        (new("shooting at a wall", t => t.ShootingAtWall()), "ReboundWall ReboundWallMin ReboundWallMax"),
        (new("pushing", t => t.Pushing()), "1094"),
        (new("standing", t => t.Standing()), "1016 1042 1043 1044 1065 1067 1071 1073 1076 1079 1089"),
        (new("walking", t => t.Walking()), "1013 1014 1036 1037 1045 1047 1048 1055 1056 1075 1077 1080"),
        (new("killing", t => t.Killing()), "1003 1012 1022 1023 1029 1032 1064"),
        (new("calling allies", t => t.CallingAllies()), "1033 1034 1035"),
        (new("revenge", t => t.Revenge()), "1004 1052 1057 1066"),
        (new("trading blows", t => t.Trading()), "1002"),
        (
            new("enduring", t => t.Enduring()),
            "MissRate% DamageResist% BodyHittedReduce% 1005 1038 1039 1050 1051 1053 1068 1081 1087 1090 3003"
        ),
        (new("under fire", t => t.UnderFire()), "BulletReduce% 1015 1063 1091"),
        (new("warning", t => t.Warning()), "1031 1059"),
        (new("healing", t => t.Healing()), "HPRecover% HPRecoverBase% HPAdd% 1010 1011 1083 1085"),
        (new("hearts", t => t.Hearts()), "1100"),
        (new("surviving", t => t.Surviving()), "RebornCount RebornHP%"),
        (new("instant kills", t => t.InstantKills()), "HeadShot%"),
        (new("health", t => t.Data.MaxHP), "HPMax% 1018"),
        (new("speed", t => t.Data.GetSpeed()), "MoveSpeed% 1019"),
        (new("experience", t => t.Data.attribute.ExpGet.Value), "ExpGet%"),
        (new("spins", t => t.Data.TurnTableCount), "1054"),
        (
            new(
                "through walls",
                t => t.Data.BulletThroughCount + t.Data.mBabies.Sum(p => p.m_EntityData.BulletThroughCount)
            ),
            "1009"
        ),
        (Is("another weapon", t => t.Hero.m_Weapon!.BulletID is >= 8001 and <= 8004), "1020 1024 1025 1026"),
        (Is("over stones", t => t.Hero.GetFlying()), "1007"),
        (Is("over water", t => ActorState.Of(t.Hero).Contains("mFlyWaterCount=1")), "1008"),
        (Is("lines", t => t.Data.GetBulletLine()), "1040"),
        (Is("demons", t => t.Data.GetOnlyDemon()), "1061"),
        (Is("solid pets", t => t.Pet.GetColliderEnable()), "1062"),
        (Is("no bar", t => t.Data.GetMissHP()), "2001"),
        (Is("a look", t => (t.Data.ArrowHeadType, t.Data.ArrowTrailType) != default), "9001 9002 9003 9004"),
    ];

    /// <summary>One for each effect, for each attribute that it raises, and for its buffs and debuffs.</summary>
    public static IEnumerable<Claim> Of(Skill_skill skill)
    {
        // An attribute that adds zero or less is no promise and drops out. A skill left with no
        // parts yields no claims, which SkillsSweep rejects.
        List<string> parts =
        [
            .. skill.Effects.Select(effect => $"{effect}"),
            .. skill
                .Attributes.Select(text => Goods_goods.GetGoodData(text))
                .Where(gain => gain.value > 0)
                .Select(gain => gain.goodType),
        ];
        if (skill.Buffs.Length > 0)
            parts.Add("Buffs");
        if (skill.Debuffs.Length > 0)
            parts.Add("Debuffs");
        // Effect 1001 and AttackSpeed% both lead to the same "shooting" object, so Distinct leaves
        // one fight for the two. The query is lazy: an unknown part throws only once the caller
        // enumerates.
        return parts.Select(ClaimOf).Distinct();
    }

    static Claim ClaimOf(string part) =>
        claims.FirstOrDefault(entry => entry.Parts.Split(' ').Contains(part)).Claim
        ?? throw new InvalidOperationException($"Nothing measures {part}: add it to {nameof(SkillClaims)}.");

    /// <summary>
    /// As 1 or 0, a condition passes the strict comparison only if it is false without the skill
    /// and true with it.
    /// </summary>
    static Claim Is(string name, Func<SkillTrial, bool> holds) => new(name, trial => holds(trial) ? 1 : 0);
}
