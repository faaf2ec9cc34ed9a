using Engine.Animation;
using Engine.Physics;

namespace Kilnheart;

/// <summary>A pickup's jump to where it will lie. Nothing touches it on the way. The arc is its model's clip.</summary>
public sealed class GoodsDrop : Component
{
    /// <summary>The share of the jump at which the pickup first touches the ground.</summary>
    const float TouchdownShare = .8f;

    public string JumpAnimation = "GoodsJump";
    public float Drop_jumpTime = .67f;
    public Collider m_Box = null!;
    public StatePlayer Drop_ani = null!;

    Action? mDropEndAction;
    Vector3 start;
    Vector3 end;
    double Drop_StartTime;
    bool moving;
    bool touchedDown = true;

    public void SetDropEnd(Action action) => mDropEndAction = action;

    public void DropInitLast(Vector3 origin, Vector3 target)
    {
        start = origin with { Y = 0 };
        end = target with { Y = 0 };
        Node.Position = start;
        Drop_StartTime = Updater.AliveTime;
        moving = true;
        touchedDown = false;
        m_Box.On = false;
        Drop_ani.Play(JumpAnimation);
    }

    /// <summary>Leaves the pickup's place to its flight, which may begin before the jump is over.</summary>
    public void LetGo() => moving = false;

    protected override void Frame()
    {
        if (m_Box.On)
            return;
        float seconds = Clock.Since(Drop_StartTime);
        float share = seconds / Drop_jumpTime;
        if (moving)
            Node.Position = Vector3.Lerp(start, end, Math.Min(share, 1)) with { Y = Node.Position.Y };
        if (share > TouchdownShare && !touchedDown)
        {
            touchedDown = true;
            mDropEndAction?.Invoke();
        }
        m_Box.On = seconds > Drop_jumpTime + SettingDebugMediator.AbsorbDelay / 1000f;
    }
}
