namespace Kilnheart;

/// <summary>The slots of a merge. Slot 0 holds the main thing; an empty slot shows a ghost of what it waits for.</summary>
public sealed class EquipCombineParent : Component
{
    public EquipCombineChooseOne[] mCombineBG = [];

    /// <summary>The player has tapped a slot.</summary>
    public Action<int>? OnCombineDown;

    /// <summary>As many as the merge takes; none while no main thing is chosen.</summary>
    BagEntry?[] slots = [];

    public BagEntry? Main => slots.Length > 0 ? slots[0] : null;
    public bool IsFull => slots.Length > 0 && FindEmpty() < 0;
    public IReadOnlyList<BagEntry> Things => [.. slots.OfType<BagEntry>()];

    /// <summary>-1 if it is in none.</summary>
    public int SlotOf(BagEntry entry)
    {
        for (int i = 0; i < slots.Length; i++)
            if (slots[i] == entry)
                return i;
        return -1;
    }

    public bool IsFilled(int slot) => slots.ElementAtOrDefault(slot) != null;

    public Vector3 PlaceOf(int slot) => mCombineBG[slot].equipparent.Position;

    /// <summary>Takes it into the first empty slot, unseen until <see cref="Show"/>. -1 where it doesn't fit.</summary>
    public int Put(BagEntry entry)
    {
        if (Main == null)
            slots = new BagEntry?[Math.Clamp(entry.MergeCount, 0, mCombineBG.Length)];
        else if (!entry.IsLike(Main.Value))
            return -1;
        int slot = FindEmpty();
        if (slot >= 0)
            slots[slot] = entry;
        return slot;
    }

    /// <summary>Without its main thing the whole merge is dropped.</summary>
    public void TakeOut(int slot)
    {
        if (slot == 0)
            slots = [];
        else
            slots[slot] = null;
        Show();
    }

    public void Clear() => TakeOut(0);

    public void Show(int landedIn = -1)
    {
        foreach (var (index, cell) in mCombineBG.Index())
        {
            cell.Show(slots.ElementAtOrDefault(index), Main, isNeeded: index < slots.Length);
            if (index == landedIn)
                FlyingCell.Bump(cell.equipparent);
        }
    }

    protected override void Created()
    {
        foreach (var (index, cell) in mCombineBG.Index())
            cell.OnButtonClick = _ => OnCombineDown?.Invoke(index);
    }

    int FindEmpty()
    {
        for (int i = 0; i < slots.Length; i++)
            if (slots[i] == null)
                return i;
        return -1;
    }
}
