/*
 * Exercises the publisher's SDK against a scripted local library and checks what reaches the game
 * and what reaches the library. A test scripts the library's account, promotion or game service,
 * then calls Start, which runs a headless game, VyrSDK.Init and three frames, so whatever the
 * first answers must contain has to be set before it. Messages pushed through JavaBridge and
 * answers to questions asked of the SDK arrive during later frames, hence the game.Step(2) before
 * most checks. What is heard ends up as text in one shared list, and comparing the whole list
 * catches missing, doubled and misordered answers alike.
 */
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Tests;

/// <summary>
/// xUnit creates a new instance for each test case, so the library, the data folder and the
/// listener start fresh, and Phone.Dispose removes them afterwards.
/// </summary>
public sealed class PublisherTests : Phone
{
    /// <summary>
    /// Hears callbacks only where a test passes it to Start or PlayGameAPI. Elsewhere Start gets no
    /// callback, and the list behind Heard is filled by the test's own lambdas.
    /// </summary>
    readonly Listener listener = new();

    List<string> Heard => listener.Heard;
    LocalAccount Account => library.Account;

    [Fact]
    public void The_first_start_counts_and_the_library_can_ask_the_game()
    {
        Start(listener);
        // A second Init with another callback must change nothing: initAPI is still called once,
        // and the level 9 in the JSON is what Listener.GetGameLevel returns for isMax.
        VyrSDK.Init(new DefaultSDKCallback());
        Assert.Single(library.CallsOf("initAPI"));
        Assert.Equal("""{"score":1,"dropCount":"","level":9}""", Account.Game!.GetActivityNeedDataJson());
        // The first day is stored as text with no leading zeros in its parts, which is the form
        // isFirstOpenDay has to recognise.
        Assert.Equal("2030_5_4", DataHelper.GetString("first_open_day_", ""));
        Assert.True(VyrSDK.isFirstOpenDay());
        // The old clock is kept in a local because a lambda that read Clock.Calendar itself would
        // call itself without end.
        var calendar = Clock.Calendar;
        Clock.Calendar = () => calendar().AddDays(1);
        Assert.False(VyrSDK.isFirstOpenDay());
    }

    [Fact]
    public void Remote_values_win_over_the_package_list_and_what_is_unreadable_gives_the_default()
    {
        // The list holds one value of each awkward kind: a number used as a flag, a word, an
        // array, a number in quotes, and a key that Remote also has.
        Account.PackageList = """{"param":{"OpenAD":0,"word":"x","list":[1],"share":"0.5","both":1}}""";
        Account.Remote["both"] = "7";
        Account.Remote["flag"] = "true";
        Start();
        // The 0 must count as a real false. The next line passes true as the default, so a value
        // that was merely not found would show.
        Assert.False(ServerDataControl.instance.OpenAd);
        Assert.False(VyrSDK.GetServerParamB("OpenAD", true));
        // The word x is no boolean, so the default comes back.
        Assert.True(VyrSDK.GetServerParamB("word", true));
        Assert.True(VyrSDK.GetServerParamB("flag", false));
        // An array is no number and gives the default 4, yet read as a string the same entry gives
        // its raw JSON, [1].
        Assert.Equal(4, VyrSDK.GetServerParamI("list", 4));
        Assert.Equal("[1]", VyrSDK.GetServerParamS("list", ""));
        Assert.Equal(.5f, VyrSDK.GetServerParamF("share", 0));
        // The list says 1 and Remote says 7, and Remote wins for both number types.
        Assert.Equal(7, VyrSDK.GetServerParamI("both", 0));
        Assert.Equal(7, VyrSDK.GetServerParamF("both", 0));
    }

