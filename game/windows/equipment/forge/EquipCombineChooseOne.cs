using Engine.Interface;

namespace Kilnheart;

/// <summary>One slot of a merge.</summary>
public sealed class EquipCombineChooseOne : SlotCell
{
    /// <param name="main">None while no merge has begun.</param>
    /// <param name="isNeeded">False for a slot more than this merge takes.</param>
    public void Show(BagEntry? thing, BagEntry? main, bool isNeeded)
    {
        Get<Group>()!.Opacity = isNeeded || main == null ? 1 : GhostOpacity;
        equipparent.Active = isNeeded;
        if (!isNeeded)
            return;
        Init(thing ?? main!.Value.Likeness());
        ShowMask(thing == null);
    }
}
