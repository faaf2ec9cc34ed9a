using System.Globalization;
using System.Text.Json;
using Engine.App;
using Engine.Input;

namespace Kilnheart;

/// <summary>
/// Brings the game up: first the screen, then every service in its fixed order, at the end the first window.
/// </summary>
public sealed class GameStart : Component
{
    const float ExitTime = 2,
        HintHeight = .12f;

    double touchtime = double.NegativeInfinity;

    protected override void Created()
    {
#if !DEBUG
        Debugger.enable = false; // the question itself would write a line
        Debugger.enable = Log.Notes = ServerDataControl.instance.IsCode;
#endif
        if (GameLauncher.Instance.TimeUrl != "")
            this.Run(AskTime());
    }

    // A server that is slow, silent or wrong holds nothing up.
    IEnumerator<Wait> AskTime()
    {
        var answer = WebRequests.Post(GameLauncher.Instance.TimeUrl);
        yield return Wait.Until(() => answer.IsCompleted);
        if (!answer.IsCompletedSuccessfully)
        {
            Debugger.Log(answer.Exception?.GetBaseException().Message ?? "The time server did not answer.");
            yield break;
        }
        Debugger.Log(answer.Result);
        if (ReadTime(answer.Result) is not { } time)
            yield break;
        GameLauncher.Instance.curServeTime = time;
        Debugger.Log("curServeTime:" + time);
    }

    internal static long? ReadTime(string reply)
    {
        try
        {
            using var json = JsonDocument.Parse(reply);
            if (
                json.RootElement.ValueKind == JsonValueKind.Object
                && json.RootElement.TryGetProperty("sysTime2", out var text)
                && text.ValueKind == JsonValueKind.String
                && DateTime.TryParseExact(
                    text.GetString(),
                    "yyyy-MM-dd HH:mm:ss",
                    CultureInfo.InvariantCulture,
                    DateTimeStyles.None,
                    out var time
                )
            )
                return (long)(time - DateTime.UnixEpoch).TotalSeconds;
        }
        catch (JsonException) { }
        return null;
    }

    /// <summary>The order matters: each may use what stands before it.</summary>
    protected override void FirstFrame()
    {
#if DEBUG
        PeltoToolView.Show(); // first, so that it hears all that follows
#endif
        Debugger.Log("game start");
        UDataSupport.Instance = new UDataSupportImpl();
        ResourceManager.Init();
        SdkManager.set_first_setup_time();
        SdkManager.send_event("app_start");

        Debugger.Log("game start1");
        var tables = LocalModelManager.Instance;
        Init(tables.Stage_Level_chapter1, tables.Equip_equip, tables.MercenarySkill_MercenarySkillModel);
        Debugger.Log("game start2");
        Init(
            tables.Character_Level,
            tables.Stage_Level_stagechapter,
            tables.Stage_Level_activitylevel,
            tables.Stage_Level_activity
        );
        Debugger.Log("game start3");
        Init(tables.Achieve_Achieve, tables.Shop_MysticShop, tables.EquipAttr_Equipattr, tables.Character_Char);

        PlayerPrefsMgr.Instance.Init();
        AdsRequestHelper.Init();
        Debugger.Log("game start4");
        _ = AdsRequestHelper.getRewardedAdapter().isLoaded(); // with an ad network, the first demand starts the loading
        LocalSave.Instance.InitData();
        LocalSave.Instance.Mail.Init();
        LocalSave.Instance.BattleIn_CheckInit();
        HangUpManager.Instance.Init();
        GameLogic.Hold!.Guide.Init();
        Debugger.Log("game start5");
        WindowUI.Init(readLast: MapCreator.ReadEntryRoom); // for the idle page, whose fight no curtain hides
        _ = new AppFacade();
    }

    static void Init(params TableModel[] models)
    {
        foreach (var model in models)
            model.Init();
    }

    // The back key leaves the game when it is pressed twice.
    protected override void Frame()
    {
        if (!Controls.Down(Keys.Escape))
            return;
        if (Clock.UnscaledTime - touchtime <= ExitTime)
        {
            USDKManager.Instance.sdkInstance.ExitGame();
            App.Quit();
            return;
        }
        touchtime = Clock.UnscaledTime; // also while the game stands still
        TipsUIManager.Instance.Show(Say("再按一次退出游戏"), GameLogic.Height * HintHeight);
    }
}
