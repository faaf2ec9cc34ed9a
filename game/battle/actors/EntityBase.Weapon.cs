namespace Kilnheart;

public partial class EntityBase
{
    const int LeftHand = 0;
    const int RightHand = 1;
    const int BothHands = 2;
    const int AttackSpeedSkill = 1300008;

    static readonly Dictionary<int, string?> handModels = [];

    readonly Node?[] weaponobjs = new Node?[2];
    EntityBase? m_HatredTargetP;

    public WeaponBase? m_Weapon { get; private set; }

    /// <summary>The model in the hand that attacks.</summary>
    public Node? m_WeaponHand { get; private set; }

    /// <summary>Whom it attacks. A dead target is replaced by the nearest opponent, unless it is the hero.</summary>
    public EntityBase? m_HatredTarget
    {
        get
        {
            if (m_HatredTargetP.Exists() && (m_HatredTargetP.IsSelf || !m_HatredTargetP.GetIsDead()))
                return m_HatredTargetP;
            return m_HatredTargetP = GameLogic.Entities.GetNearTarget(this);
        }
        set
        {
            if (IsSelf || value.IsAlive())
                m_HatredTargetP = value;
        }
    }

    /// <summary>Whom its summoning weapon brings, and where.</summary>
    public int CallID { get; private set; }
    public Vector3 CallEndPos { get; private set; }

    public void SetCallID(int id, Vector3 endpos)
    {
        CallID = id;
        CallEndPos = endpos;
    }

    public virtual void InitWeapon(int WeaponID)
    {
        m_Weapon = WeaponBase.Create(WeaponID);
        m_Weapon.Init(this, WeaponID);
    }

    public void ChangeWeapon(int WeaponID)
    {
        UninstallWeapon();
        InitWeapon(WeaponID);
        if (IsSelf)
            LocalSave.Instance.BattleIn_UpdateWeapon(WeaponID);
    }

    /// <summary>Fires, at the end of the wind-up.</summary>
    public void PlayAttack()
    {
        m_AniCtrl.SendEvent(AnimationCtrlBase.AttackEnd);
        m_Weapon?.Attack();
    }

    /// <summary>Puts the models of the current weapon into its hands.</summary>
    public void WeaponHandUpdate()
    {
        foreach (var model in weaponobjs)
            if (model.Exists())
                model.Destroy();
        Array.Clear(weaponobjs);
        m_WeaponHand = null;
        if (m_Weapon?.m_Data is not { } row)
            return;
        if (row.WeaponNode == BothHands)
            CreateWeapon(row.WeaponID, LeftHand);
        m_WeaponHand = CreateWeapon(row.WeaponID, row.WeaponNode is RightHand or BothHands ? RightHand : LeftHand);
    }

    public void WeaponHandShow(bool show)
    {
        if (m_WeaponHand.Exists())
            m_WeaponHand.Active = show;
    }

    /// <summary>Where a weapon's bullets start: 1 the feet, 2 the actor, from 10 on an extra muzzle, else the muzzle.</summary>
    public Node GetBulletCreateNode(int index) =>
        index switch
        {
            1 => m_Body.FootMask,
            2 => Node,
            >= 10 => m_Body.GetBullet(index - 10),
            _ => m_Body.LeftBullet,
        };

    void InitWeaponProptyBuff()
    {
        if (m_EntityData.attribute.DZ_AttackSpeed_AddPercent.Value > 0)
            AddSkill(AttackSpeedSkill);
    }

    void UninstallWeapon()
    {
        m_Weapon?.UnInstall();
        m_Weapon = null;
    }

    /// <summary>Most monsters' weapons have no model: the hand then stays empty.</summary>
    Node? CreateWeapon(int weaponId, int hand)
    {
        int modelId = ArabicTwins.WeaponOf(weaponId, LocalSave.Instance.CurRole);
        if (HandModelOf(modelId) is not { } path || GameLogic.EffectGet(path) is not { } model)
            return null;
        model.Nest(WeaponBase.GetWeaponNode(m_Body, hand));
        model.SetLayerOfAll(m_Body.Node.Layer);
        weaponobjs[hand] = model;
        m_Body.SetOrder();
        return model;
    }

    /// <summary>Looked for once: monsters change their weapon for every attack, and a miss searches the disk.</summary>
    static string? HandModelOf(int weaponId)
    {
        if (handModels.TryGetValue(weaponId, out string? known))
            return known;
        string path = "Game/WeaponHand/WeaponHand" + weaponId;
        return handModels[weaponId] = ResourceManager.TryLoad(path) ? path : null;
    }
}
