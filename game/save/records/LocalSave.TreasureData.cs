namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The treasures by their skill, with their levels. Level 0: known, but not unlocked.</summary>
    public sealed class TreasureData : SkillLevels<Treasure_Treasure>
    {
        protected override Treasure_Treasure RowOf(int skill, int level) =>
            LocalModelManager.Instance.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(skill, level);

        protected override int HeroOf(Treasure_Treasure row) => row.roleId;

        /// <summary>Adds a treasure, or raises its level. Never lowers one.</summary>
        public void AddOne(int id, int level)
        {
            if (id <= 0 || mList.TryGetValue(id, out int old) && old >= level)
                return;
            mList[id] = level;
            Refresh();
        }

        public int GetLevel(int id) => mList.GetValueOrDefault(id, 1);

        public bool isLearn(int id) => mList.GetValueOrDefault(id) > 0;

        /// <summary>Unlocked treasures that belong to one hero.</summary>
        public List<Treasure_Treasure> GetAllEquipRolesData() =>
            [
                .. mList
                    .Where(one => one.Value > 0)
                    .Select(one => RowOf(one.Key, one.Value))
                    .Where(row => row.roleId >= 1),
            ];

        /// <summary>Treasures that any hero can wear, unlocked or not.</summary>
        public List<Treasure_Treasure> GetAllTreasureData() =>
            [
                .. mList
                    .Where(one => one.Key >= 1)
                    .Select(one => RowOf(one.Key, one.Value))
                    .Where(row => row.roleId == 0),
            ];

        /// <summary>The treasure worn on the left; an empty row if there is none.</summary>
        public Treasure_Treasure GetEquipTreasureLeftData() => Worn(Instance.userInfo.EquipTreasureLeft);

        public Treasure_Treasure GetEquipTreasureRightData() => Worn(Instance.userInfo.EquipTreasureRight);

        Treasure_Treasure Worn(int skill) => mList.TryGetValue(skill, out int level) ? RowOf(skill, level) : new();

        public List<Treasure_Treasure> GetGameTreasureData() =>
            [GetEquipTreasureLeftData(), GetEquipTreasureRightData()];
    }
}
