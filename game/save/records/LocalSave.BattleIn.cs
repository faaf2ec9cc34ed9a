using System.Security.Cryptography;
using System.Text;

namespace Kilnheart;

// The run that can be resumed after the program has ended. Other modes have no record: then setters do nothing, and
// getters answer as at the start of a run.
public sealed partial class LocalSave
{
    /// <summary>Whether a run of this mode can be resumed.</summary>
    static bool CanGoOn(int mode) =>
        (GameMode)mode is GameMode.eLevel or Trial or GameMode.eChallengeHangUp or GameMode.eChallenge103;

    /// <summary>A run for an achievement. Challenges have the same mode, but start from the menu and can't be resumed.</summary>
    internal const GameMode Trial = GameMode.eChallenge101;

    static int PlayedMode =>
        (int)(
            GameLogic.Hold?.BattleData is { } battle && (battle.GetMode() != Trial || battle.Challenge_ismainchallenge)
                ? battle.GetMode()
                : GameMode.eNone
        );

    BattleInBase? mBattleIn;
    public BattleInBase? BattleIn => mBattleIn;
    public int BattleIn_Mode { get; private set; }

    /// <summary>
    /// A run is being resumed: true from the program's start until the hero stands in his room. So long the record stands:
    /// what rebuilds the hero must not change it. One who had fallen lies there until he is revived.
    /// </summary>
    public bool BattleIn_In { get; private set; }

    // Called at every hit: it must not leave garbage.
    void Change<T>(T value, Action<BattleInBase, T> change)
    {
        if (mBattleIn == null || BattleIn_In)
            return;
        change(mBattleIn, value);
        mBattleIn.Refresh();
    }

    // ---- at the start

    public void BattleIn_CheckInit()
    {
        BattleIn_InitInternal();
        if (mBattleIn != null)
            BattleIn_In = mBattleIn.GetHaveBattle();
    }

    public void BattleIn_InitInternal()
    {
        if (mBattleIn != null)
            return;
        BattleIn_Mode = SaveExtra.battleinmode;
        if (!CanGoOn(BattleIn_Mode))
            return;
        mBattleIn = BattleInBase.Get();
        mBattleIn.LevelInit();
        if (mBattleIn.IsIdentified)
            BattleIn_Mode = mBattleIn.mode;
    }

    /// <summary>Whether a run is being resumed. A record without a map is cleared.</summary>
    public bool BattleIn_GetIn()
    {
        if (BattleIn_In && string.IsNullOrEmpty(mBattleIn?.TmxID))
            BattleIn_NULL();
        return BattleIn_In;
    }

    public void BattleIn_NULL() => BattleIn_DeInit();

    public void BattleIn_DeInit()
    {
        mBattleIn?.DeInit();
        BattleIn_In = false;
    }

    public void BattleIn_UpdateIn() => BattleIn_In = false;

    // ---- at every start of a run

    public void BattleIn_Init()
    {
        BattleIn_InitInternal();
        if (!BattleIn_In)
            RefreshSkillCount(); // challenges and refused runs leave theirs behind
        BattleIn_InGame();
    }

    public void BattleIn_InGame()
    {
        if (mBattleIn == null)
            return;
        int mode = PlayedMode;
        if (CanGoOn(mode))
        {
            mBattleIn.CheckDifferentID();
            mBattleIn.bHaveBattle = true;
            mBattleIn.serveruserid = GetServerUserID();
            mBattleIn.activeid = GameLogic.BattleData.ActiveID;
            mBattleIn.levelmodel = (int)GameLauncher.Instance.curLevelModel;
            mBattleIn.stage = BattleModuleData.Level_CurrentStage;
            mBattleIn.hero = CurRole;
            mBattleIn.mode = mode;
            SaveExtra.battleinmode = BattleIn_Mode = mode;
            SaveExtra.Refresh();
        }
        else
            mBattleIn.bHaveBattle = false;
        mBattleIn.Refresh();
    }

    // ---- while it goes on

    /// <summary>Marks the run as resumable, unless its mode is none that can be resumed.</summary>
    public void BattleIn_SetHaveBattle(bool value) =>
        mBattleIn?.SetHaveBattle(value && (!GameLogic.InGame || CanGoOn(PlayedMode)));

