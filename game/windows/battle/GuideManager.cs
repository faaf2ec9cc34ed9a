namespace Kilnheart;

/// <summary>The tutorials.</summary>
public sealed partial class GuideManager
{
    /// <summary>None before Init.</summary>
    public GuideCard? mCard { get; private set; }
    public GuideEquip? mEquip { get; private set; }
    public GuideMercenary? mMercenary { get; private set; }
    public GuideCamps? mCamps { get; private set; }

    public void Init() { }

    /// <summary>One that points at the elements of a page, one after the other.</summary>
    public abstract partial class GuideUIBase
    {
        /// <summary>0 before it has begun.</summary>
        public int process;

        public virtual void StartGuide() { }

        /// <summary>It waits for its page, and nothing covers that.</summary>
        public virtual bool isCanGuide => false;
    }

    public sealed partial class GuideCard : GuideUIBase;

    public sealed partial class GuideMercenary : GuideUIBase;

    public sealed partial class GuideCamps : GuideUIBase;

    public sealed partial class GuideEquip : GuideUIBase
    {
        public bool isRoleGuide;
    }
}

/// <summary>A pointer at something to tap.</summary>
public sealed partial class GuideNoMaskCtrl : Component;

/// <summary>One offer of the mystic shop.</summary>
public partial class BlackItemOnectrl : Component;
