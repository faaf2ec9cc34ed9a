using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>What a chest held, for the window that reveals it piece by piece.</summary>
public sealed class BoxOpenProxy(BoxOpenProxy.Transfer data) : Proxy(nameof(BoxOpenProxy), data)
{
    public sealed class Transfer() : ChestPrices(nameof(BoxOpenProxy))
    {
        public List<DropData> list = [];
    }
}