    /// <summary>The hero has fallen, or stands again and the room goes on.</summary>
    public void BattleIn_SetFallen(bool fallen)
    {
        Change(fallen, static (run, fallen) => run.fallen = fallen);
        if (!fallen)
            BattleIn_UpdateFallenRoom(0, [], []);
    }

    public void BattleIn_UpdateGoldTurn() => Change(true, static (run, _) => run.bGoldTurn = true);

    public void BattleIn_UpdateRewardType(int type) => Change(type, static (run, type) => run.rewardtype = type);

    public void BattleIn_UpdateKills(Dictionary<int, int> monsters, Dictionary<int, int> bosses) =>
        Change(
            (monsters, bosses),
            static (run, killed) =>
            {
                run.kills = killed.monsters.Values.Sum();
                run.monsterkills = new(killed.monsters);
                run.bosskills = new(killed.bosses);
            }
        );

    public void BattleIn_AddHit(int room) =>
        Change(room, static (run, room) => run.hits[room] = run.hits.GetValueOrDefault(room) + 1);

    public void BattleIn_AddHeart(int room) =>
        Change(room, static (run, room) => run.hearts[room] = run.hearts.GetValueOrDefault(room) + 1);

    public void BattleIn_UpdatePlayedTime(int seconds) =>
        Change(seconds, static (run, seconds) => run.playedseconds = seconds);

    public void BattleIn_UpdateSuperSkill(float secondsToRecharge) =>
        Change(secondsToRecharge, static (run, seconds) => run.superrecharge = seconds);

    public void BattleIn_UpdatePickups(List<int> foods, List<int> coins) =>
        Change((foods, coins), static (run, lying) => (run.pickups, run.coins) = lying);

    /// <summary>What a room has given that is not cleared, and in which the hero lies.</summary>
    public void BattleIn_UpdateFallenRoom(float gold, Dictionary<int, int> monsters, Dictionary<int, int> bosses) =>
        Change(
            (gold, monsters, bosses),
            static (run, all) =>
            {
                run.goldbesidefallen = all.gold;
                run.monstersbesidefallen = Since(run.monsterkills, all.monsters);
                run.bossesbesidefallen = Since(run.bosskills, all.bosses);
            }
        );

    static Dictionary<int, int> Since(Dictionary<int, int> before, Dictionary<int, int> now) =>
        now.ToDictionary(one => one.Key, one => one.Value - before.GetValueOrDefault(one.Key));

    public void BattleIn_UpdateWeapon(int weapon) => Change(weapon, static (run, weapon) => run.weapon = weapon);

    public void BattleIn_UpdateLayer(int layer) => Change(layer, static (run, layer) => run.layer = layer);

    public void BattleIn_UpdateMaps(List<string> used, string? next) =>
        Change((used, next), static (run, maps) => (run.usedmaps, run.nextmap) = ([.. maps.used], maps.next));

    public void BattleIn_UpdateEnergy(long energy) => Change(energy, static (run, energy) => run.energy = energy);

    public void BattleIn_UpdateShields(long count, long value) =>
        Change((count, value), static (run, shields) => (run.shieldcount, run.shieldvalue) = shields);

    public void BattleIn_UpdateRescued() => Change(true, static (run, _) => run.rescued = true);

    public void BattleIn_UpdateMerchantCame() => Change(true, static (run, _) => run.merchantcame = true);

    public void BattleIn_EndOpening() => Change(false, static (run, due) => run.openingdue = due);

    public void BattleIn_OfferFirstSkill(bool open) => Change(open, static (run, open) => run.firstskilloffered = open);

    public void BattleIn_UpdateEvents(List<RoomEventOne> waiting) =>
        Change(waiting, static (run, waiting) => run.events = waiting);

    public void BattleIn_AnswerEvent(int room, int goodsId) =>
        Change(
            (room, goodsId),
            static (run, answered) =>
            {
                run.answeredevents.TryAdd(answered.room, []);
                run.answeredevents[answered.room].Add(answered.goodsId);
            }
        );

