namespace Kilnheart;

/// <summary>A line between two points that move. It only shows; whoever uses it deals the damage.</summary>
public abstract class LineEffect : Component
{
    LineStrip strip = null!;

    protected override void Created() => strip = Node.GetBelow<LineStrip>(inactiveToo: true)!;

    protected override void Enabled() => strip.SetLength(0);

    public void UpdateLine(Vector3 startpos, Vector3 endpos) => strip.Span(startpos, endpos);
}

/// <summary>The beam of a fire skill, which draws it anew in every frame.</summary>
public sealed class FireLineCtrl : LineEffect;
