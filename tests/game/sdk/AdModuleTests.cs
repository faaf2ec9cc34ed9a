using System.Text.Json.Nodes;
using Engine.Steps;
using Kilnheart;

namespace Tests;

public sealed class AdModuleTests : Phone
{
    const string OneVideo = "p|a||u|1|20|5.5";
    const string ParseError = "解析广告配置报错";

    readonly List<bool> heard = [];

    LocalAds Ads => library.Ads;

    internal static JsonObject Pool(AdType type, params string[] units) =>
        new() { ["pool_type"] = (int)type, ["ad_detail"] = new JsonArray([.. units]) };

    internal static string Config(params JsonObject[] pools) => Config("[]", pools);

    static string Config(string rules, params JsonObject[] pools) =>
        new JsonObject
        {
            ["status"] = 1,
            ["coverParam"] = JsonNode.Parse(rules),
            ["data"] = new JsonArray(pools),
        }.ToJsonString();

    void StartWith(string config, string? expectedError = null)
    {
        Ads.Config = config;
        Start(expectedError: expectedError);
    }

    void StartWithVideos(params string[] units) => StartWith(Config(Pool(AdType.Video, units)));

    /// <summary>Asks for an ad, and waits until another may be asked for.</summary>
    AdStatus Watch(int position = -3)
    {
        var status = LAdsAPI.ShowAd(position, heard.Add);
        Pass(4);
        return status;
    }

    [Fact]
    public void The_best_video_is_loaded_shown_and_answered_exactly_once()
    {
        Ads.Plays = LocalAnswer.Silence;
        StartWithVideos(
            "p|a||three|1|9|3",
            "p|a||nine|1|9|9",
            "p|a||one|1|9|1",
            "p|a||five|1|9|5",
            " p | a | k | seven |1|9|7|more"
        );
        Assert.Equal(["nine,seven,five"], Ads.Batches);

        Assert.Equal(AdStatus.PLAYING, Watch());
        Assert.Empty(heard);
        Assert.Equal(
            """{"channel":"p","type":1,"appId":"a","appKey":"","unit":"nine","bottom":false,"bgColor":"","revert":{"channel":"p","ecpm":9,"limit":9,"unitType":1,"appId":"a","appKey":"","unit":"nine","pool":1}}""",
            Assert.Single(Ads.Shown).ToJsonString()
        );

        Ads.Finish(watched: true);
        game.Step(3);
        Assert.Equal([true], heard);
        Assert.Equal(1, DataHelper.GetInt("position_-3_2030-05-04", 0));
        Assert.Equal(1, DataHelper.GetInt("2030-05-04_pushitem_Video_a_nine", 0));
        Assert.Contains("sendLTLog(p, 1, -3, 1, nine)", library.Calls);
        Assert.StartsWith("nine", Ads.Batches[1]);

        Ads.Send("onPlaySuccess", "nine");
        game.Step(3);
        Assert.Equal([true], heard);
    }

    [Theory]
    [InlineData("no answer", AdStatus.NO_CONFIG)]
    [InlineData("no class", AdStatus.NO_CONFIG)]
    [InlineData("start throws", AdStatus.NO_CONFIG)]
    [InlineData("no platform", AdStatus.NO_READY)]
    [InlineData("load fails", AdStatus.NO_READY)]
    [InlineData("load hangs", AdStatus.NO_READY)]
    [InlineData("show throws", AdStatus.ERROR)]
    [InlineData("play fails", AdStatus.PLAYING)]
    public void Every_failure_answers_no_once_and_counts_nothing(string failure, AdStatus status)
    {
        Ads.Config = failure == "no answer" ? null : Config(Pool(AdType.Video, OneVideo));
        Action script = failure switch
        {
            "no class" => () => library.Classes.Remove(PlatGP.ClassName),
            "start throws" => () => library.Failing.Add("getAdConfig"),
            "no platform" => () => Ads.MissingPlatforms.Add("p"),
            "load fails" => () => Ads.Loads = _ => LocalAnswer.Failure,
            "load hangs" => () => Ads.Loads = _ => LocalAnswer.Silence,
            "show throws" => () => library.Failing.Add("ShowAd"),
            _ => () => Ads.Plays = LocalAnswer.Failure,
        };
        script();
        Start();
        Assert.Equal(status, Watch());
        Assert.Equal([false], heard);
        Assert.Equal(0, AdHelper.Instance.GetAdPlayedTimesToDayAtPosition(-3));
    }

