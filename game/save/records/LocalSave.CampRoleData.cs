namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class CampRoleData : LocalSaveBase
    {
        /// <summary>By place in the table.</summary>
        public Dictionary<int, CampRoleOne> mList = [];

        public void Init()
        {
            foreach (var row in LocalModelManager.Instance.CampRole_camprole.GetAllBeans())
                if (GetCampRoleOne(row.Id) == null)
                    mList.Add(NextKey(mList), new() { Id = row.Id });
        }

        public List<CampRoleOne> GetCampRoleOnes(int type) => [.. mList.Values.Where(role => role.CampType == type)];

        public List<CampRoleOne> GetCampRoleOnes(CampType type) => GetCampRoleOnes((int)type);

        public CampRoleOne? GetCampRoleOne(int id)
        {
            foreach (var role in mList.Values)
                if (role.Id == id)
                    return role;
            return null;
        }
    }
}
