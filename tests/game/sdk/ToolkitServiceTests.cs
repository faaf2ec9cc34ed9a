/*
 * Runs the toolkit's services inside the started game and checks what they leave in the save, the
 * item store, the stored settings and the tips. Without a registered LocalLibrary the game behaves
 * as on a desktop; registering one before the start makes it a phone. Replies that matter at start
 * must be scripted before StartNamed or Start, while ListenToTips is called once the game runs.
 * Messages sent later are delivered by stepping the game.
 */
using System.Text;
using Engine.Files;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Tests;

/// <summary>The toolkit's services in the running game: on a desktop, and on a phone with a scripted library.</summary>
public sealed class ToolkitServiceTests : MenuPlayer
{
    /// <summary>
    /// Tips go through a panel manager, so one is placed in the scene with its event feeding the
    /// list. Each entry is one tip, which lets tests count them as well as read them.
    /// </summary>
    static List<string> ListenToTips()
    {
        List<string> tips = [];
        new Node("panels").Add<UPanelManager>().ShowTipEvent = tips.Add;
        return tips;
    }

    [Fact]
    public void A_desktop_starts_the_toolkit_and_has_no_account()
    {
        StartNamed();
        Assert.True(UVelmorn.isAlreadyInited);
        Assert.IsType<VyrSDKCallbackImpl>(VyrSDK.mInf);
        Assert.Equal("", USDKUtils.UUser.UID);
        Assert.Null(UUILogCollect.Instance);
        Assert.True(UVelmorn.Instance.logSender.IsLogOn(ULogType.Click));
        Assert.False(UVelmorn.Instance.logSender.IsLogOn(ULogType.PageJump));

        List<(bool, string)> answers = [];
        // Without an account the name is accepted with an empty reply, straight from the call. The
        // next attempt, with testInternetPC off, is refused with the no-network text.
        USDKUtils.UUser.UpdateNickName("Terra", "", (taken, reply) => answers.Add((taken, reply)));
        USDKLinker.Instance.testInternetPC = false;
        USDKUtils.UUser.UpdateNickName("Terra", "", (taken, reply) => answers.Add((taken, reply)));
        Assert.Equal([(true, ""), (false, "网络无连接")], answers);
    }

    [Fact]
    public void The_publisher_gives_and_takes_once_and_only_what_there_is()
    {
        using var phone = new LocalLibrary().Register();
        StartNamed();
        var tips = ListenToTips();
        long gold = Save.GetGold();
        long diamonds = Save.GetDiamond();
        // Announced beforehand, because the gift below contains item 77, which the item table
        // lacks.
        game.ExpectError("no item 77");

        // Entries read type_id_count, where item 2 is gold and item 1 diamonds. Gold 50, diamonds
        // 7 and the unlocking of level 4 take effect. Item 77, type 9 and the negative amount are
        // passed over. The last amount is the smallest int, whose negation does not fit an int.
        string gift = LocalAccount.RewardReply("1_2_50", "1_1_7", "1_77_5", "9_2_5", "3_1_4", "1_2_-2147483648");
        JavaBridge.SendMessage(SDKLinkUI.ObjectName, "AddItem", gift);
        phone.Account.Send("reduceUserItems", "2_20");
        // More diamonds than the player owns: nothing is taken, not even a part. The negative
        // amount after it must not turn into a gift.
        phone.Account.Send("reduceUserItems", "1_999999");
        phone.Account.Send("reduceUserItems", "1_-5");
        game.Step(2);

        // 50 given and 20 taken leave 30 more, and the save and the item store have to agree on
        // it.
        Assert.Equal(gold + 30, Save.GetGold());
        Assert.Equal(gold + 30, UDataSupport.Instance.CoinCount);
        Assert.Equal(diamonds + 7, Save.GetDiamond());
        Assert.Equal(0, UDataSupport.Instance.GetItemCount(77));
        // The gift gives one tip with a line per granted entry. The refused parts and the refused
        // removals stay silent.
        Assert.Equal(["恭喜你获得金币 x 50\n恭喜你获得钻石 x 7\n恭喜你解锁关卡到 4\n", "消耗 金币 x 20"], tips);
    }

