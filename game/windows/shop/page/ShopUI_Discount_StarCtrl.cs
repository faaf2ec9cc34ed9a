namespace Kilnheart;

/// <summary>A star that grows, turns and shrinks for ever. Each begins after a wait of its own, in seconds.</summary>
public sealed class ShopUI_Discount_StarCtrl : Component
{
    const float HalfTurnSeconds = 1;
    const float RestSeconds = .33f;

    public float delaytime_min;
    public float delaytime_max;

    protected override void Created()
    {
        Node.LocalScale = Vector3.Zero;
        float shortest = Math.Max(0, delaytime_min);
        this.After(GameLogic.Random(shortest, Math.Max(shortest, delaytime_max)), Twinkle);
    }

    void Twinkle() =>
        Tweens
            .Sequence(this)
            .Then(Node.ScaleTo(1, HalfTurnSeconds).Ease(Ease.Linear))
            .And(HalfTurn())
            .Then(Node.ScaleTo(0, HalfTurnSeconds))
            .And(HalfTurn())
            .Wait(RestSeconds)
            .Repeat();

    Tween HalfTurn() => Node.TurnBy(new Vector3(0, 0, 180), HalfTurnSeconds).Ease(Ease.Linear);
}
