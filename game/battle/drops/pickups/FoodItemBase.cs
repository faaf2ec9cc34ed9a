using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// A find that shows its icon, and once it lies there its name and a glow. The run has had it since it dropped.
/// </summary>
public abstract class FoodItemBase : FoodBase
{
    const int LandingSound = 5000013;

    public Node effectparent = null!;
    public SpriteView sprite = null!;

    EquipNameCtrl? mNameCtrl;

    protected override void Disabled()
    {
        base.Disabled();
        if (mNameCtrl.Exists() && !mNameCtrl.Doomed)
            GameLogic.EffectCache(mNameCtrl.Node);
        mNameCtrl = null;
    }

    protected override void OnDropEnd()
    {
        mNameCtrl?.Node.Active = true;
        effectparent.Active = true;
        GameLogic.Sound?.PlayBattleSpecial(LandingSound, Node.Position);
    }

    protected override void OnAbsorbStart() => effectparent.Active = false;

    /// <summary>Prepares the name and the glow, both hidden until it lands.</summary>
    protected void Dress(string labelPath, string name, Colour colour, Func<Node, Node?> makeGlow)
    {
        effectparent.Active = false;
        GameTools.DestroyChildren(effectparent);
        makeGlow(effectparent);
        mNameCtrl = GameLogic.EffectGet(labelPath)?.Get<EquipNameCtrl>();
        if (mNameCtrl == null)
            return;
        mNameCtrl.Node.Nest(GameNode.m_HP);
        mNameCtrl.Init(Node, name, colour);
        mNameCtrl.Node.Active = false;
    }
}