    /// <summary>
    /// Gift entries read type_id_count. An id that is no number becomes 0, as in 2_x_1, and type 9
    /// is still delivered as unknown. Status 1 without data gives a null list, told as "no items",
    /// while status 0 is not told at all. One entry with too few parts, 1_1, discards the whole
    /// reply with the good entry before it. reduceUserItems takes id_count and drops 2_x instead of
    /// reading 0. An empty mail number counts as 0, but a word is dropped.
    /// </summary>
    [Theory]
    [InlineData(
        "JavaCallback11",
        "giveUserReward",
        """{"status":1,"data":["1_1001_5","2_x_1"]}""",
        "添加物品 1001 5, 升级物品 0 1"
    )]
    [InlineData(
        "SDKLinkUI",
        "AddItem",
        """{"data":["3_-1_1","3_5_1","9_1_1"]}""",
        "开启全关卡 -1 1, 添加物品 5 1, 类型未知 1 1"
    )]
    [InlineData("JavaCallback11", "giveUserReward", """{"status":1}""", "no items")]
    [InlineData("JavaCallback11", "giveUserReward", """{"status":"0","data":["1_1_1"]}""", null)]
    [InlineData("JavaCallback11", "giveUserReward", """{"status":1,"data":["1_1_1","1_1"]}""", null)]
    [InlineData("SDKLinkUI", "reduceUserItems", "2_30", "消耗物品 2 30")]
    [InlineData("JavaCallback11", "reduceUserItems", "2_x", null)]
    [InlineData("JavaCallback11", "onGotCDKey", "<html>", "Invalid Code")]
    [InlineData("JavaCallback11", "onMailCountChanged", "3", "3 mails")]
    [InlineData("JavaCallback11", "onMailCountChanged", "many", null)]
    [InlineData("SDKLinkUI", "getNeverReadMailNum", "", "0 mails")]
    public void Messages_reach_the_game_once_or_not_at_all(string receiver, string message, string text, string? heard)
    {
        Start(listener);
        JavaBridge.SendMessage(receiver, message, text);
        game.Step(2);
        // A null expectation means an empty list, so a message that should be ignored fails the
        // test if it is heard in any form.
        Assert.Equal(heard == null ? [] : [heard], Heard);
    }

    [Fact]
    public void Questions_asked_in_one_frame_each_get_their_own_answer_and_leave_nothing_behind()
    {
        Account.Gifts["five"] = LocalAccount.RewardReply("1_1001_5");
        Account.Gifts["six"] = LocalAccount.RewardReply("1_1001_6");
        // Two parts instead of three, so the reply arrives but cannot be read. The asker must
        // still get an answer, with null items.
        Account.Gifts["torn"] = LocalAccount.RewardReply("1_1001");
        Start(listener);
        // Counted after Start, so that only nodes made for the questions below can change the
        // number.
        int nodes = World.RootNodes.Count;
        // Nothing steps between the questions, so all of them are open at once. The code five is
        // asked twice: the first asker gets the gift and the second gets no items, which also
        // shows that the answers are not mixed up.
        foreach (string code in (string[])["five", "six", "five", "torn"])
            VyrSDK.user.getCDKey(code, (_, items) => Heard.Add(Listener.Describe(items)));
        VyrSDK.ShareFacebookDynmic(shared => Heard.Add($"shared {shared}"));
        VyrSDK.sendGameRequest("come", count => Heard.Add($"invited {count}"));
        // Passing Heard.Add directly records the raw reply, so the mail and rank texts must come
        // through unchanged.
        VyrSDK.user.getMailList(Heard.Add);
        VyrSDK.uploadRankScore(12, Heard.Add);
        VyrSDK.getRankData(Heard.Add);
        game.Step(2);
        Assert.Equal(
            [
                "添加物品 1001 5",
                "添加物品 1001 6",
                "no items",
                "no items",
                "shared True",
                "invited 1",
                Account.MailList!,
                """{"status":1}""",
                Account.RankList!,
            ],
            Heard
        );
        // Whatever nodes waited for the answers must be gone, including the one for the torn
        // reply.
        Assert.Equal(nodes, World.RootNodes.Count);
    }

    /// <summary>
    /// Status 1 and an empty reply count as good and any other status as refused, also when it is
    /// quoted. Text that is no JSON gives no answer at all, which is what null stands for.
    /// </summary>
    [Theory]
    [InlineData("""{"status":1}""", "True")]
    [InlineData("""{"status":"2"}""", "False")]
    [InlineData("", "True")]
    [InlineData("<html>", null)]
    public void A_new_nickname_is_answered_by_its_status(string reply, string? heard)
    {
        Account.NickNameReply = reply;
        Start();
        VyrSDK.user.updateUserInfo("Clayton", "555", (good, _) => Heard.Add($"{good}"));
        game.Step(2);
        // The library takes the phone number before the name, the reverse of updateUserInfo, and
        // gets OnResult as the message to answer with.
        Assert.Contains("updateUserInfo(555, Clayton, OnResult)", library.Calls);
        Assert.Equal(heard == null ? [] : [heard], Heard);
        // The waiting component must leave the SDKLinkUI in each case, even for the unreadable
        // reply, where the asker hears nothing.
        Assert.Null(SDKLinkUI.Instance!.Get<OnStringResult>());
    }

