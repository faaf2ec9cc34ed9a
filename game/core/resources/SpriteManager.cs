/*
 * Turns an id or a name into a sprite by pairing it with an atlas name and handing both to
 * ResourceManager.GetSprite, whose answer goes back unchanged, null included. Number overloads
 * make a name through Plain and then use the same atlas as their string twins. Currencies go
 * through a table first, GetSkillIconByID through a skill row. GetMap alone picks its atlas at run
 * time, from the style of the current room, so one sprite name can give different pictures.
 */
using Engine.App;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// Every sprite that the game asks for by a number or a name. What is missing is reported, and none comes back.
/// </summary>
public static class SpriteManager
{
    static readonly NumberTexts numbers = new("{0}");
    /// <summary>
    /// Free_Ad maps to "Currency_AdRemove", so a sprite's name can't be built from the enum name. A
    /// new currency needs its own entry here, or it falls through to gold.
    /// </summary>
    static readonly Dictionary<CurrencyType, string> PropPath = new()
    {
        [CurrencyType.Gold] = "Currency_Gold",
        [CurrencyType.Diamond] = "Currency_Diamond",
        [CurrencyType.Key] = "Currency_Key",
        [CurrencyType.Reborn] = "Currency_Reborn",
        [CurrencyType.DiamondBoxNormal] = "Currency_DiamondBoxNormal",
        [CurrencyType.DiamondBoxLarge] = "Currency_DiamondBoxLarge",
        [CurrencyType.Equip_Random_Quality_3] = "Currency_Equip_Random_Quality_3",
        [CurrencyType.Equip_Random_Quality_4] = "Currency_Equip_Random_Quality_4",
        [CurrencyType.Equip_Random_Quality_5] = "Currency_Equip_Random_Quality_5",
        [CurrencyType.Equip_Random_Quality_6] = "Currency_Equip_Random_Quality_6",
        [CurrencyType.Equip_Random_Quality_7] = "Currency_Equip_Random_Quality_7",
        [CurrencyType.EquipExp_Random] = "Currency_EquipExp_Random",
        [CurrencyType.Free_Ad] = "Currency_AdRemove",
    };

    public static Sprite? GetUICommon(string name) => ResourceManager.GetSprite("uicommon", name);

    /// <summary>A currency without an icon of its own shows gold.</summary>
    public static Sprite? GetUICommonCurrency(CurrencyType type)
    {
        if (PropPath.TryGetValue(type, out var name))
            return GetUICommon(name);
        // Reached only when the table has no entry for the type. The report doesn't end the call,
        // so the caller still asks for a picture.
        SdkManager.Bugly_Report(
            "SpriteManager",
            Utils.FormatString("GetUICommonCurrency[{0}] is not in ConstString.PropPath", type)
        );
        return GetUICommon("Currency_Gold");
    }

    public static Sprite? GetMain(string name) => ResourceManager.GetSprite("mainui", name);

    public static Sprite? GetBattle(string name) => ResourceManager.GetSprite("battleuis", name);

    public static Sprite? GetSkillIcon(int id) => ResourceManager.GetSprite("skillicon", Plain(id));

    /// <summary>
    /// Takes the skill's id, not its icon's: the row's SkillIcon is the number that GetSkillIcon
    /// turns into a name. An id without a row gives null before any atlas is asked.
    /// </summary>
    public static Sprite? GetSkillIconByID(int skillid) =>
        LocalModelManager.Instance.Skill_skill.GetBeanById(skillid) is { } row ? GetSkillIcon(row.SkillIcon) : null;

    public static Sprite? GetCard(int id) => GetCard(Plain(id));

    public static Sprite? GetCard(string name) => ResourceManager.GetSprite("cardui", name);

    public static Sprite? GetCharUI(string? name) => ResourceManager.GetSprite("charui", name);

    public static Sprite? GetGem(int gemid) => GetGem(Plain(gemid));

    public static Sprite? GetGem(string name) => ResourceManager.GetSprite("gems", name);

    /// <summary>
    /// The id passes through WeaponOf before it becomes a name, so the sprite asked for may carry
    /// another number. The string overload skips that step and takes its name as it stands.
    /// </summary>
    public static Sprite? GetEquip(int equipid) => GetEquip(Plain(ArabicTwins.WeaponOf(equipid)));

    public static Sprite? GetEquip(string name) => ResourceManager.GetSprite("equips", name);

    public static Sprite? GetHeroIcon(int id) => GetHeroIcon(Plain(id));

    public static Sprite? GetHeroIcon(string name) => ResourceManager.GetSprite("heroicon", name);

    public static Sprite? GetSuperIcon(int id) => ResourceManager.GetSprite("supericon", Plain(id));

    public static Sprite? GetRoleIcon(string name) => ResourceManager.GetSprite("roleicon", name);

    public static Sprite? GetRoleKuangIcon(string name) => ResourceManager.GetSprite("rolekuangicon", name);

    public static Sprite? GetMercenaryIcon(string name) => ResourceManager.GetSprite("mercenary", name);

    public static Sprite? GetStageDropIcon(string name) => ResourceManager.GetSprite("stageDropIcon", name);

    /// <summary>A picture that differs from place to place, such as one of the atlas "map0101".</summary>
    public static Sprite? GetMap(string spriteName) => ResourceManager.GetSprite("map" + GetStylePrefix(), spriteName);

    /// <summary>Four digits; "0101" outside of runs.</summary>
    public static string GetStylePrefix() =>
        GameLogic.Hold?.BattleData.Room is { } room
            ? LocalModelManager.Instance.Stage_Level_stagechapter.GetStyleString(room)
            : "0101";

    /// <summary>At least two digits.</summary>
    public static string getIDString(int id) => id <= 9 ? "0" + Plain(id) : Plain(id);

    /// <summary>
    /// No padding: 7 becomes "7", which getIDString then turns into "07", while 10 stays "10".
    /// </summary>
    static string Plain(int id) => numbers[id];
}
