using Engine.App;
using Engine.Text;

namespace Kilnheart;

/// <summary>Every text that the player sees, by its id, in the language chosen.</summary>
public sealed partial class LanguageManager
{
    static readonly string[] mStageIndexs = ["I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI", "XII"];
    readonly Dictionary<string, Language_lauguage> m_LanguageList =
        LocalModelManager.Instance.Language_lauguage.GetBeanDic();

    string? code;

    public SystemLanguage CurrentLanguage
    {
        get;
        private set
        {
            field = value;
            code = CodeOf(value);
            Fonts.Language = TypographyOf(code);
        }
    }

    public LanguageManager()
    {
        int chosen = PlayerPrefsEncrypt.GetInt("LocalLanguage", -1);
        CurrentLanguage = chosen >= 0 ? (SystemLanguage)chosen : Device.Language;
        if (chosen < 0 && CurrentLanguage == SystemLanguage.Chinese)
            CurrentLanguage = SystemLanguage.ChineseSimplified;
    }

    /// <summary>
    /// The text with its places %s1, %s2 ... or {0}, {1} ... filled, and its words in the forms that these numbers ask
    /// for. An id without a text is reported and shown as it is.
    /// </summary>
    public string GetLanguageByTID(string tid, params object?[] args)
    {
        if (!m_LanguageList.TryGetValue(tid, out var row))
        {
            SdkManager.Bugly_Report("GetLanguageByTID", Utils.FormatString("TID:[{0}] is not invalid.", tid));
            return tid;
        }
        string written = GetString(row).Replace("\\n", "\n"); // before the values, which may hold C:\Users\nina
        string text = PluralForms.Choose(written, GetLanguageString(), args);
        for (int n = 1; n <= args.Length; n++)
        {
            string place = "%s" + n,
                formatPlace = "{" + (n - 1) + "}",
                value = Digits.Written(args[n - 1]);
            if (written.Contains(place))
                text = text.Replace(place, value);
            else if (written.Contains(formatPlace))
                text = text.Replace(formatPlace, value);
            else
                SdkManager.Bugly_Report(
                    "LanguageManager.GetLanguageByTID",
                    $"{CurrentLanguage} tid:{tid} dont have {place}"
                );
        }
        if (text.Contains("%s" + (args.Length + 1)))
            SdkManager.Bugly_Report("LanguageManager.GetLanguageByTID", $" tid:{tid} need more args!!!!");
        return text;
    }

    public string GetString(Language_lauguage row) =>
        code switch
        {
            "CN_s" => row.CN_s,
            "CN_t" => row.CN_t,
            "FR" => row.FR,
            "DE" => row.DE,
            "ID" => row.ID,
            "JP" => row.JP,
            "KR" => row.KR,
            "PT_BR" => row.PT_BR,
            "RU" => row.RU,
            "ES_ES" => row.ES_ES,
            "AB" => row.AB,
            _ => row.EN,
        };

    public SystemLanguage GetLanguage() => CurrentLanguage;

    public string GetLanguageString() => code ?? "EN";

    /// <summary>The tags of the languages whose texts are set by rules of their own.</summary>
    static string TypographyOf(string? code) =>
        code switch
        {
            "CN_s" => "zh-Hans",
            "CN_t" => "zh-Hant",
            "JP" => "ja",
            "AB" => "ar",
            "FR" => "fr",
            _ => "",
        };

    internal static string? CodeOf(SystemLanguage language)
    {
        foreach (var (one, code) in m_LanguageIDMap)
            if (one == language)
                return code;
        return null;
    }

    /// <summary>Takes one of the codes of languagedic; every window hears of it.</summary>
    public void ChangeLanguage(string language)
    {
        foreach (var (one, code) in m_LanguageIDMap)
        {
            if (code != language)
                continue;
            CurrentLanguage = one;
            Debugger.Log("change language -> " + one);
            PlayerPrefsEncrypt.SetInt("LocalLanguage", (int)one);
            Facade.Instance.SendNotification(NotifyConst.PUB_LANGUAGE_UPDATE);
            return;
        }
    }

    public string Level => GetLanguageByTID("EquipUI_Level");
    public string Count => GetLanguageByTID("EquipUI_Count");

    /// <summary>Empty where a piece has no trait of its own.</summary>
    public string GetEquipSpecialInfo(int equipid) =>
        m_LanguageList.ContainsKey("装备特性描述" + equipid) ? GetLanguageByTID("装备特性描述" + equipid) : "";

    public string GetSkillName(int skillId) => SkillText("技能名称", skillId);

    public string GetSkillContent(int skillId) => SkillText("技能描述", skillId);

    public string GetRomanNumber(int value) => value is >= 1 and <= 12 ? mStageIndexs[value - 1] : "";

    public string GetSecond(int second) => GetLanguageByTID("倒计时_s", second);

    public string GetStageLayer(int MaxLevel)
    {
        var (stage, layer) = LocalSave.Instance.mStage.GetLayerBoxStageLayer(MaxLevel);
        return GetLanguageByTID("stagelist_stage_layer", stage, layer);
    }

    // A skill without a row keeps its number as the text's, so that the gap shows.
    string SkillText(string kind, int skillId) =>
        GetLanguageByTID(kind + (LocalModelManager.Instance.Skill_skill.GetBeanById(skillId)?.SkillIcon ?? skillId));
}
