using Kilnheart;

namespace TableTool;

public sealed partial class Shop_MysticShopModel
{
    /// How near the next visit of the mystic shop is.
    public sealed class MysticShopData : LocalSaveBase
    {
        public int stage = 1;
        /// Out of 10000.
        public int rate;

        public void Reset(int stage, int rate) { (this.stage, this.rate) = (stage, rate); Refresh(); }
        public void ResetRate(int rate) { this.rate = rate; Refresh(); }
        public void AddRate(int rate) { this.rate += rate; Refresh(); }
        public override void OnRefresh() => FileUtils.WriteXml("File_MysticShop", this);
    }
}