    /// <summary>Something has been taken of an offer that has more.</summary>
    public void BattleIn_TakePart(string offer, int part, List<TurnTableData> prizes) =>
        Change(
            (offer, part, prizes),
            static (run, taken) =>
            {
                run.openoffers.TryAdd(taken.offer, new() { prizes = taken.prizes });
                run.openoffers[taken.offer].taken.Add(taken.part);
            }
        );

    public void BattleIn_EndOffer(string offer) => Change(offer, static (run, offer) => run.openoffers.Remove(offer));

    public void BattleIn_UpdateRoomsLeft(int rooms) => Change(rooms, static (run, rooms) => run.roomsleft = rooms);

    public void BattleIn_UpdateTreasure(int id, int readySecond) =>
        Change((id, readySecond), static (run, used) => run.treasureready[used.id] = used.readySecond);

    public void BattleIn_UpdateDemonRatio(int room, int ratio) =>
        Change((room, ratio), static (run, demon) => (run.demonroom, run.demonratio) = demon);

    public void BattleIn_UpdateExp(float exp) => Change(exp, static (run, exp) => run.exp = exp);

    public void BattleIn_UpdateLevel(int level) => Change(level, static (run, level) => run.level = level);

    public void BattleIn_UpdateGold(float gold) => Change(gold, static (run, gold) => run.gold = gold);

    public void BattleIn_UpdateHP(long hp) => Change(hp, static (run, hp) => run.hp = hp);

    public void BattleIn_UpdateRoomID(int roomid) => Change(roomid, static (run, roomid) => run.RoomID = roomid);

    public void BattleIn_UpdateWaveId(int waveId) => Change(waveId, static (run, waveId) => run.WaveId = waveId);

    public void BattleIn_UpdateUseTime(int useTime) => Change(useTime, static (run, useTime) => run.useTime = useTime);

    public void BattleIn_UpdateResourcesID(int id) => Change(id, static (run, id) => run.ResourcesID = id);

    public void BattleIn_UpdateLayout(int layout) => Change(layout, static (run, layout) => run.layout = layout);

    public void BattleIn_UpdateTmxID(string tmxid) => Change(tmxid, static (run, tmxid) => run.TmxID = tmxid);

    public void BattleIn_UpdateStage() =>
        Change(BattleModuleData.Level_CurrentStage, static (run, chapter) => run.stage = chapter);

    public void BattleIn_UpdateSkill(int skillid) =>
        Change(skillid, static (run, skillid) => run.AddSkill(run.skillids, skillid));

    public void BattleIn_RemoveSkill(int skillid) => Change(skillid, static (run, skillid) => run.RemoveSkill(skillid));

    public void BattleIn_AddLevelUpTaken() => Change(true, static (run, _) => run.levelupstaken++);

    public void BattleIn_UpdateGood(int goodid) => Change(goodid, static (run, goodid) => run.goodids.Add(goodid));

    public void BattleIn_UpdateLearnSkill(int skillid) =>
        Change(skillid, static (run, skillid) => run.AddSkill(run.learnskills, skillid));

    public void BattleIn_UpdateLevelUpSkills(int type, List<int>? skills) =>
        Change((type, skills), static (run, choice) => (run.leveluptype, run.levelupskills) = choice);

    public void BattleIn_UpdateFirstShop(List<bool> list) =>
        Change(list, static (run, list) => run.firstshopbuy = list);

    public void BattleIn_UpdatePotions(int id) => Change(id, static (run, id) => run.AddPotion(id));

    public void BattleIn_AddEquip(EquipOne one) => mBattleIn?.AddEquip(one);

    public void BattleIn_AddTreasureOne(TreasureCurrencyOne one) => mBattleIn?.AddTreasureOne(one);

    public void BattleIn_AddRebornSkill() => mBattleIn?.AddRebornSkill();

    public void BattleIn_AddRebornUI() => mBattleIn?.AddRebornUI();

    /// <summary>The player has declined a revive: only the result is left.</summary>
    public void BattleIn_DeclineRevive()
    {
        if (mBattleIn is not { } run)
            return;
        run.reborn_ui_count = GameConfig.GetRebornCount();
        run.Refresh();
    }

    public float BattleIn_GetExp() => mBattleIn?.exp ?? 0;

    public float BattleIn_GetGold() => mBattleIn?.gold ?? 0;

