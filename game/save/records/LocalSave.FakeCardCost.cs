namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The price of the next upgrade of a talent.</summary>
    public sealed class FakeCardCost : LocalSaveBase
    {
        /// <summary>Upgrades so far.</summary>
        public int count;

        /// <summary>The row of the table Skill_slotoutcost with the price.</summary>
        public int fakerid = 1;

        Skill_slotoutcost? Row => LocalModelManager.Instance.Skill_slotoutcost.GetBeanById(fakerid);

        public int GetCost() => Row?.CoinCost ?? Prices.Missing("Skill_slotoutcost", fakerid);

        public int GetNeedLevel() => Row?.NeedLevel ?? 0;

        public void AddCount()
        {
            count++;
            if (Row is { } row && count >= row.LowerLimit)
                fakerid++;
            Refresh();
        }

        public void InitCount(int count)
        {
            this.count = count;
            fakerid = count + 1;
            Refresh();
            Send(NotifyConst.MainUI.CardRedCountUpdate);
        }
    }
}
