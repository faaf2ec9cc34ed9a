namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class CampSkillOne
    {
        [System.Text.Json.Serialization.JsonIgnore]
        public string UniqueID = "";
        public ulong RowID;
        public int Id;
        public int Level;
        Campskill_campskill? row;
        public Campskill_campskill? data =>
            row?.Id == Id ? row : row = LocalModelManager.Instance.Campskill_campskill.GetBeanById(Id);
    }
}
