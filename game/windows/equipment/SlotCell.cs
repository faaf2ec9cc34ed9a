using Engine.Interface;

namespace Kilnheart;

/// <summary>A place for a chosen thing. While it is masked it shows only a ghost of what it waits for.</summary>
public abstract class SlotCell : BagOneCtrl
{
    public const float GhostOpacity = .3f;

    public bool bMask { get; private set; }

    public void ShowMask(bool show)
    {
        bMask = show;
        EquipIcon?.ShowLevel(!show);
        equipparent.Get<Group>()!.Opacity = show ? GhostOpacity : 1;
    }
}
