using Engine.Assets;

namespace Kilnheart;

/// <summary>Starts a run: makes its hero, its joystick and its room generator, and passes on what happens in its rooms.</summary>
public sealed partial class ReleaseModeManager
{
    public const string HeroTemplate = "Game/Player/PlayerNode";

    const int ScatterSound = 5000009;
    const float HeightBeforeDrop = 1000;

    /// <summary>What a hero gains in every run once it has changed to this class.</summary>
    static readonly Dictionary<int, string[]> transferBonuses = new()
    {
        [(int)RoleIds.role01_Transfer01] = ["BulletContinue + 1", "AttackSpeed% + 5", "CritRate% + 5"],
        [(int)RoleIds.role01_Transfer02] = ["Baby:Attack% + 5", "Baby:AttackSpeed% + 5", "Baby:CritRate% + 20"],
    };

    readonly DeadGoodMgr mDeadGoodMgr = new();
    GameMode mMode;
    Node? moveJoy;
    Node? goodsParent;

    /// <summary>The room generator raises it when the run moves on to another room.</summary>
    public Action<RoomGenerateBase.Room>? OnGotoNextRoom;

    /// <summary>None before a run is set up.</summary>
    public RoomGenerateBase? RoomGenerate { get; set; }

    static LocalSave Save => LocalSave.Instance;

    public GameMode GetMode() => mMode;

    public void SetModel(GameMode mode) => mMode = mode;

    public int GetCurrentRoomID() => RoomGenerate?.GetCurrentRoomID() ?? 0;

    public Node? GetMoveJoy() => moveJoy;

    /// <summary>Sets up a run of the battle window, or takes up the one that was interrupted.</summary>
    public void Init()
    {
        Prepare();
        OnGotoNextRoom += OnGotoNextRoomEvent;
        var hero = CreatePlayer();
        CameraControlM.Instance.ResetCameraPosition();
        Save.BattleIn_Restore();
        CreateJoy();
        SwitchMode();
        startdrop(hero);
    }

    /// <summary>For the room editor: has a generator that names the mode's maps, and starts nothing.</summary>
    public void InitEditorModel()
    {
        GameLogic.SetInGame(true);
        mMode = GameLogic.BattleData.GetMode();
        RoomGenerate = GeneratorOf(
            mMode is GameMode.eChallengeHangUp or GameMode.eChallenge103 ? mMode : GameMode.eLevel
        );
    }

    public void DeInit()
    {
        OnGotoNextRoom = null;
        mDeadGoodMgr.DeInit();
        RoomGenerate?.DeInit();
        RoomGenerate = null;
    }

    public void SetGoodsParent(Node parent) => goodsParent = parent;

    public void EnterDoor() => RoomGenerate?.EnterDoor();

    /// <summary>At each death of the hero, before any revive.</summary>
    public void PlayerDead() => RoomGenerate?.PlayerDead();

    /// <summary>Books pickups, and scatters them over the free cells within a radius.</summary>
    public void CreateGoods(Vector3 position, List<BattleDropData> drops, int radius)
    {
        GameLogic.Sound?.PlayBattleSpecial(ScatterSound, position);
        GameLogic.BattleData.Drop(drops);
        mDeadGoodMgr.StartDrop(position, drops, radius, goodsParent ?? GameNode.m_Room);
    }

    void Prepare()
    {
        GameLogic.SetInGame(true);
        mMode = GameLogic.BattleData.GetMode();
        if (!Save.BattleIn_GetIn())
            Save.BattleIn_DeInit(); // what happened after the end of the last run is none of this one
        GameLogic.Hold.BattleDataReset();
        GameLogic.SelfAttribute.ClearBattle();
        GameLogic.ForgetSkills();
    }

    static EntityHero CreatePlayer()
    {
        GameLogic.SelfAttribute.Init();
        var hero = CreateHero(Save.CurRole);
        AddPowersOfRole(hero);
        return hero;
    }

    static void AddPowersOfRole(EntityHero hero)
    {
        foreach (string bonus in transferBonuses.GetValueOrDefault(Save.GetRoleTransfer(Save.CurRole), []))
            hero.m_EntityData.ExcuteAttributes(bonus);
        hero.InitSuperSkill(SuperSkillBase.OfHero(Save.CurRole));
    }

    static EntityHero CreateHero(int role)
    {
        var hero = Template.Make(HeroTemplate, GameNode.m_Battle)!.Get<EntityHero>()!;
        hero.Init(role);
        hero.SetPosition(new Vector3(0, HeightBeforeDrop, 0));
        GameLogic.SelfAttribute.InitBabies();
        return hero;
    }

    void CreateJoy()
    {
        moveJoy = Template.Make("Game/UI/MoveJoy", GameNode.m_Joy)!;
        moveJoy.Active = false;
    }

    static void startdrop(EntityHero hero) => hero.Node.Add<HeroDropCtrl>().StartDrop(hero);

    void SwitchMode()
    {
        // The last tutorial room ends the tutorial as it is entered, but still leads to the chapter's first room.
        bool isInLastTutorialRoom = Save.BattleIn_GetIn() && RoomGenerateLevelGuide.IsMapOf(Save.BattleIn_GetTmxID());
        if (GameLogic.Hold.Guide.IsTutorialRun() || isInLastTutorialRoom)
            StartGenerator(new RoomGenerateLevelGuide());
        else
            SwitchModeNotGuide();
        RoomGenerate?.SetGuideEndAction(GuideEndAction);
    }

    void SwitchModeNotGuide() => StartGenerator(GeneratorOf(mMode));

    /// <summary>The tutorial's last door leads into the first room of the run's own mode.</summary>
    void GuideEndAction()
    {
        RoomGenerate?.DeInit();
        SwitchModeNotGuide();
        EnterDoor();
    }

    void StartGenerator(RoomGenerateBase? generator)
    {
        RoomGenerate = generator;
        if (generator == null)
        {
            SdkManager.Bugly_Report(
                nameof(ReleaseModeManager),
                $"SwitchModeNotGuide In {nameof(ReleaseModeManager)} the GameNode.{mMode} is not achieve!"
            );
            return;
        }
        generator.Init();
        generator.StartGame();
    }

    static RoomGenerateBase? GeneratorOf(GameMode mode) =>
        mode switch
        {
            GameMode.eLevel => new RoomGenerateLevel(),
            GameMode.eGold1 => new RoomGenerateGold1(),
            GameMode.eChest1 => new RoomGenerateChest1(),
            GameMode.eChallenge101 or GameMode.eBombField => new RoomGenerateChallenge101(),
            GameMode.eChallenge102 => new RoomGenerateChallenge102(),
            GameMode.eChallenge103 => new RoomGenerateChallenge103(),
            GameMode.eChallenge104 => new RoomGenerateChallenge104(),
            GameMode.eChallengeHangUp => new RoomGeneraterHangUp(),
            GameMode.eBombDodge => new RoomGenerateBombDodge(),
            GameMode.eFlyDodge => new RoomGenerateFlyDodge(),
            GameMode.eMatchDefenceTime => new RoomGenerateMatchDefenceTime(),
            _ => null,
        };

    void OnGotoNextRoomEvent(RoomGenerateBase.Room room)
    {
        GameLogic.MapEffects.MapCache();
        SkillAloneAttrGoodBase.OnGotoNextRoom(room);
        mDeadGoodMgr.DeInit();
    }
}
