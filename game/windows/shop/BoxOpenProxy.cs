namespace Kilnheart;

/// <summary>What a chest held, for the window that opens it.</summary>
public sealed class BoxOpenProxy(BoxOpenProxy.Transfer data) : Proxy("BoxOpenProxy", data)
{
    public sealed partial class Transfer
    {
        public EquipSource source;
        public List<Drop_DropModel.DropData> list = [];

        /// <summary>The price of each further opening; the last one holds for all that follow.</summary>
        public int[] diamonds = [];
        public int count = 1;
        public Action? retry_callback;
    }
}