    /// <summary>
    /// Only status 1 is a yes, and a 0 is refused with a tip. Status 5 and an empty reply are
    /// refused silently, although the SDK's own updateUserInfo passes an empty reply on as good.
    /// </summary>
    [Theory]
    [InlineData("""{"status":1}""", true, 0)]
    [InlineData("""{"status":"0"}""", false, 1)]
    [InlineData("""{"status":5}""", false, 0)]
    [InlineData("", false, 0)]
    public void Only_the_publishers_yes_changes_a_nickname(string reply, bool taken, int tipCount)
    {
        using var phone = new LocalLibrary().Register();
        phone.Account.NickNameReply = reply;
        StartNamed();
        var tips = ListenToTips();
        List<bool> answers = [];
        USDKUtils.UUser.UpdateNickName("Terra", "", (ok, _) => answers.Add(ok));
        game.Step(2);
        Assert.Equal([taken], answers);
        Assert.Equal(tipCount, tips.Count);
        // The mark that the name was changed is written only on a yes, so a refused attempt does
        // not use it up.
        Assert.Equal(taken, UPlayerUtils.HasKey("is_user_nickname_has_modify___-1111"));
    }

    [Fact]
    public void On_a_phone_a_newcomer_needs_a_name_that_the_publisher_agrees_to()
    {
        using var phone = new LocalLibrary().Register();
        phone.Account.NickNameReply = """{"status":0}""";
        // Start, not StartNamed, because the dialog that asks for a name has to be open.
        Start();
        Shown<CreateNameCtrl>().input_string.Text = "Clayton";
        Tap("btn_sure");
        Assert.Equal("", Save.GetUserName());

        phone.Account.NickNameReply = """{"status":1}""";
        // The refusal leaves the dialog and its text in place, so the same button can simply be
        // tapped again.
        Tap("btn_sure");
        Assert.Equal("Clayton", Save.GetUserName());
        Assert.Equal("Clayton", phone.Account.NickName);
    }

    [Fact]
    public void A_phone_takes_its_settings_and_its_channel_from_the_publisher()
    {
        using var phone = new LocalLibrary().Register();
        phone.Account.Channel = "9999999";
        // The list arrives with the first answers, so it has to be scripted before the start. Its
        // logCollect of 0 turns off sending the collected log, and datetimes becomes the start
        // time.
        phone.Account.PackageList =
            """{"status":1,"param":{"logCollect":0,"x":"y"},"appLog":3,"channelIcon":1,"datetimes":"2031-02-03 04:05:06"}""";
        StartNamed();
        Assert.Equal(phone.Account.Uid, USDKUtils.UUser.UID);
        Assert.False(USDKUtils.UChannelID.IsTestChannel);
        Assert.False(UUILogCollect.Instance!.NeedSendToServer);
        Assert.Equal(3, UPlayerUtils.GetInt("appLog", 0));
        Assert.Equal(new DateTime(2031, 2, 3, 4, 5, 6), UVelmorn.Instance.startTime);

        // An empty, an unreadable and a refused list must not replace the good one: x stays y, not
        // z, and the raw text is kept as well.
        foreach (string bad in (string[])["", "nonsense", """{"status":0,"param":{"x":"z"}}"""])
            phone.Account.Send("onGotPackListData", bad);
        game.Step(2);
        Assert.Equal("y", USDKUtils.UServerData.serverDynamicData["x"]);
        Assert.Equal(phone.Account.PackageList, USDKUtils.UServerData.serverControlData);
    }

