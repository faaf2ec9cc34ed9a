using Engine.Drawing;

namespace Kilnheart;

/// <summary>A line from its node to another one that trembles anew in every frame.</summary>
public sealed class Bowstring : Component
{
    const float JitterPerBudget = .1f;
    const float FinestDetail = .01f;

    /// <summary>A piece with a smaller budget than this stays straight.</summary>
    public float detail = 1;

    /// <summary>The budget of the whole string. Each half of a piece gets half of its budget.</summary>
    public float displacement = 15;
    public float yOffset;
    public Node end = null!;

    Line lineRenderer = null!;

    protected override void Created() => lineRenderer = Get<Line>()!;

    protected override void Frame()
    {
        var lift = Vector3.UnitY * yOffset;
        lineRenderer.Count = 0;
        Split(Node.Position + lift, end.Position + lift, displacement);
        Append(end.Position + lift);
    }

    void Split(Vector3 from, Vector3 to, float budget)
    {
        if (budget < Math.Max(detail, FinestDetail))
        {
            Append(from);
            return;
        }
        var middle = (from + to) / 2 + new Vector3(Jitter(), Jitter(), Jitter()) * JitterPerBudget * budget;
        Split(from, middle, budget / 2);
        Split(middle, to, budget / 2);
    }

    void Append(Vector3 point)
    {
        lineRenderer.Count++;
        lineRenderer[lineRenderer.Count - 1] = point;
    }

    static float Jitter() => GameLogic.Random(-.5f, .5f);
}
