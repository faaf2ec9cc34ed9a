/*
 * Looks up skill rows by skill id and level, and turns the skills a player owns into attribute
 * texts for a hero. The lookup table is filled by Init, or by the first lookup if Init has not run
 * yet. GetRoleAttributes and GetTeamAttributes hand an id-to-level dictionary and a test to Given,
 * which fetches the rows, filters them and lets Lines write the texts. Mercenary_MercenaryModel
 * writes its texts through Lines too.
 */
using Kilnheart;

namespace TableTool;

/// <summary>
/// The skills of the corps and of the heroes' own treasures, with a row for each level. Where there is no row, an empty
/// one answers.
/// </summary>
public partial class MercenarySkill_MercenarySkillModel
{
    Dictionary<(int, int), MercenarySkill_MercenarySkill>? found;

    public override void Init()
    {
        found = [];
        // Where two rows share skill and level, the later one replaces the earlier.
        foreach (var row in GetAllBeans())
            found[(row.skillId, row.Level)] = row;
    }

    public MercenarySkill_MercenarySkill GetMercenarySkillByskillIdAndLevel(int skillId, int level)
    {
        if (found == null)
            Init();
        return found!.GetValueOrDefault((skillId, level)) ?? new();
    }

    public List<MercenarySkill_MercenarySkill> GetAllRoleSkills() => GetAllBeans().FindAll(row => row.isRole != 0);

    /// <summary>
    /// Without the test for 0, a roleId of 0 would match rows that name no hero. The last match
    /// wins, as it does in found.
    /// </summary>
    public MercenarySkill_MercenarySkill GetCurRoleSkill(int roleId, int level) =>
        GetAllBeans().FindLast(row => row.isRole != 0 && row.isRole == roleId && row.Level == level) ?? new();

    public List<MercenarySkill_MercenarySkill> GetMercenarySkillByTeamId(int id, int level) =>
        GetAllBeans().FindAll(row => row.teamId == id && row.Level == level);

    public List<string> GetMercenaryShowAddAttr(string[] AddtionSkills, bool IsBaby) =>
        [.. AddtionSkills.Select(line => Column.Shown(line, IsBaby, "MercenaryBaby:"))];

    /// <summary>What the owned treasures give a hero, or take away again.</summary>
    public List<string> GetRoleAttributes(int roleId, bool isAdd) =>
        Given(
            LocalSave.Instance.GetTreasureInfo().mList,
            row => row.isRole == roleId || row.GetRoles.Contains(roleId),
            isAdd
        );

    /// <summary>What the corps' skills give the present hero.</summary>
    public List<string> GetTeamAttributes() => GetTeamAttributes(LocalSave.Instance.CurRole);

    public List<string> GetTeamAttributes(int hero) =>
        Given(LocalSave.Instance.GetMercenarySkillInfo().mList, row => row.Helps(hero), true);

    /// <summary>
    /// Keys of owned are skill ids and values are levels, so a skill counts with the one row of its
    /// present level, not with the levels below it added up.
    /// </summary>
    List<string> Given(Dictionary<int, int> owned, Predicate<MercenarySkill_MercenarySkill> counts, bool isAdd) =>
        [
            .. owned
                .Select(skill => GetMercenarySkillByskillIdAndLevel(skill.Key, skill.Value))
                .Where(row => counts(row))
                .SelectMany(row => Lines(row.GetProptyAdd, isAdd)),
        ];

    // Plain numbers only describe.
    internal static List<string> Lines(string[] entries, bool isAdd) =>
        [
            .. entries
                .Where(entry => !Column.IsSkill(entry))
                .Select(entry =>
                {
                    var data = Goods_goods.GetGoodData(entry);
                    // Taking away writes the same attribute with its sign turned: 30 goes out as
                    // -30.
                    return Column.Attribute(data with { value = isAdd ? data.value : -data.value });
                }),
        ];
}
