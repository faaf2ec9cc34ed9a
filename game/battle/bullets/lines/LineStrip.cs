using Engine.Drawing;

namespace Kilnheart;

/// <summary>A band along its node's z axis, of any length, with steps that run along it and a piece at its end.</summary>
public sealed class LineStrip : Component
{
    const float DimOpacity = .55f;

    public SpriteView Band = null!;
    public Node? End;

    [Engine.Assets.Optional]
    public Node[] Step = [];
    public float StepSpacing = 1;

    /// <summary>Units a second at which the steps run toward the end.</summary>
    public float ScrollSpeed;

    public float Length { get; private set; }

    /// <summary>See-through, and without the steps that run along it.</summary>
    public bool Dimmed
    {
        get;
        set
        {
            field = value;
            Band.Colour = Colour.White.WithAlpha(value ? DimOpacity : 1);
            PlaceSteps();
        }
    }

    public void SetLength(float length)
    {
        Length = length;
        Band.On = length > 0;
        Band.Size = Band.Size with { Y = length };
        if (End != null)
            End.LocalPosition = End.LocalPosition with { Z = length };
        PlaceSteps();
    }

    /// <summary>Sets the width as a share of the drawn one.</summary>
    public void SetWidth(float share) => Node.LocalScale = new(share, 1, 1);

    /// <summary>Lays the strip from one point of the world to another.</summary>
    public void Span(Vector3 from, Vector3 to)
    {
        Node.Position = from;
        if (from != to)
            Node.LookAt(to);
        SetLength(Vector3.Distance(from, to));
    }

    protected override void LateFrame()
    {
        if (ScrollSpeed != 0)
            PlaceSteps();
    }

    void PlaceSteps()
    {
        float margin = StepSpacing / 2;
        float first = margin + (float)(Updater.AliveTime * ScrollSpeed % StepSpacing);
        for (int i = 0; i < Step.Length; i++)
        {
            float along = first + i * StepSpacing;
            Step[i].Active = !Dimmed && along < Length - margin;
            if (Step[i].Active)
                Step[i].LocalPosition = Step[i].LocalPosition with { Z = along };
        }
    }
}
