namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Skills by their id, with the levels that they have now. Tables have a row for each level.</summary>
    public abstract class SkillLevels<TRow> : LocalSaveBase
    {
        public Dictionary<int, int> mList = [];

        protected IEnumerable<TRow> Rows => mList.Select(skill => RowOf(skill.Key, skill.Value));

        protected abstract TRow RowOf(int skill, int level);

        /// <summary>The hero to whom a skill belongs; 0 for all.</summary>
        protected abstract int HeroOf(TRow row);

        /// <summary>Changes the level of a skill that is there.</summary>
        public void SetOne(int id, int level)
        {
            if (!mList.ContainsKey(id))
                return;
            mList[id] = level;
            Refresh();
        }

        public bool isHaveRole(int hero) => Rows.Any(row => HeroOf(row) == hero);

        /// <summary>The level of a hero's own skill; -1 if it isn't there.</summary>
        public int GetMDataLevelByRoleId(int hero)
        {
            foreach (var (skill, level) in mList)
                if (HeroOf(RowOf(skill, level)) == hero)
                    return level;
            return -1;
        }
    }
}
