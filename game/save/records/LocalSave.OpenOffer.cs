namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>An offer of a run from which something has been taken, and that has more to give.</summary>
    public sealed class OpenOffer
    {
        /// <summary>A wheel's slots or a merchant's pieces, in the order in which they went.</summary>
        public List<int> taken = [];

        /// <summary>A wheel's prizes. Drawn anew they would be others, as the first ones have changed the hero.</summary>
        public List<TurnTableData> prizes = [];
    }
}
