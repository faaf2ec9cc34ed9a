using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// What the player fires himself, the heroes' super skills and the treasures, does what its text says. Super skills have
/// the ids of their rows, treasures those of their skills.
/// </summary>
public sealed class PowersSweep : Sweep
{
    const int PlentyOfEnergy = 1000;

    static LocalModelManager Tables => LocalModelManager.Instance;

    public override IEnumerable<string> Rows =>
        [
            .. Tables.Skill_super.GetAllBeans().Select(row => $"{row.SkillID}"),
            .. Tables.Treasure_TreasureModel.GetAllTreasureSkillId().Select(id => $"{id}"),
        ];

    protected override string Try(string row)
    {
        int id = int.Parse(row);
        bool isSuper = Tables.Skill_super.GetBeanById(id) != null;
        var treasure = Tables.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(id, level: 1);
        using var trial = new SkillTrial(
            withPet: false,
            hero: treasure.roleId > 0 ? treasure.roleId : Heroes.Mage,
            treasure: isSuper ? 0 : id
        );
        trial.Data.ExcuteAttributes("Attack% + 100");
        trial.Data.ExcuteAttributes("HPMax% + 100");
        if (isSuper)
            trial.Hero.InitSuperSkill(id);
        trial.Begin(null);
        string text = isSuper ? SkillFigures.TextOf($"SuperSkill_Info{id}") : Describe(treasure);
        trial.Using(isSuper ? () => FireSuper(trial.Hero) : FireTreasure, 2.1f * SkillFigures.LongestSeconds(text));
        var broken = SkillFigures.Broken(text, [trial.Record]).ToList();
        Expect(broken.Count == 0, string.Join("; ", broken));
        return text;
    }

    /// <summary>As on its card, which tells how long it rests, too.</summary>
    static string Describe(Treasure_Treasure treasure)
    {
        string strength = $"{treasure.proptyNum * 100:0}%";
        string text = string.Format(SkillFigures.TextOf(treasure.describe), strength, treasure.stayTime);
        return $"{text}, every {treasure.cdTime} s";
    }

    static bool FireSuper(EntityHero hero)
    {
        bool ready = hero.mSuperSkill!.CanUseSkill;
        hero.OnDoubleClick();
        return ready;
    }

    static bool FireTreasure()
    {
        GameLogic.BattleData.AddEnery(PlentyOfEnergy);
        return Powers.TakeLesson();
    }
}
