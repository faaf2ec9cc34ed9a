using Kilnheart;

namespace TableTool;

public sealed partial class Shop_MysticShopModel
{
    /// <summary>How near the next visit of the mystic shop is.</summary>
    public sealed class MysticShopData : LocalSaveBase
    {
        public int stage = 1;

        /// <summary>Out of 10000.</summary>
        public int rate;

        public void Reset(int stage, int rate)
        {
            this.stage = stage;
            this.rate = rate;
            Refresh();
        }

        public void ResetRate(int rate)
        {
            this.rate = rate;
            Refresh();
        }

        public void AddRate(int rate)
        {
            this.rate += rate;
            Refresh();
        }
    }
}