    [Fact]
    public void A_second_tap_within_three_seconds_is_refused_and_repeats_stay_out_of_the_log()
    {
        StartWithVideos(OneVideo, "p|a||v|1|20|1");
        for (int tap = 0; tap < 3; tap++)
            LAdsAPI.ShowAd(-1, heard.Add);
        Pass(3);
        Assert.Equal([false, false, true], heard);
        Assert.Equal(2, library.CallsOf("sendFirebaseLog").Count(call => call.Contains("VideoRequest, playing")));
        Assert.Single(library.CallsOf("sendLTLog"), call => call.Contains("VideoRequest, playing"));
        Watch();
        Assert.True(heard[^1]);
    }

    [Fact]
    public void Interstitials_obey_their_position_the_rate_and_the_vip()
    {
        const string Rules = """[{"site":"1","rate":100,"limit":2},{"site":2,"limit":9},{"site":"x","rate":100},7]""";
        Ads.IsVip = true;
        StartWith(Config(Rules, Pool(AdType.AD, "p|a||i|0|20|1"), Pool(AdType.Video, OneVideo)));
        Assert.Equal(AdStatus.VIP, Watch(1));
        Assert.Equal(AdStatus.PLAYING, Watch(-1));

        VyrSDK.SetIsVIP(false);
        Start(); // the library is asked at the first start only
        Assert.Equal(AdStatus.NO_ADVANCE, Watch(0));
        Assert.Equal(AdStatus.RATE_SKIP, Watch(2));
        Watch(1);
        Watch(1);
        Assert.False(LAdsAPI.canPlayToday(1, AdType.AD));
        Assert.Equal(AdStatus.PLAYING, Watch(1));
        Assert.Equal(AdStatus.PALY_TIMES_LIMIT, Watch(1));
    }

    [Fact]
    public void A_unit_rests_when_its_day_is_used_up_and_milestones_are_sent_once()
    {
        StartWithVideos("Facebook|a||u|1|4|1");
        for (int i = 0; i < 5; i++)
            Watch();
        Assert.Equal([true, true, true, true, false], heard);
        Assert.False(VyrSDK.checkCanDisplayVideoEnter(-3));
        Assert.Single(library.Calls, "sendFacebookLog(VideoLike, )");
        Assert.Single(library.Calls, "sendFirebaseLog(VideoFirstDayFBCount_3, )");
        Assert.Single(library.Calls, "sendFirebaseLog(Video_FirstHit, 0)");

        var calendar = Clock.Calendar;
        Clock.Calendar = () => calendar().AddDays(1);
        Pass(60);
        Watch();
        Assert.True(heard[^1]);
        Assert.DoesNotContain("sendFirebaseLog(VideoFirstDayFBCount_5, )", library.Calls);
    }

    [Theory]
    [InlineData("", true, "0")]
    [InlineData("all", true, "0")]
    [InlineData("none", false, "0")]
    [InlineData(" -1,-2 ", true, "-1,-2")]
    [InlineData("1,2,x", false, "-1,-2,0")]
    public void The_configuration_says_where_videos_are_offered(string control, bool offered, string positions)
    {
        var pool = Pool(AdType.Video, OneVideo);
        pool["pos_control"] = control;
        StartWith(Config(pool));
        Assert.Equal(offered, VyrSDK.checkCanDisplayVideoEnter(-2));
        Assert.Equal(positions, string.Join(',', VyrSDK.getVideoDisplayPosInfo()));
    }

    [Theory]
    [InlineData("<html>")]
    [InlineData("""{"status":0}""")]
    [InlineData("""{"status":1,"status":1}""")]
    [InlineData("""{"status":1,"data":[{"pool_type":1,"ad_detail":["p|a||w|q|5|1"]}]}""")]
    public void A_malformed_reply_loads_nothing_and_spares_the_last_good_configuration(string reply)
    {
        Ads.DefaultConfig = Config(Pool(AdType.Video, "p|a||shipped|1|5|1"));
        StartWithVideos(
            "",
            "p",
            "p|a||short|1|5",
            "|a||nameless|1|5|1",
            "p|a||typeless|-1|5|1",
            "p|a||spent|1|0|1",
            OneVideo
        );
        StartWith(reply, ParseError);
        Pass(40);
        Assert.Equal(["u"], Ads.Batches);
        StartWith("");
        Assert.Equal(["u", "u"], Ads.Batches);
    }

