using static Kilnheart.LocalSave;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>What a chest of the shop held: one reward, or ten.</summary>
public sealed class BoxOpenSingleProxy(BoxOpenSingleProxy.Transfer data) : Proxy(nameof(BoxOpenSingleProxy), data)
{
    public sealed class Transfer() : ChestPrices(nameof(BoxOpenSingleProxy))
    {
        public TimeBoxType boxtype;
        public List<DropData> data = [];
    }
}
