namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class CampData : LocalSaveBase
    {
        /// <summary>By place in the table.</summary>
        public Dictionary<int, CampOne> mList = [];

        public bool IsEmpty => mList.Count == 0;

        public void Init()
        {
            if (!IsEmpty)
                return;
            foreach (var row in LocalModelManager.Instance.Camp_camp.GetAllBeans())
                mList.Add(mList.Count, new() { Id = row.Id });
            Refresh();
        }

        public CampOne? GetCampOne(int Id)
        {
            foreach (var camp in mList.Values)
                if (camp.Id == Id)
                    return camp;
            return null;
        }
    }
}
