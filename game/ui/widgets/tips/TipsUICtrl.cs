using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One tip: it pops up, rises and fades, also while the game is paused.</summary>
public sealed class TipsUICtrl : Component
{
    const float RiseSeconds = 1.5f;

    /// <summary>It lies over other texts, so it stays solid for as long as it is read.</summary>
    const float ReadSeconds = 1.6f;
    const float FadeSeconds = .3f;

    static readonly Vector3 endpos = new(0, 100, 0);

    public Label Text1 = null!;
    Group canvasgroup = null!;
    Tween? seq;
    float widestPlate;
    float rims;

    protected override void Created()
    {
        canvasgroup = Get<Group>() ?? Node.Add<Group>();
        widestPlate = Node.Rect!.Width;
        var padding = Text1.Node.Parent!.Get<Row>()!.Padding;
        rims = padding.X + padding.Z;
    }

    public void Init(string value, Colour color)
    {
        Text1.Colour = color;
        Init(value);
    }

    public void Init(string value)
    {
        Write(value);
        Init();
    }

    /// <summary>A long text takes lines of equal length. The plate is as wide as they are.</summary>
    void Write(string value)
    {
        Text1.Text = value;
        Text1.Node.Rect!.Width = widestPlate - rims;
        Node.Rect!.Width = MathF.Ceiling(Text1.Laid.Size.X) + rims;
    }

    /// <summary>Plays anew.</summary>
    public void Init()
    {
        seq?.Kill();
        Node.LocalPosition = default;
        canvasgroup.Opacity = 1;
        Node.LocalScale = new(.5f);
        seq = Tweens
            .Sequence(this)
            .Unscaled()
            .Then(Node.MoveInsideTo(endpos, RiseSeconds).Ease(Ease.QuintOut))
            .And(Node.ScaleTo(1, .45f))
            .At(ReadSeconds, Node.FadeTo(0, FadeSeconds))
            .Call(() => TipsUIManager.Instance.Cache(Node));
    }

    /// <summary>Stands where it is, and goes back to its pool after a second.</summary>
    public void InitNotAni(string value)
    {
        seq?.Kill();
        Write(value);
        canvasgroup.Opacity = 1;
        seq = Tweens.Sequence(this).Unscaled().Wait(1).Call(() => GameLogic.EffectCache(Node));
    }
}
