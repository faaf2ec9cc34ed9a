namespace Kilnheart;

/// The tutorials.
public sealed partial class GuideManager
{
    /// None before Init.
    public GuideCard? mCard { get; private set; }
    public GuideEquip? mEquip { get; private set; }
    public GuideMercenary? mMercenary { get; private set; }
    public GuideCamps? mCamps { get; private set; }
    public void Init() { }

    /// One that points at the elements of a page, one after the other.
    public abstract partial class GuideUIBase
    {
        /// 0 before it has begun.
        public int process;
        public virtual void StartGuide() { }
        /// It waits for its page, and nothing covers that.
        public virtual bool isCanGuide => false;
    }
    public sealed partial class GuideCard : GuideUIBase;
    public sealed partial class GuideMercenary : GuideUIBase;
    public sealed partial class GuideCamps : GuideUIBase;
    public sealed partial class GuideEquip : GuideUIBase { public bool isRoleGuide; }
}

/// A pointer at something to tap.
public sealed partial class GuideNoMaskCtrl : Component;
/// One offer of the mystic shop.
public partial class BlackItemOnectrl : Component;
