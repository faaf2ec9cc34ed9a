namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Decides which equipment a chapter drops next, by a script in the table Drop_FakeDrop.</summary>
    public sealed class FakeStageDrop : LocalSaveBase
    {
        /// <summary>The chapter whose script it is.</summary>
        public int stage = -1;

        /// <summary>Drops that the current row of the script has given.</summary>
        public int count;

        /// <summary>The current row of the script.</summary>
        public int fakerid = -1;

        public void UpdateStage(int stage, int fakerid)
        {
            if (this.stage == stage)
                return;
            this.stage = stage;
            count = 0;
            this.fakerid = fakerid;
            Refresh();
        }

        /// <summary>The chapter's next drop; null for a chapter without a script.</summary>
        public List<Drop_DropModel.DropData>? GetDropList()
        {
            int chapter = BattleModuleData.Level_CurrentStage;
            int first = LocalModelManager.Instance.Stage_Level_stagechapter.GetEquipDropID(chapter);
            if (first == 0)
                return null;
            UpdateStage(chapter, first);
            if (LocalModelManager.Instance.Drop_FakeDrop.GetBeanById(fakerid) is not { } row)
                return null;
            (fakerid, count) = row.AfterDraw(count);
            Refresh();
            return LocalModelManager.Instance.Drop_Drop.GetDropList(row.DropID);
        }
    }
}
