/*
 * Holds only skill ids and levels, and looks up the table row for the current level whenever a
 * cost, team or power is asked for. The base class supplies the list, Rows and SetOne; RowOf and
 * HeroOf tie it to the mercenary table.
 */
namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The mercenary corps' skills, with their levels.</summary>
    public sealed class MercenarySkillData : SkillLevels<MercenarySkill_MercenarySkill>
    {
        protected override MercenarySkill_MercenarySkill RowOf(int skill, int level) =>
            LocalModelManager.Instance.MercenarySkill_MercenarySkillModel.GetMercenarySkillByskillIdAndLevel(
                skill,
                level
            );

        protected override int HeroOf(MercenarySkill_MercenarySkill row) => row.isRole;

        public void AddOne(int id, int level)
        {
            // A known skill keeps its level, so adding one at level 1 that stands at 3 changes
            // nothing; SetOne is the way to change it.
            if (mList.TryAdd(id, level))
                Refresh();
        }

        /// <summary>The skill's level; -1 if it isn't learned.</summary>
        public int GetOneLevel(int id) => mList.TryGetValue(id, out int level) ? level : -1;

        /// <summary>
        /// This is the live dictionary, not a copy: changes made through it skip Refresh.
        /// </summary>
        public Dictionary<int, int> GetMercenarySkills() => mList;

        public bool isHaveSkillUnlock(int skillId) => mList.ContainsKey(skillId);

        public List<MercenarySkill_MercenarySkill> GetUnlockTeamSkillDatas(int id) =>
            [.. Rows.Where(row => row.teamId == id)];

        public List<MercenarySkill_MercenarySkill> GetAllUnlockSkill() => [.. Rows];

        public int GetAllSkillPower() => Rows.Sum(row => row.powerNum);

        /// <summary>Whether the player can pay for the next level of any skill.</summary>
        public bool SkillCanUp() =>
            Rows.Any(static row =>
                row.Level < row.MaxLevel
                && row.costNum <= (row.CostsGold ? Instance.GetGold() : Instance.userInfo.MercenaryContribution)
            );
    }
}