    [Fact]
    public void Records_and_events_arrive_in_the_librarys_form()
    {
        Start(listener);
        // Fractions are cut, not rounded: 123.9 is sent as 123 and 45.5 as 45. DeathRoadName=4
        // and, in the next record, ConsumeMaxLevel=9 come from Listener.GetGameLevel, which is why
        // this test passes the listener to Start.
        VyrSDK.SendGameOverLog(
            isWin: true,
            revieveCount: 2,
            distance: 45.5f,
            score: 123.9f,
            gameTimeSeconds: 60,
            coinCollection: 7
        );
        VyrSDK.SendConsumeLog(isBuyItem: false, costCount: 30, coinOrDiamondId: 2, itemIdFor: 12, consumePath: 5);
        VyrSDK.SendPageLog(isPage: false, "a", "b", "c");
        Assert.Equal(
            [
                "1: DeathScore=123 DeathDistance=45 DeathRoadName=4 DeathRevieveCount=2 DeathCoinCollection=7 DeathGameTime=60 DeathResult=1",
                "2: ConsumeHeroId=4_12 ConsumeCardNum=2 ConsumeItemId=12 ConsumeDiamondNum=30 ConsumePath=5 ConsumeMaxLevel=9",
                "8: PageType=2 PageFrom=a PageTo=b PageRemark=c",
            ],
            library.Records.Sent
        );

        // With showTestToast marked as failing, the events below are still expected in full.
        library.Failing.Add("showTestToast");
        GameEvents.sendGameResult(12, true);
        // JSON has no NaN, so this event must leave no trace. Only the 2.5 of the next call
        // appears in the expected list.
        GameEvents.sendEarnVirtualCurrency("gold", double.NaN);
        GameEvents.sendEarnVirtualCurrency("gold", 2.5);
        GameEvents.sendEnterLevelPage();
        // The restart keeps the same data folder and the same library. FirstLoginLevel is
        // therefore expected once, although sendEnterLevelPage is called on both sides of the
        // restart.
        Start();
        GameEvents.sendEnterLevelPage();
        Assert.Equal(
            [
                """sendFBEvent(fb_mobile_level_achieved, {"fb_level":"12"})""",
                "sendStreamEvent(zLevelSuccess, lv_12, 0)",
                "sendFBEvent(zLevelSuccess_12, )",
                """sendStreamEventJson(earn_virtual_currency, {"value":2.5,"virtual_currency_name":"gold"}, 0)""",
                "sendStreamEvent(FirstLoginLevel, , 0)",
                "sendFBEvent(FirstLoginLevel, )",
            ],
            library.Calls.Where(call => call.StartsWith("sendFB") || call.StartsWith("sendStream"))
        );
    }

    /// <summary>The local library throws for a call whose name or argument types it does not know.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_operation_fits_the_library_and_survives_without_its_classes(bool hasClasses)
    {
        // Cleared before Start, so that the initialisation too has to manage without the classes.
        if (!hasClasses)
            library.Classes.Clear();
        Start(listener);
        object[] services =
        [
            VyrControl.getUserImpl(),
            VyrControl.getPushImpl(),
            VyrControl.getLogImpl(),
            VyrControl.getAnalyImpl(),
        ];
        // Reflection calls each public instance method that is not declared by object itself, so a
        // newly added operation is covered without touching this test. An exception inside one
        // comes out of Invoke and fails the test.
        foreach (object service in services)
        foreach (
            var method in service
                .GetType()
                .GetMethods()
                .Where(one => one.DeclaringType != typeof(object) && !one.IsStatic)
        )
            method.Invoke(service, [.. method.GetParameters().Select(one => SampleOf(one.ParameterType))]);
        game.Step(2);

        // Strings and delegates are handled before Activator because neither has a parameterless
        // constructor. A new parameter type needs a case here unless it is a value type or has
        // such a constructor.
        static object? SampleOf(Type type) =>
            type == typeof(string) ? "text"
            : type == typeof(SDKCallbackInf) ? VyrSDK.user.getInf()
            : type.IsSubclassOf(typeof(Delegate)) ? null
            : Activator.CreateInstance(type);
    }

    /// <summary>
    /// The message decides both the flag and the code. The number is taken from behind the
    /// underscore with its fraction cut, so _30.7 gives 30, and an empty value gives 0.
    /// </summary>
    [Theory]
    [InlineData("OnSuccess", "", "True Video Success 0")]
    [InlineData("OnVIPSkip", "", "True Video SkippedForVip 0")]
    [InlineData("OnLimit", "", "False Video LimitReached 0")]
    [InlineData("OnCD", "_30.7", "False Video CoolingDown 30")]
    public void The_librarys_own_ads_tell_how_they_ended(string message, string value, string heard)
    {
        library.Promotion.Result = message;
        library.Promotion.ResultValue = value;
        Start();
        VyrControl
            .getPushImpl()
            .ShowAdAndVideo(-5, (shown, type, code, number) => Heard.Add($"{shown} {type} {code} {number}"));
        game.Step(2);
        Assert.Equal([heard], Heard);
    }

