using Engine.Assets;
using Engine.Physics;

namespace Kilnheart;

/// <summary>The player's actor. There is exactly one in a run.</summary>
public sealed partial class EntityHero : EntityBase
{
    /// <summary>Seconds after a hit in which no other one lands.</summary>
    public const float HitIntervalSeconds = .5f;

    const int BareHandsWeapon = 1000;
    const float ShieldedDamage = .4f;
    const float CameraLagAtDoor = 1.2f;
    const float CameraSpeedAtDoor = 5;
    const int RowsUnderIdleButtons = 2;

    /// <summary>For testers: its attacks fire no bullets.</summary>
    public bool CloseAttack;

    /// <summary>Steers it in the idle battle, which plays itself.</summary>
    IdleWalk? idleWalk;

    /// <summary>The ring under its feet, with the arrow that shows where the stick points.</summary>
    public Node? FootDirection { get; private set; }

    static bool PlaysItself =>
        GameLogic.BattleData.GetMode() == GameMode.eChallengeHangUp
        && HangUpManager.Instance is { isHangUpChallengeModel: false } or { canCreateAssistHero: true };

    /// <summary>Heals a living hero.</summary>
    public void AddHp(long num)
    {
        if (GetIsDead())
            return;
        m_EntityData.ChangeHP(this, num);
        OnChangeHP(this, m_EntityData.MaxHP);
    }

    /// <summary>For testers.</summary>
    public void TestMaxHp()
    {
        m_EntityData.MaxHP = 99999;
        m_EntityData.CurrentHP = m_EntityData.MaxHP;
        OnChangeHP(this, m_EntityData.MaxHP);
    }

    /// <summary>Goes through the door: behind the curtain the next room is built. The last door ends the run.</summary>
    public void TriggerDoor()
    {
        var game = GameLogic.Release.Game;
        if (GetIsDead() || game.RoomState == RoomState.Throughing || GameLogic.Room?.IsBattleLoad() != true)
            return;
        // At once, so that a second touch of the door cannot skip a room.
        game.SetRoomState(RoomState.Throughing);
        game.JoyEnable(false);
        WindowUI.ShowLoading(LoadNextRoom, OnCurtainOpening, OnCurtainOpen, BattleLoadProxy.LoadingType.eMiss);
    }

    protected override void OnInitBefore() => GameLogic.Entities.SetSelf(this);

    protected override void OnCreateModel()
    {
        if (GameLogic.BattleData.GetMode() != GameMode.eBombField)
            FootDirection = Template.Make("Game/Player/FootDirection", Node);
    }

    protected override void OnInit()
    {
        InitControls(PlaysItself ? new MoveControl() : new MoveControlHero(), new HeroAttackControl());
        m_EntityData.HittedInterval = HitIntervalSeconds;
        SetSuperArmor(true);
        m_AttackCtrl.SetRotate(0);
        OnLevelUp += OnLevelUpEvent;
        if (HangUpManager.Instance.isHangUpModel)
            m_EntityData.Modify_Invincible(true);
    }

    protected override void StartInit()
    {
        m_EntityData.InitExp();
        m_EntityData.ExcuteAttributes("AttackSpeed%", (long)(m_EntityData.attribute.AttackSpeed.Value * 10000));
        var equipSkills = LocalSave.Instance.Equip_GetSkills();
        foreach (int skillId in equipSkills)
            AddSkillOverLying(skillId);
        bool playsItself = PlaysItself; // choosing the weapon ends an assist hero's creation
        InitWeapon(ChooseWeapon());
        InitSkillList(equipSkills);
        if (playsItself)
        {
            bool isTrial = HangUpManager.Instance.isHangUpChallengeModel; // it has the whole screen
            idleWalk = new IdleWalk(this, waitsForShot: false, coveredRows: isTrial ? 0 : RowsUnderIdleButtons);
        }
    }

    protected override void OnDeInitLogic()
    {
        OnGotoNextRoom();
        m_EntityData.DeinitExp();
        DeInitSuperSkill();
    }

    protected override void UpdateProcess(float delta)
    {
        base.UpdateProcess(delta);
        m_AttackCtrl.UpdateProgress();
        idleWalk?.UpdateMove();
    }

    protected override void UpdateFixed()
    {
        m_MoveCtrl.UpdateProgress();
        UpdateTestKeys();
    }

    protected override HittedData OnHittedData(HittedData data, bool bulletthrough, float bulletangle)
    {
        if (m_EntityData.GetFrontShield() && !bulletthrough && IsHitFromFront(bulletangle))
        {
            data.type = EHittedType.eDefence;
            data.hitratio = ShieldedDamage;
        }
        return data;
    }

    protected override void TriggerEnterExtra(Collider other)
    {
        if (other.Node.Layer == LayerManager.Map && other.Node.Tag == "Map_Door")
            TriggerDoor();
    }

    partial void UpdateTestKeys();

    /// <summary>An assisting hero of the idle mode brings its own weapon.</summary>
    static int ChooseWeapon()
    {
        var idle = HangUpManager.Instance;
        int role = 0;
        if (idle.HaveAssistHero() && idle.canCreateAssistHero)
        {
            idle.canCreateAssistHero = false;
            role = idle.chooseAssistRoleId;
        }
        int weapon = LocalSave.Instance.Equip_GetWeapon1(role);
        return weapon == 0 ? BareHandsWeapon : weapon;
    }

    static void LoadNextRoom()
    {
        TipsManager.Instance.Clear();
        GameLogic.Release.Mode.EnterDoor();
    }

    void OnCurtainOpening()
    {
        CameraControlM.Instance.SetCameraPosition(position - Vector3.UnitZ * CameraLagAtDoor);
        CameraControlM.Instance.SetCameraSpeed(CameraSpeedAtDoor);
    }

    static void OnCurtainOpen()
    {
        GameLogic.Release.Game.JoyEnable(true);
        CameraControlM.Instance.ResetCameraSpeed();
        GameLogic.Release.Game.SetRoomState(RoomState.Runing);
    }
}