    public int BattleIn_GetLevel() => mBattleIn?.level ?? 1;

    public long BattleIn_GetEnergy() => mBattleIn?.energy ?? 0;

    public long BattleIn_GetHP() => mBattleIn?.hp ?? 0;

    public int BattleIn_GetRoomID() => mBattleIn?.RoomID ?? 0;

    /// <summary>An older save does not have it. Its hero had at least left the room before.</summary>
    public int BattleIn_GetLayer() => mBattleIn is { } run ? Math.Max(run.layer, run.RoomID - 1) : 0;

    public int BattleIn_GetLayout() => mBattleIn?.layout ?? 0;

    public List<string> BattleIn_GetUsedMaps() => mBattleIn?.usedmaps ?? [];

    public string? BattleIn_GetNextMap() => mBattleIn?.nextmap;

    public bool BattleIn_IsFallen() => mBattleIn?.fallen ?? false;

    public int BattleIn_GetWaveId() => mBattleIn?.WaveId ?? 0;

    public int BattleIn_UseTime() => mBattleIn?.useTime ?? 0;

    public int BattleIn_GetLevelUpType() => mBattleIn?.leveluptype ?? 0;

    /// <summary>Levels that the hero has gained and not yet chosen a skill for.</summary>
    public int BattleIn_GetLevelUpsDue() => mBattleIn is { } run ? Math.Max(0, run.level - 1 - run.levelupstaken) : 0;

    public int BattleIn_GetRebornSkill() => mBattleIn?.reborn_skill_count ?? 0;

    public int BattleIn_GetRebornUI() => mBattleIn?.reborn_ui_count ?? 0;

    public int BattleIn_GetResourcesID() => mBattleIn?.ResourcesID ?? 1;

    public string BattleIn_GetTmxID() => mBattleIn?.TmxID ?? "";

    public bool BattleIn_GetGoldTurn() => mBattleIn?.bGoldTurn ?? true;

    public List<int>? BattleIn_GetLevelUpSkills() => mBattleIn?.levelupskills is { Count: > 0 } skills ? skills : null;

    public List<bool> BattleIn_GetFirstShop() => mBattleIn?.firstshopbuy ?? [false, false];

    public bool BattleIn_GetMerchantCame() => mBattleIn?.merchantcame ?? false;

    /// <summary>The hero has never landed, so nothing has been offered for the start of the run.</summary>
    public bool BattleIn_IsOpeningDue() => mBattleIn?.openingdue ?? false;

    /// <summary>The offer of a first skill has been made and not been answered.</summary>
    public bool BattleIn_IsFirstSkillOffered() => mBattleIn?.firstskilloffered ?? false;

    public List<RoomEventOne> BattleIn_GetEvents() => mBattleIn?.events ?? [];

    public bool BattleIn_IsAnswered(int room, int goodsId) =>
        mBattleIn?.answeredevents.GetValueOrDefault(room)?.Contains(goodsId) ?? false;

    /// <summary>Null as long as nothing has been taken of it.</summary>
    public OpenOffer? BattleIn_GetOpenOffer(string offer) => mBattleIn?.openoffers.GetValueOrDefault(offer);

    /// <summary>The seed of an offer's draws. It is the same after a restart, whatever else has been met before.</summary>
    public int BattleIn_GetSeedOf(string offer) =>
        mBattleIn is { } run
            ? BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes($"{run.eventseed} {offer}")))
            : GameLogic.Random(0, int.MaxValue);

    public int BattleIn_GetHearts(int room) => mBattleIn?.hearts.GetValueOrDefault(room) ?? 0;

    public int BattleIn_GetRoomsLeft() => mBattleIn?.roomsleft ?? 0;

    /// <summary>The second of the run at which a treasure can be used again.</summary>
    public int BattleIn_GetTreasureReady(int id) => mBattleIn?.treasureready.GetValueOrDefault(id) ?? 0;

    /// <summary>How likely the demon is behind this room's boss; null before the hero has been hurt there.</summary>
    public int? BattleIn_GetDemonRatio(int room) =>
        mBattleIn is { } run && run.demonroom == room ? run.demonratio : null;

    public List<int>? BattleIn_GetPotions() => mBattleIn?.potions;
}
