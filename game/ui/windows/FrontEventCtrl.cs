using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Lets a window come and go, also while the game is paused.</summary>
public sealed class FrontEventCtrl : Component
{
    const string Clips = "UIPanel/ACommon/FrontEventCtrl";

    /// <summary>It fills the screen: it fades instead of popping.</summary>
    public bool IsPage;

    Group? mCanvasGroup;
    StatePlayer? ani;
    bool bInit;

    public void Init()
    {
        if (bInit)
            return;
        bInit = true;
        mCanvasGroup = Get<Group>() ?? Node.Add<Group>();
        ani = Get<StatePlayer>() ?? Node.Add<StatePlayer>(a => (a.Set, a.Unscaled) = (Clips, true));
    }

    public void Play(bool show)
    {
        Init();
        mCanvasGroup!.TakesHits = show; // one that is on its way out is closed already
        if (IsPage)
            ani!.Play(show ? "Page_Show" : "Page_Hide");
        else
            ani!.Play(show ? "FrontEvent_Show" : "FrontEvent_Hide");
    }
}
