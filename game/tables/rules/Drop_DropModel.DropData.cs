using System.Text.Json.Serialization;

namespace TableTool;

public sealed partial class Drop_DropModel
{
    /// <summary>A reward. Whoever holds a list may change it.</summary>
    public sealed class DropData
    {
        public PropType type;
        public int id,
            count;
        public ulong uniqueid;

        /// <summary>Runs when the pop-up that shows it closes.</summary>
        [JsonIgnore]
        public Action? OnClose;

        public DropData() { }

        public DropData(PropType type, int id, int count)
        {
            this.type = type;
            this.id = id;
            this.count = count;
        }

        public bool is_base_currency => type == PropType.eCurrency && id is 1 or 2 or 3 or 4 or 21 or 22;

        /// <summary>Its icon flies to the currency bar.</summary>
        public bool can_fly => type == PropType.eCurrency && id is >= 1 and <= 3;
        public bool is_equipexp => type == PropType.eEquip && id is >= 30101 and <= 30104;

        /// <summary>Of the same thing, however many.</summary>
        public bool Equals(DropData? data) => data?.type == type && data.id == id;

        public override string ToString() => Utils.FormatString("{0}:{1}!", id, count);
    }
}
