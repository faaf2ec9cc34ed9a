namespace Kilnheart;

public enum BattleEndType
{
    EMAIN_GAMEOVER,
    EPAUSE,
}

// What happens in the game, for whoever will want to count it. Nobody does, and nothing leaves the device.
public static partial class SdkManager
{
    public static void send_event(string eventId) { }

    public static void send_app_end() { }

    public static void send_deadlayer(int layer) { }

    public static void send_event_http(string step) { }

    public static void send_event_page_show(WindowID windowid, string step) { }

    public static void send_event_revival(string result, int stage, int layer, int gems) { }

    public static void send_event_game_start(BattleSource source, int chapter) { }

    public static void send_event_game_end(
        int survive_times,
        BattleSource source,
        BattleEndType end_type,
        int coins,
        int equipment,
        int end_stage,
        int end_layer,
        int newbest,
        int exp,
        int levelupcount,
        int level
    ) { }

    public static void send_event_equipment(
        string step,
        int equipment,
        int count,
        int target_level,
        EquipSource source,
        int coins
    ) { }

    public static void send_event_talent(string step, int talent, int target_level, int coins) { }

    public static void send_event_mysteries(
        string step,
        int shoptype,
        int index,
        int equipment,
        int equipment1,
        int equipment2,
        int equipment3,
        int equipment4,
        int equipment5,
        int equipment6,
        int equipment7,
        int equipment8,
        int coins,
        int gems,
        string result,
        string reason
    ) { }

    public static void send_event_shop(string purchase, int coins, int gems, int equipment, int continue_count) { }

    public static void send_event_exchange(CoinExchangeSource source, int coins, int gems) { }

    public static void send_event_strength(string step, KeyBuySource source, string result, string reason, int gems) { }

    public static void send_event_ad(
        ADSource source,
        string step,
        int coins,
        int gems,
        string result,
        string reason
    ) { }

    public static void send_event_equip_combine(string step, int equipment, string result, string reason) { }

    public static void send_event_harvest(string step, string result, string reason, int coins, int gems) { }
}
