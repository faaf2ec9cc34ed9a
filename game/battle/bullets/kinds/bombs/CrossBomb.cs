using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// A bomb that bursts into a cross along the axes of the room, up to its walls. The two box colliders are the arms.
/// </summary>
public abstract class CrossBomb : BulletBase
{
    const int BlastEffectId = 1005015;

    /// <summary>From tip to tip.</summary>
    const float CrossSpan = 11;

    /// <summary>Seconds in which the cross grows to its full size.</summary>
    public float BombTime = .5f;

    /// <summary>What is seen of the blast, and of where it will reach.</summary>
    public Node blast = null!;
    public Node warning = null!;

    LineStrip[] arms = [];
    SpriteView[] warningLines = [];
    float? burstAge;

    protected bool IsBursting => burstAge != null;

    protected override bool bFlyCantHit => true;

    protected override void AwakeInit()
    {
        Parabola_MaxHeight = 4;
        arms = [.. blast.GetAllBelow<LineStrip>(inactiveToo: true)];
        warningLines = [.. warning.GetAllBelow<SpriteView>(inactiveToo: true)];
    }

    protected override void OnInit()
    {
        burstAge = null;
        blast.Active = false;
        warning.Active = false;
    }

    public override void SetTarget(EntityBase? entity, int size = 1)
    {
        const float ShortestThrow = 3;
        base.SetTarget(entity, size);
        SetPosFromTarget(MathF.Max(PosFromStart2Target, ShortestThrow));
    }

    protected void Burst()
    {
        burstAge = Age;
        Halt();
        PlayEffect(BlastEffectId);
        BulletModelShow(false);
        Node.Position = Node.Position.AtHeight(0);
        Node.Rotation = Quaternion.Identity;
        warning.Active = false;
        blast.Active = true;
        SetSpan(0);
        BoxEnable(true);
    }

    protected override void OnFrame()
    {
        if (burstAge is not { } start)
            ShowWarning();
        else if (HasReached(start + BombTime))
            base.overDistance();
        else
            SetSpan(CrossSpan * (Age - start) / BombTime);
    }

    void ShowWarning()
    {
        float wayLeft = Speed > 0 ? PosFromStart2Target - CurrentDistance : 0;
        warning.Active = true;
        warning.Position = (Node.Position + moveDirection * wayLeft).AtHeight(0);
        warning.Rotation = Quaternion.Identity;
        foreach (var line in warningLines)
        {
            float ahead = Reach(warning, line.Node.Forward);
            float behind = Reach(warning, -line.Node.Forward);
            line.Size = line.Size with { Y = ahead + behind };
            line.Node.LocalPosition = (line.Node.Forward * (ahead - behind) / 2).AtHeight(line.Node.LocalPosition.Y);
        }
    }

    void SetSpan(float span)
    {
        boxList[0].Size = boxList[0].Size with { X = span };
        boxList[1].Size = boxList[1].Size with { Z = span };
        foreach (var arm in arms)
            arm.SetLength(MathF.Min(span / 2, Reach(blast, arm.Node.Forward)));
    }

    /// <summary>How far the cross reaches from its middle in a direction.</summary>
    static float Reach(Node middle, Vector3 way)
    {
        var from = middle.Position.AtHeight(BulletRedLineCtrl.RayHeight);
        RayCastManager.CastMinDistance(from, way, fly: true, out float room);
        return MathF.Min(CrossSpan / 2, room);
    }
}

/// <summary>The Countess and Young Vesuvia: bursts as soon as it lands, or whatever else ends its flight.</summary>
public sealed class Bullet5060 : CrossBomb
{
    protected override void ParabolaOver() => overDistance();

    protected override void overDistance()
    {
        if (!IsBursting && !Ended)
            Burst();
    }
}
