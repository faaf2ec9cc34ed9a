namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Decides which talent the next upgrade gives, by a script in the table Drop_FakeDrop.</summary>
    public sealed class DropCard : LocalSaveBase
    {
        const int First = 1001;
        const int MostDraws = 50;

        /// <summary>Upgrades that the current row of the script has given.</summary>
        public int count;

        /// <summary>The current row of the script.</summary>
        public int dropid = First;

        static Drop_FakeDrop? Row(int id) => LocalModelManager.Instance.Drop_FakeDrop.GetBeanById(id);

        /// <summary>Puts the script where it stands after so many upgrades.</summary>
        public void InitCount(int allcount)
        {
            count = 0;
            dropid = First;
            while (allcount > 0 && Row(dropid) is { RandNum: > 0 } row)
            {
                if (allcount < row.RandNum)
                {
                    count = allcount;
                    break;
                }
                dropid = row.JumpDrop;
                allcount -= row.RandNum;
            }
        }

        /// <summary>The talent that the next upgrade gives; none where all have reached their limit.</summary>
        public Drop_DropModel.DropData? GetRandom()
        {
            if (Row(dropid) is { } row)
                for (int draw = 0; draw < MostDraws; draw++)
                {
                    var drops = LocalModelManager.Instance.Drop_Drop.GetDropList(row.DropID);
                    if (drops.Count == 0)
                    {
                        SdkManager.Bugly_Report(
                            "LocalSave_BoxDrop",
                            Utils.FormatString("Drop_Drop[{0}] get null.", row.DropID)
                        );
                        break;
                    }
                    if (!Instance.GetCardMaxLevel(drops[0].id))
                        return drops[0];
                }
            var open = Instance.GetCardsList().Find(static card => !card.IsMaxLevel);
            return open == null ? null : new(PropType.eGift, open.CardID, 1);
        }

        /// <summary>Moves the script on after an upgrade.</summary>
        public void GetSucceed()
        {
            if (Row(dropid) is { } row)
                (dropid, count) = row.AfterDraw(count);
        }
    }
}
