namespace Kilnheart;

/// <summary>Fish in goggles: a bar across its way, with a ball at each end, that widens as it flies.</summary>
public class Bullet1076 : BulletBase
{
    const float WidenSeconds = 1;
    const float FullWidth = 2;
    const float BallDiameter = .4f;

    Node? left;
    Node? right;
    Node? line;

    protected override void OnInit()
    {
        left ??= childMesh?.Find("left");
        right ??= childMesh?.Find("right");
        line ??= childMesh?.Find("line");
        OnFrame();
    }

    protected override void OnFrame()
    {
        float width = FullWidth * MathQel.Clamp01(Age / WidenSeconds);
        boxList[0].Size = boxList[0].Size with { X = width + BallDiameter };
        line?.LocalScale = new(1, 1, width);
        left?.LocalPosition = Vector3.UnitX * (-width / 2);
        right?.LocalPosition = Vector3.UnitX * (width / 2);
    }
}

/// <summary>Paper crane: the bar also turns about its middle.</summary>
public sealed class Bullet1093 : Bullet1076
{
    const float DegreesPerFrame = 5;

    protected override void OnFrame()
    {
        base.OnFrame();
        Node.Turn(new(0, DegreesPerFrame * FramesPassed, 0));
    }
}
