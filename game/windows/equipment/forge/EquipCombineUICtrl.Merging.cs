namespace Kilnheart;

// Choosing what is merged. The first choice stays with the player and rises; the others are used up.
public sealed partial class EquipCombineUICtrl
{
    public EquipCombineParent mCombineParent = null!;
    public ButtonCtrl Button_Combine = null!;

    EquipCombineOne.State MergeStateOf(BagEntry entry)
    {
        if (mCombineParent.Main is not { } main)
            return EquipCombineOne.State.Free;
        return mCombineParent.SlotOf(entry) switch
        {
            0 => EquipCombineOne.State.Main,
            > 0 => EquipCombineOne.State.Material,
            _ when !entry.IsLike(main) || entry.Piece is { IsWear: true } => EquipCombineOne.State.Locked,
            _ => mCombineParent.IsFull ? EquipCombineOne.State.Free : EquipCombineOne.State.Fitting,
        };
    }

    void OnClickToMerge(BagOneCtrl cell)
    {
        var entry = cell.Entry;
        if (mCombineParent.SlotOf(entry) is >= 0 and var filled)
            TakeOut(filled);
        else if (!entry.CanRise)
            TipsUIManager.Instance.ShowText("Level_Full_Unable");
        else if (entry.Piece is { IsWear: true } && mCombineParent.Main != null)
            TipsUIManager.Instance.ShowText("已装备物品不能作为合成使用");
        else if (mCombineParent.Put(entry) is >= 0 and var slot)
        {
            mInfinity.Refresh();
            Flying.Fly(entry, FlyingCell.MiddleOf(cell.Node), mCombineParent.PlaceOf(slot), () => OnLanded(slot));
        }
    }

    void OnClickSlot(int slot)
    {
        if (mCombineParent.IsFilled(slot))
            TakeOut(slot);
        else
            TipsUIManager.Instance.ShowText(GuideText());
    }

    void OnLanded(int slot)
    {
        mCombineParent.Show(landedIn: slot);
        PresentAnvil();
        FlyingCell.Bump(Button_Combine.Node);
    }

    void TakeOut(int slot)
    {
        Flying.Land();
        mCombineParent.TakeOut(slot);
        mInfinity.Refresh();
        ShowAnvil();
    }

    void Merge()
    {
        Flying.Land();
        if (!mCombineParent.IsFull)
            return;
        var main = mCombineParent.Main!.Value;
        var before = main.Likeness();
        Smithy.Merge(
            mCombineParent.Things,
            returns =>
            {
                InitUI(null);
                EquipCombineUpUICtrl.Open(new(before, main, returns));
            }
        );
    }
}
