namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>
    /// Decides what the equipment chest gives next, by a script in the table Drop_FakeDrop. It begins anew with every
    /// start of the game.
    /// </summary>
    public sealed class BoxDropEquip
    {
        public int stage = -1;
        public int count;
        public int dropid;

        public void UpdateStage()
        {
            int now = Instance.ChapterReached;
            if (stage == now)
                return;
            stage = now;
            count = 0;
            dropid = LocalModelManager.Instance.Box_SilverBox.GetBeanById(now)?.SingleDrop ?? 0;
        }

        public Drop_DropModel.DropData? GetRandom()
        {
            UpdateStage();
            if (LocalModelManager.Instance.Drop_FakeDrop.GetBeanById(dropid) is not { } row)
                return null;
            (dropid, count) = row.AfterDraw(count);
            return LocalModelManager.Instance.Drop_Drop.GetDropList(row.DropID).FirstOrDefault();
        }
    }

    BoxDropEquip? mBoxDropEquip;

    public void InitBoxDrop() => mBoxDropEquip ??= new();

    public Drop_DropModel.DropData? GetDropEquipRandom() => mBoxDropEquip?.GetRandom();
}
