using Engine.Drawing;

namespace Kilnheart;

public partial class EntityBase
{
    /// <summary>An effect on this node starts at the actor's middle, and stays behind.</summary>
    const int LeftBehindNode = 8;
    const float BurrowedHeight = -1;

    /// <summary>Optional marks for whether the hero has a clear line of fire to it.</summary>
    public Node? CantHitTarget;
    public Node? HitTarget;

    // Request counts: true adds one, false takes one away, and the thing is shown above zero.
    int showhpcount = 1;
    int showmeshcount = 1;
    bool bCanHit = true;

    /// <summary>The node that the effect table's Node column names.</summary>
    public Node? GetKetNode(int index) =>
        index switch
        {
            1 => m_Body.Body,
            2 or LeftBehindNode => m_Body.EffectMask,
            3 => m_Body.HPMask,
            4 => m_Body.FootMask,
            5 => m_Body.HeadMask,
            6 => m_Body.BulletHitMask,
            7 => m_HPSlider?.Node,
            9 => Node,
            _ => null,
        };

    /// <summary>
    /// Plays an effect on the node that its row names; the place counts only for a row without one. The id 0 is no effect.
    /// </summary>
    public Node? PlayEffect(int fxId, Vector3? at = null, Quaternion? rotation = null)
    {
        if (fxId == 0 || Child == null)
            return null;
        if (LocalModelManager.Instance.Fx_fx.GetBeanById(fxId) is not { } row)
        {
            SdkManager.Bugly_Report("EntityBase_Ctrl", Utils.FormatString("PlayEffect[{0}] is null.", fxId));
            return null;
        }
        var node = GetKetNode(row.Node);
        // What follows an actor goes with it through the doors, and so is no effect of the room.
        var effect =
            node == null || row.Node == LeftBehindNode
                ? GameLogic.PlayEffect(row.Path, node?.Position ?? at ?? position)
                : GameLogic.PlayEffect(row.Path, node);
        effect?.Rotation = rotation ?? Quaternion.Identity;
        return effect;
    }

    /// <summary>Hangs a lasting effect on the node that its row names. The caller gives it back. None without a row.</summary>
    public Node? GetEffect(int fxId) =>
        Child != null && LocalModelManager.Instance.Fx_fx.GetBeanById(fxId) is { } row
            ? GameLogic.PlayEffect(row.Path, GetKetNode(row.Node) ?? Node)
            : null;

    /// <summary>The puff in which a body goes. A boss makes more of it.</summary>
    public void PlayDeathPuff()
    {
        var puff = GameLogic.PlayEffect("Effect/Battle/eff_die", m_Body.DeadNode.Position);
        puff?.LocalScale = new Vector3(Math.Max(1, m_Body.Radius * 1.7f));
        puff?.Find("Crumbs")!.Get<Particles>()!.Colour = m_Body.MainColour;
        if (Type == EntityType.Boss)
            PlayBossDeath();
    }

    public void PlaySound(int soundid)
    {
        if (soundid != 0)
            GameLogic.Sound?.PlayHitted(soundid, position, volume: -1);
    }

    public void PlayHittedSound() => PlaySound(m_Data.HittedEffectID);

    public void ShowHP(bool show)
    {
        showhpcount += show ? 1 : -1;
        ApplyHPShown();
    }

    public void ShowMesh(bool show)
    {
        if (Child == null)
            return;
        showmeshcount += show ? 1 : -1;
        Child.SetLayerOfAll(GetMeshShow() ? LayerManager.Player : LayerManager.Hide);
    }

    public bool GetMeshShow() => showmeshcount > 0;

    /// <summary>So deep in the ground that nobody can aim at it.</summary>
    public bool IsBurrowed => position.Y < BurrowedHeight;

    public void ShowEntity(bool show)
    {
        ShowHP(show);
        ShowMesh(show);
        SetCollider(show);
    }

    /// <summary>For challenges that hide distant monsters. It makes one request, however often it is called.</summary>
    public void ShowChallengeEntity(bool show)
    {
        if (show == showchallenge)
            return;
        showchallenge = show;
        ShowHP(show);
        ShowMesh(show);
        mHitCtrl.SetUnseen(!show);
    }

    public void SetCanHit(bool value)
    {
        if (value == bCanHit)
            return;
        bCanHit = value;
        CantHitTarget?.Active = !value;
        HitTarget?.Active = value;
    }

    public bool GetIsInCamera() => Child != null && m_Body.GetIsInCamera();

    /// <summary>The ground shakes. The last boss of a fight also leaves a burst.</summary>
    void PlayBossDeath()
    {
        bool endsFight =
            m_Data.Divide == 0 && !GameLogic.Entities.GetEntities().Exists(static one => one.Type == EntityType.Boss);
        GameNode.CameraShake(endsFight ? CameraShakeType.FirstDrop : CameraShakeType.Crit);
        if (endsFight)
            GameLogic.PlayEffect("Effect/Boss/Death", position.AtHeight(0));
    }

    void ApplyHPShown() => m_HPSlider?.ShowHP(showhpcount > 0);
}
