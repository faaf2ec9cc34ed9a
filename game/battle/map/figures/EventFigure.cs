using Engine.Animation;
using Engine.Physics;

namespace Kilnheart;

/// <summary>Someone who rises in a room, and opens a window a moment after the hero has walked up.</summary>
public abstract class EventFigure : Component
{
    const float SecondsBeforeWindow = .3f;

    /// <summary>A figure whose collider is off at first can't be touched for so long: it may rise under the hero's feet.</summary>
    const float SecondsUntouchable = 1.5f;

    public WindowID windowID;

    /// <summary>The clip with which it goes. Played backward it is its entrance.</summary>
    public string MissAction = "Event_Angel_Miss";
    public float anispeed = 1;
    public ClipPlayer ani = null!;
    public GoodsEventEmojiCtrl eMojiCtrl = null!;
    public SphereCollider mSphere = null!;

    protected override void Created()
    {
        if (!mSphere.On)
            this.After(SecondsUntouchable, () => mSphere.On = true);
        if (windowID == WindowID.WindowID_EventBlackShop)
            SdkManager.send_event_mysteries(
                "APPEAR",
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                coins: 0,
                gems: 0,
                result: "",
                reason: ""
            );
    }

    protected override void FirstFrame() => ani.PlayAt(MissAction, -anispeed);

    protected sealed override void TriggerEntered(Collider other)
    {
        if (!IsHero(other) || !AcceptsTouch())
            return;
        eMojiCtrl.Near();
        Tweens.Kill(this);
        OpenSoon();
    }

    protected static bool IsHero(Collider other) => other.Node == GameLogic.Self?.Node;

    protected virtual bool AcceptsTouch() => true;

    protected virtual void OnWindowOpened() { }

    void OpenSoon() => Tweens.Sequence(this).Wait(SecondsBeforeWindow).Call(Open);

    void Open()
    {
        if (GameLogic.Self?.GetIsDead() != false || WindowUI.IsWindowOpened(windowID))
            return;
        if (GameLogic.IsPauseHeld)
        {
            OpenSoon(); // another window has opened in this very step: cups and wheels would cover it, and wait for it
            return;
        }
        WindowUI.ShowWindow(windowID);
        OnWindowOpened();
    }
}
