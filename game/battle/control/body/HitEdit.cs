using Engine.Animation;

namespace Kilnheart;

/// <summary>How an actor's body takes a hit: the course of its white flash, and the wobble of its clay.</summary>
public sealed class HitEdit : PauseObject
{
    public enum EHittedScaleAnimation
    {
        eNone,
        jelly_likebat,
        jelly_likeflower,
        jelly_likestone,
        jelly_likeghost,
        jelly_likestonesmall1,
        jelly_likestonesmall2,
    }

    public enum EHittedPositionAnimation
    {
        eNone,
        pos_likestone,
    }

    /// <summary>A squash by a share of the height, which swings to and fro and dies away.</summary>
    readonly record struct Wobble(float Depth, float Swings, float Seconds);

    const float RattleSeconds = .2f;
    const float RattleSwings = 3;
    const float RattleReach = .08f;

    /// <summary>Full white for an instant, then gone quickly, so that rapid hits never hide the body.</summary>
    static readonly Curve flashCurve = new(new(0, 1), new(.15f, .85f, -2, -2), new(.5f, .15f, -1, -1), new(1, 0));

    public float HittedWhiteTime = .3f;
    public float HittedWhiteMax = 1;
    public EHittedScaleAnimation HittedScaleAnimation;
    public EHittedPositionAnimation HittedPositionAnimation;

    BodyMask? body;
    Wobble wobble;
    float wobbleSecondsLeft;
    float rattleSecondsLeft;

    /// <summary>The hero neither flashes nor wobbles.</summary>
    public void Init(EntityBase entity)
    {
        if (entity.IsSelf)
            return;
        body = entity.m_Body;
        wobble = HittedScaleAnimation switch
        {
            EHittedScaleAnimation.jelly_likebat => new(Depth: .22f, Swings: 2, Seconds: .3f),
            EHittedScaleAnimation.jelly_likeflower => new(Depth: .2f, Swings: 2.5f, Seconds: .4f),
            EHittedScaleAnimation.jelly_likestone => new(Depth: .07f, Swings: 1.5f, Seconds: .2f),
            EHittedScaleAnimation.jelly_likeghost => new(Depth: -.2f, Swings: 1.5f, Seconds: .4f),
            EHittedScaleAnimation.jelly_likestonesmall1 => new(Depth: .12f, Swings: 1.5f, Seconds: .22f),
            EHittedScaleAnimation.jelly_likestonesmall2 => new(Depth: .16f, Swings: 2, Seconds: .26f),
            _ => default,
        };
    }

    /// <summary>How white the body is some seconds after a hit, from 0 to 1.</summary>
    public float GetHittedWhiteByTime(float time) =>
        time < 0 ? 1
        : time > HittedWhiteTime ? 0
        : flashCurve.At(time / HittedWhiteTime) * HittedWhiteMax;

    public bool IsHittedWhiteEnd(float time) => time >= HittedWhiteTime;

    /// <summary>Starts the wobble, or starts it anew.</summary>
    public void HittedAnimationCallBack() => wobbleSecondsLeft = wobble.Seconds;

    /// <summary>Rattles the body sideways, if it is of a kind that rattles.</summary>
    public void HittedPosAni() =>
        rattleSecondsLeft = HittedPositionAnimation == EHittedPositionAnimation.eNone ? 0 : RattleSeconds;

    protected override void UpdateProcess()
    {
        if (wobbleSecondsLeft > 0 && body.Exists())
            UpdateWobble(body);
        if (rattleSecondsLeft > 0 && body.Exists())
            UpdateRattle(body.RotateMask);
    }

    void UpdateRattle(Node visible)
    {
        rattleSecondsLeft = Math.Max(0, rattleSecondsLeft - Clock.Delta);
        float left = rattleSecondsLeft / RattleSeconds;
        visible.LocalPosition = visible.LocalPosition with
        {
            X = RattleReach * left * MathQel.Sin(left * RattleSwings * 360),
        };
    }

    void UpdateWobble(BodyMask body)
    {
        wobbleSecondsLeft = Math.Max(0, wobbleSecondsLeft - Clock.Delta);
        float left = wobbleSecondsLeft / wobble.Seconds;
        body.SetStretch(1 - wobble.Depth * left * MathQel.Cos((1 - left) * wobble.Swings * 360));
    }
}
