using Engine.Interface;

namespace Kilnheart;

/// <summary>One slot of a merge.</summary>
public sealed class EquipCombineChooseOne : SlotCell
{
    /// <summary>Asks for a thing as long as no merge has begun.</summary>
    public Node Sign = null!;

    /// <param name="main">None while no merge has begun.</param>
    /// <param name="isNeeded">False for a slot more than this merge takes.</param>
    public void Show(BagEntry? thing, BagEntry? main, bool isNeeded)
    {
        Get<Group>()!.Opacity = isNeeded || main == null ? 1 : GhostOpacity;
        equipparent.Active = isNeeded;
        Sign.Active = main == null;
        if (!isNeeded)
            return;
        Init(thing ?? main!.Value.Likeness());
        ShowMask(thing == null);
    }
}
