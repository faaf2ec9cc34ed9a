namespace Kilnheart;

/// <summary>A lob with an arc of its own, which may come down short of its aim or beyond it.</summary>
public class BulletParabolaBase : BulletBase
{
    public float ArcHeight = 2;

    /// <summary>The range of what is added to the distance of its aim.</summary>
    public float PosOffsetMin;
    public float PosOffsetMax;
    public float ShortestThrow;

    protected override void OnInit() => Parabola_MaxHeight = ArcHeight;

    public override void SetTarget(EntityBase? entity, int size = 1)
    {
        base.SetTarget(entity, size);
        float offset = GameLogic.Random(PosOffsetMin, MathF.Max(PosOffsetMin, PosOffsetMax));
        SetPosFromTarget(MathF.Max(PosFromStart2Target + offset, ShortestThrow));
    }
}
