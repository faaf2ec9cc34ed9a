using Engine.Animation;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>The smith beside the anvil.</summary>
public sealed class SmithCtrl : Component
{
    public ClipPlayer Figure = null!;
    public Particles Sparks = null!;

    Tween? resting;

    public void Strike()
    {
        SoundUIType.eReward.Play();
        Figure.PlayAnew("Strike");
        Sparks.Node.Active = true;
        Sparks.Play();
        resting?.Kill();
        resting = Tweens.Sequence(this).Wait(Figure.LengthOf("Strike")).Call(() => Figure.CrossFade("Wait"));
    }

    protected override void Disabled() => Sparks.Node.Active = false;
}