    [Fact]
    public void Promotion_passes_over_what_is_no_game_and_caps_the_banner()
    {
        // The 7 is no object and the id x no number, so both are skipped. The quoted id 5 is
        // accepted, and its missing title and screen become an empty text and False, hence the two
        // spaces in the expected line.
        library.Promotion.Games = """[{"id":4,"title":"Pots","screen":"1"},7,{"id":"x"},{"id":"5"}]""";
        library.Promotion.BannerHeight = 300;
        Start();
        var push = VyrControl.getPushImpl();
        push.GetGamePromotionData(
            false,
            1,
            games => Heard.AddRange(games!.Select(one => $"{one.id} {one.title} {one.isHorizontal}"))
        );
        // No frame is stepped here: the games are handed over before GetGamePromotionData returns.
        Assert.Equal(["4 Pots True", "5  False"], Heard);
        // The library reports 300, and the push service limits it to 150.
        Assert.Equal(150, push.GetBannerHeight());
    }

    [Fact]
    public void A_refused_permission_reaches_whoever_asks_later()
    {
        Start();
        // The refusal arrives while nobody is asking. It has to be remembered, so that the later
        // check shows the dialog at once, without another frame.
        JavaBridge.SendMessage(SDKLinkUI.ObjectName, "RefuseStoragePermission", "");
        game.Step();
        VyrSDK.checkObbStoragePermission("nothing/here", "Please allow it");
        Assert.Equal(["showDialog(Please allow it)"], library.CallsOf("showDialog"));
    }

    [Fact]
    public void A_player_signs_in_meets_a_peer_and_leaves()
    {
        library.Games.Peers.Add("peer");
        Start();
        PlayGameAPI.Init(listener, good => Heard.Add($"silently {good}"));
        // Asked before signing in, this yields only OnNoLogin. The same call after the login
        // starts the game.
        PlayGameAPI.RealGameAPI.startQuickGame(1, 1, listener);
        // The player's identity is told before the login callback, so a callback may rely on
        // OnGetPlayerId having run.
        PlayGameAPI.SignAPI.loginPlayGame(good => Heard.Add($"in {good}"));
        PlayGameAPI.RealGameAPI.startQuickGame(1, 1, listener);
        // The single byte is heard as a message under the peer's id, so the listener sees text,
        // not a number.
        PlayGameAPI.RealGameAPI.sendMessageToRoom((byte)'!');
        library.Games.Invite("friend");
        library.Games.DropPeer("peer");
        PlayGameAPI.RealGameAPI.startLeaveRoom();
        PlayGameAPI.SignAPI.logoutPlayGame((good, _) => Heard.Add($"out {good}"));
        game.Step(2);
        Assert.Equal(
            [
                "silently False",
                "no login",
                "I am Player",
                "in True",
                "start",
                "peer: !",
                "friend invites",
                "peer left",
                "left room",
                "out True",
            ],
            Heard
        );
    }

    /// <summary>
    /// One object plays all three listener roles, so the order of events across the interfaces
    /// shows in a single list.
    /// </summary>
    sealed class Listener : DefaultSDKCallback, OnPlayGameListener, OnPlayGameGlobalListener
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// Null and an empty list stay distinguishable: null gives "no items", an empty list an
        /// empty text.
        /// </summary>
        public static string Describe(List<GRewardItem>? items) =>
            items == null
                ? "no items"
                : string.Join(", ", items.Select(item => $"{item.type} {item.itemId} {item.count}"));

        public override void OnGotServerData(string data, List<GRewardItem>? items) => Heard.Add(Describe(items));

        public override void OnMailCountChanged(int count) => Heard.Add($"{count} mails");

        public override void ShowTips(string tip) => Heard.Add(tip);

        /// <summary>
        /// Two different numbers, so an expected text shows which of the two levels was asked for.
        /// </summary>
        public override int GetGameLevel(bool isMax) => isMax ? 9 : 4;

        public void OnNoLogin() => Heard.Add("no login");

        public void OnGameStart() => Heard.Add("start");

        public void OnLeftRoom(string roomId) => Heard.Add("left " + roomId);

        /// <summary>
        /// Single throws unless exactly one peer is reported.
        /// </summary>
        public void OnPeerLeft(string roomId, List<string> peerIds) => Heard.Add(peerIds.Single() + " left");

        public void OnMessage(string playerId, string playerName, string message) =>
            Heard.Add($"{playerId}: {message}");

        public void OnGetPlayerId(string playerId, string playerName, PlayGameUserInfo? fullData) =>
            Heard.Add("I am " + playerName);

        public void OnInvitationReceived(string invitorId, string invitorName) => Heard.Add(invitorId + " invites");
    }
}
