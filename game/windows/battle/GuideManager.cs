namespace Kilnheart;

/// The tutorials.
public sealed partial class GuideManager
{
    /// None before Init.
    public GuideCard? mCard { get; private set; }
    public GuideEquip? mEquip { get; private set; }
    public void Init() { }

    /// One that points at the elements of a page, one after the other.
    public abstract partial class GuideUIBase
    {
        /// 0 before it has begun.
        public int process;
        public virtual void StartGuide() { }
    }
    public sealed partial class GuideCard : GuideUIBase;
    public sealed partial class GuideEquip : GuideUIBase { public bool isRoleGuide; }
}

/// A pointer at something to tap.
public sealed partial class GuideNoMaskCtrl : Component;
/// One offer of the mystic shop.
public partial class BlackItemOnectrl : Component;