    [Fact]
    public void Without_any_configuration_it_asks_three_times_and_a_shipped_one_serves()
    {
        StartWith("");
        Pass(200);
        Assert.Equal(3, library.CallsOf("getAdConfig").Count);
        Assert.Equal(["sendLTLog(AdConfig, -1, 0, empty, )"], library.CallsOf("sendLTLog"));

        Ads.DefaultConfig = Config(Pool(AdType.Video, OneVideo));
        Start();
        Assert.True(LAdsAPI.hasReadyAd(0, AdType.Video));
    }

    [Fact]
    public void Failing_units_are_given_up_and_their_pool_keeps_one_retry()
    {
        Ads.Loads = _ => LocalAnswer.Failure;
        StartWithVideos(OneVideo, "p|a||v|1|20|2", "p|a||w|1|20|1");
        Pass(600);
        Assert.Equal(["u,v,w", "u,v,w", "u,v,w"], Ads.Batches);

        int retries = 0;
        LoaderManager.LogEvent += line => retries += line.Contains("等1分钟") ? 1 : 0;
        Pass(600);
        Assert.InRange(retries, 9, 10);
    }

    [Fact]
    public void After_a_time_out_the_next_unit_loads_and_late_answers_give_one_ad()
    {
        var pool = Pool(AdType.Video, OneVideo, "q|a||next|1|20|1");
        pool["batchSize"] = 1;
        Ads.Loads = _ => LocalAnswer.Silence;
        StartWith(Config(pool));
        Pass(59);
        Assert.Equal(["u"], Ads.Batches);
        Pass(2);
        Assert.Equal(["u", "next"], Ads.Batches);

        Ads.FinishLoad("u", success: true);
        Ads.FinishLoad("u", success: true);
        game.Step(2);
        Assert.Equal(AdStatus.PLAYING, Watch());
        Assert.Equal(AdStatus.NO_READY, Watch());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_banner_that_was_not_ready_shows_when_it_loads_unless_it_was_hidden(bool stillWanted)
    {
        var pool = Pool(AdType.Banner, "p|a||b|2|20|2", "p|a||c|2|20|1");
        pool["batchSize"] = 1;
        Ads.Loads = _ => LocalAnswer.Silence;
        StartWith(Config(pool));
        VyrSDK.ShowBanner(5, "#ff102030", bottom: true, heard.Add);
        if (!stillWanted)
            VyrSDK.HideBanner();
        Ads.FinishLoad("b", success: true);
        Pass(100);
        Assert.Equal(stillWanted ? [false, true] : [false], heard);
        Assert.Equal(stillWanted, VyrSDK.HasBannerShow());
        Assert.Equal(stillWanted ? Ads.BannerHeight : 0, VyrSDK.GetBannerHeight());
        Assert.All(Ads.Shown, shown => Assert.Equal("#ff102030", shown.optString("bgColor")));
        Assert.Equal(["b"], Ads.Batches);
    }

    [Fact]
    public void Nonsense_from_the_library_rewards_nobody()
    {
        Ads.Plays = LocalAnswer.Silence;
        StartWithVideos(OneVideo);
        Watch();
        string[] texts =
        [
            "",
            "[1]",
            "{",
            "\ud83d",
            """{"msg":"\ud83d"}""",
            """{"\ud83d":1}""",
            """{"revert":3}""",
            """{"revert":{"channel":"p","unit":"x","pool":1}}""",
        ];
        foreach (
            string message in (string[])
                ["onLoadSuccess", "onLoadFail", "onPlaySuccess", "onClose", "Destroy", "nothing"]
        )
        foreach (string text in texts)
            JavaBridge.SendMessage(LoadEvents.ObjectName, message, text);
        game.Step(2);
        Assert.Empty(heard);
        Ads.Finish(watched: true);
        game.Step();
        Assert.Equal([true], heard);
    }

    [Fact]
    public void A_desktop_rewards_at_once_and_calls_nobody()
    {
        library.Dispose();
        Start();
        Assert.Equal(AdStatus.READY, Watch());
        Assert.Equal([true], heard);
        Assert.True(VyrSDK.checkCanDisplayVideoEnter(-3));
        GameEvents.sendGameResult(1, true);
        Assert.Empty(library.Calls);
    }
}
