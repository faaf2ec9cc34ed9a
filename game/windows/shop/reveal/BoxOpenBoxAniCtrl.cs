using Engine.Animation;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>The chest that drops onto its dais, rattles and springs open.</summary>
public sealed class BoxOpenBoxAniCtrl : Component
{
    public enum BoxState
    {
        BoxOpenOpen = 101,
        BoxOpenStand,
        BoxOpenShow,
    }

    const float RattleAt = .9f;
    const float BurstAt = 1.65f;
    const float BurstSeconds = .2f;

    /// <summary>The large chest.</summary>
    public StatePlayer Ani_Box = null!;

    /// <summary>The normal chest.</summary>
    public StatePlayer Ani_Box2 = null!;

    /// <summary>The light that streams out while it stands open.</summary>
    public Node Glow = null!;
    public Node boxshowone = null!;
    public Particles effect_open = null!;

    StatePlayer Shown => Ani_Box.Node.Active ? Ani_Box : Ani_Box2;

    /// <summary>Everything up to the moment in which the lid flies up. The caller goes on from there.</summary>
    public Tween Open(DiamondChest chest)
    {
        Node.Active = true;
        Node.LocalScale = Vector3.One;
        Ani_Box.Node.Active = chest.IsLarge;
        Ani_Box2.Node.Active = !chest.IsLarge;
        Glow.Active = false;
        boxshowone.Active = false;
        effect_open.Node.Active = false;
        SoundUIType.eChestLands.Play();
        Play(BoxState.BoxOpenShow);
        return Tweens.Sequence(this).At(RattleAt, () => Play(BoxState.BoxOpenOpen)).At(BurstAt, Burst);
    }

    public void StandOpen()
    {
        Play(BoxState.BoxOpenStand);
        Glow.Active = true;
    }

    void Play(BoxState state) => Shown.Play(state.ToString());

    void Burst()
    {
        SoundUIType.eChestOpens.Play();
        effect_open.Node.Active = true;
        effect_open.Play();
        boxshowone.Active = true;
        boxshowone.FadeTo(0, BurstSeconds).From(1f).Ease(Ease.In);
    }
}
