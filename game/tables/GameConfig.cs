using System.Text.Json;
using Kilnheart;

namespace TableTool;

public partial class Config_configModel
{
    /// <summary>
    /// The setting, rounded to a whole number where one is asked for (halves to the even neighbour) and kept within its
    /// range; 0 where there is none.
    /// </summary>
    public T GetValue<T>(int id)
        where T : struct, INumber<T> =>
        GetBeanById(id) is { } row
            ? T.CreateSaturating(typeof(T) == typeof(float) ? row.Value : MathF.Round(row.Value))
            : default;
}

/// <summary>The numbers that tune the game, by name.</summary>
public static partial class GameConfig
{
    public const int HeroModeStage = 10,
        HPItemCount = 4;
    const string ConfigFolder = "data/config",
        ConfigFile = "game_config.json";

    static JsonElement? config_game;
    static int maxkeycount = -1,
        adkeycount = -1;

    static GameConfig() => Game.Resetting += Forget;

    public static MapGoodData MapGood { get; private set; } = new();

    /// <summary>As if the program had just started: for tools and tests.</summary>
    internal static void Forget()
    {
        MapGood = new();
        config_game = null;
        maxkeycount = -1;
        adkeycount = -1;
    }

    public static T GetValue<T>(int id)
        where T : struct, INumber<T> => LocalModelManager.Instance.Config_config.GetValue<T>(id);

    static int Int(int id) => GetValue<int>(id);

    static float Float(int id) => GetValue<float>(id);

    /// <summary>The rating window comes instead of the game-over window exactly once.</summary>
    public static bool GetCanOpenRateUI() => LocalSave.Instance.SaveExtra.overopencount == Int(10);

    /// <summary>Whether a killing hit is survived this time.</summary>
    public static bool GetFirstDeadRecover() => GameLogic.Roll(Int(20) / 100f);

    // ---- bullets
    public static float GetArrowEject() => Float(30);

    public static float GetReboundHit() => Float(40);

    public static float GetReboundSpeed() => Float(41);

    // ---- rooms and runs
    public static int GetDemonMin() => Int(60);

    public static int GetDemonPerHit() => Int(61);

    public static int Get100AttackValue() => Int(70);

    public static int Get100HPValue() => Int(71);

    public static float GetCoin1Wave() => Float(80);

    public static int GetFirstShopStartStage() => Int(90);

    public static int GetRebornCount() => Int(91);

    /// <summary>The price of the next revive rises with those used.</summary>
    public static int GetRebornDiamond() => Int(92 + GetRebornCount() - GameLogic.BattleData.GetRebornCount());

    public static int GetTrapHitBase() => Int(2001);

    /// <summary>Rooms 1 to 10 give 1, 11 to 20 give 2, up to 4, and again.</summary>
    public static int GetMapStyleID(int RoomID) => (RoomID - 1) / 10 % 4 + 1;

    // ---- drops and chests
    public static int GetEquipGuide_alllayer() => Int(120);

    public static float GetEquipDropMaxRate() => Float(130);

    public static int GetHarvestMaxDay() => Int(140);

    public static int GetBoxDropGold() => Int(1011);

    public static int GetBoxChooseGold(LocalSave.TimeBoxType type) => Int((int)type);

    public static long GetBoxChooseTime(LocalSave.TimeBoxType type) => GetValue<long>((int)type + 10);

    public static int GetTimeBoxTime(LocalSave.TimeBoxType type) => Int((int)type + 10);

    public static float GetEquipUpgradeSellRatio() => Float(1041);

    public static float GetEquipOneRatio() => Float(1042);

    public static int GetEquipUnlockTalentLevel() => Int(3001);

    public static int GetEquipExpUnlockTalentLevel() => Int(3002);

    public static int BattleAdUnlockTalentLevel => Int(3003);

    // ---- stamina; a file on the device may change four of these
    public static short GetKeyTrustCount() => GetValue<short>(150);

    public static int GetMaxKeyCount() => Cached(ref maxkeycount, 1001, "key_max");

    public static int GetMaxKeyStartCount() => TryGet_Game("key_max_start", out int count) ? count : Int(1001) * 2;

    public static int GetKeyRecoverTime() => TryGet_Game("key_recover_second", out int seconds) ? seconds : Int(1002);

    public static int GetModeLevelKey() => Int(1003);

    public static int GetAdKeyCount() => Cached(ref adkeycount, 1004, "ad_key_max");

    public static int GetKeyBuyDiamond() => Int(1043);

    static int Cached(ref int kept, int id, string name)
    {
        if (kept >= 1)
            return kept;
        kept = TryGet_Game(name, out int other) ? other : Int(id);
        return kept;
    }

    public static bool TryGet_Game(string name, out int result)
    {
        Init_Game();
        result = 0;
        return config_game is { } all
            && all.TryGetProperty(name, out var member)
            && member.ValueKind == JsonValueKind.Number
            && member.TryGetInt32(out result)
            && IsAmount(name, result);
    }

    static bool IsAmount(string name, int value)
    {
        if (value > 0)
            return true;
        Log.Once($"{ConfigFile}: {name} is {value}, and has to be above 0. The game's own number counts.");
        return false;
    }

    /// <summary>Reads the file until it holds an object.</summary>
    public static void Init_Game()
    {
        if (config_game != null)
            return;
        var text = FileUtils.GetConfig(ConfigFile);
        if (text == "")
            return;
        try
        {
            var all = JsonDocument.Parse(text).RootElement;
            if (all.ValueKind == JsonValueKind.Null)
                return;
            if (all.ValueKind == JsonValueKind.Object)
            {
                config_game = all;
                return;
            }
        }
        catch (JsonException)
        { /* as a file that is no object */
        }
        Log.Once($"{ConfigFile} is no JSON object. The game's own numbers count.");
        Engine.Files.Preferences.Set($"{ConfigFolder}/{ConfigFile}1", "");
    }

    /// <summary>
    /// What the room changes: traps, healing, and what defence is worth in it. Made anew at each door.
    /// </summary>
    public sealed class MapGoodData
    {
        string[] attributes = [];
        readonly EntityAttributeBase.ValueFloatBase HPAddPercent = new();
        readonly EntityAttributeBase.ValueBase TrapHit = new();
        long StandardDefence;

        public void Init(long healthOfHero)
        {
            TrapHit.InitValueCount((long)(GetTrapHitBase() / 100f * healthOfHero));
            int room = GameLogic.BattleData.Room ?? 0;
            var mode = GameLogic.BattleData.mModeData;
            (attributes, StandardDefence) =
                room < 1 || mode == null ? ([], 0) : (mode.GetMapAttributes(), mode.GetMapStandardDefence());
            if (room < 1)
                HPAddPercent.InitValuePercent(0);
            AddAttributes();
        }

        // A room that says nothing of healing leaves it as the room before had it.
        void AddAttributes()
        {
            long? healing = null;
            foreach (var text in attributes)
            {
                var data = Goods_goods.GetGoodData(text);
                if (data.goodType == ConstString.GoodsType.HPAddPercent)
                    healing = (healing ?? 0) + data.value;
                else if (data.goodType == ConstString.GoodsType.Map_TrapHitPercent)
                    TrapHit.UpdateValuePercent(data.value);
            }
            if (healing is { } sum)
                HPAddPercent.InitValuePercent(sum);
        }

        public float GetHPAddPercent() => HPAddPercent.Value;

        public long GetTrapHit() => TrapHit.Value;

        public long GetStandardDefence() => StandardDefence;
    }
}
