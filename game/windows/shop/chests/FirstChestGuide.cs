namespace Kilnheart;

/// <summary>Points the way to the first diamond chest: at the shop's tab, then at the chest.</summary>
public static class FirstChestGuide
{
    static GuideNoMaskCtrl? pointer;

    extension(LocalSave.GuideData guide)
    {
        /// <summary>Shows the pointer on a node if the tutorial stands at this step and a free chest waits.</summary>
        public bool CheckDiamondBox(Node t, int index)
        {
            if (
                index != guide.mDiamondBox
                || index is not (0 or 1)
                || LocalSave.Instance.GetDiamondBoxFreeCount(LocalSave.TimeBoxType.BoxChoose_DiamondNormal) <= 0
            )
                return false;
            guide.HidePointer();
            pointer = UIResourceCreator.Instance.GetGuideNoMask(t);
            return true;
        }

        /// <summary>Marks a step as done. Ignored unless it is the next one.</summary>
        public void SetIndex(int index)
        {
            if (index != guide.mDiamondBox + 1)
                return;
            guide.mDiamondBox = index;
            guide.HidePointer();
            guide.Refresh();
        }

        public void HidePointer()
        {
            if (pointer.Exists())
                pointer.Node.Destroy();
            pointer = null;
        }
    }
}