    [Fact]
    public void The_best_score_lasts_a_day_and_the_rank_list_is_read()
    {
        using var phone = new LocalLibrary().Register();
        // The time 90061 is one day, one hour, one minute and one second, and the text drops the
        // second. Numbers such as uid and score are handed on as text, and the player's own entry
        // is named 我.
        phone.Account.RankList = """
            {"status":"1","data":{"time":90061,"count":12,"myrank":{"score":40,"rank":2},"rank":[{"uid":5,"nickname":"Terra","score":90,"rank":1}]}}
            """;
        StartNamed();
        URank.HandlePlayerScoreOnGameOver(40);
        // The same score again is no improvement, so nothing is saved.
        Assert.False(URank.SaveScore(40));
        Assert.Equal(40, phone.Account.BestScore);
        URankData? list = null;
        URank.GetGameRank(answer => list = answer);
        game.Step(2);
        Assert.Equal("1天1时1分", list!.overTime);
        Assert.Equivalent(
            new
            {
                nickName = "我",
                score = "40",
                rank = 2,
                mySelf = true,
            },
            list.mSelf
        );
        Assert.Equivalent(
            new
            {
                nickName = "Terra",
                userId = "5",
                mySelf = false,
            },
            Assert.Single(list.rankUsers)
        );

        // The first restart shows that the score was stored. After a day and another start the
        // daily highestScore is 0, while MaxScore keeps the 40.
        Start();
        Assert.Equal(40, VyrSDK.mInf!.GetMaxScore());
        PassTime(TimeSpan.FromDays(1));
        Start();
        Assert.Equal(0, URank.highestScore);
        Assert.Equal(40, URank.MaxScore);
    }

    [Fact]
    public void The_first_error_that_is_collected_moves_the_old_log_aside()
    {
        StartNamed();
        DataFolder.Write("IMG/0/log.txt", "old");
        // Backup 0 is taken, so the old log has to go to log_back_1 without overwriting the older
        // one.
        DataFolder.Write("IMG/0/log_back_0.txt", "older");
        new Node("LogCollection").Add<UUILogCollect>();
        game.ExpectError("trouble");
        Log.Error("first trouble");
        Log.Warning("no more than a warning");
        // Only the first error moves the old log. This one is appended to the new file, and the
        // warning between them is left out.
        Log.Error("second trouble");
        game.Step(2);

        Assert.Equal("older", DataFolder.ReadText("IMG/0/log_back_0.txt"));
        Assert.Equal("old", DataFolder.ReadText("IMG/0/log_back_1.txt"));
        string log = DataFolder.ReadText("IMG/0/log.txt")!;
        Assert.StartsWith("first trouble--------------", log);
        Assert.Contains("\n\nsecond trouble", log);
        Assert.DoesNotContain("warning", log);
    }

    [Fact]
    public void A_tester_reaches_only_the_test_server_that_the_build_names()
    {
        StartNamed();
        using var server = new Loopback(secured: false, _ => new("""{"status":1,"nickname":"Terra"}"""u8.ToArray()));
        new Node("tester").Add<UServerTest>().mSDKType = SDKType.GP;
        List<bool> answers = [];
        // With the empty setting no server is named, so the answer is no. In the second setting
        // the address is the fourth entry, behind three empty ones.
        foreach (string setting in (string[])["", $",,,http://{server.Host}/"])
        {
            BuildSettings.Override("TestServers", setting);
            int before = answers.Count;
            USDKUtils.UUser.UpdateNickName("Terra", "1", (taken, _) => answers.Add(taken));
            // The reply crosses a real connection, so the game is run until an answer is added
            // rather than for a fixed number of frames.
            Loopback.Await(game, () => answers.Count > before);
        }
        Assert.Equal([false, true], answers);
        // Exactly one request shows that the attempt without a server sent nothing.
        var (head, body) = Assert.Single(server.Requests);
        Assert.Equal("/user/updateUser", head.Path);
        Assert.Equal(
            "channel_id=9999999&app_id=0&guid=&uid=&versionCode=1.0.1&unlock=1&nickname=Terra&phone=1",
            Encoding.ASCII.GetString(body)
        );
        Assert.Equal("Terra", UPlayerUtils.GetString("nickname", ""));
    }
}
