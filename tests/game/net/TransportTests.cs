using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine.Objects;
using Engine.Steps;
using GameProtocol;
using Kilnheart;
using Qel.Util;
using static Tests.Loopback;

namespace Tests;

/// <summary>Requests to real servers on this machine, and the windows that tell of them.</summary>
public sealed class TransportTests : MenuPlayer
{
    const string Key = "0123456789ABCDEF0123456789ABCDEF01234";

    static readonly byte[] reply = new CRespDimaonToCoin { m_nCoins = 700, m_nDiamonds = 3 }.buildPacket();

    readonly List<NetResponse> responses = [];

    static bool IsBusy => IsOpen(WindowID.WindowID_Mask) || IsOpen(WindowID.WindowID_NetDoing);
    static int[] TriesOfKept => [.. NetManager.mNetCache.mList.Select(one => one.trycount)];

    static Answer Zipped(byte[] body) => new(body, Header: "Korvu: tolvane_zip");

    Loopback Serve(Func<int, Answer?> script)
    {
        StartNamed();
        var server = new Loopback(secured: true, script);
        BuildSettings.Override("GameServer", server.Host);
        BuildSettings.Override("SigningKey", Key);
        BuildSettings.Override("PinnedKey", Certificate.GetPublicKeyString());
        BuildSettings.Override("PinnedHash", Certificate.GetCertHashString());
        return server;
    }

    HTTPSendClient Send(SendType type = SendType.eCacheForce, Action<NetResponse>? callback = null)
    {
        var client = new Node("request").Add<HTTPSendClient>();
        client.StartSend(new CDiamondToCoin { m_nDiamonds = 5 }, type, callback ?? responses.Add);
        return client;
    }

    NetResponse Finish(HTTPSendClient client)
    {
        Await(game, () => client.Gone);
        Assert.False(IsBusy);
        return Assert.Single(responses);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_signed_request_gets_its_reply(bool zipped)
    {
        using var server = Serve(_ => zipped ? Zipped(GZipHelper.Press(reply)) : new(reply));
        var client = Send();
        Assert.True(IsBusy);

        Assert.Equal(700u, Assert.IsType<CRespDimaonToCoin>(Finish(client).data).m_nCoins);
        Assert.Empty(TriesOfKept);
        var (head, body) = Assert.Single(server.Requests);
        Assert.Equal("PUT", head.Method);
        Assert.Equal(new CDiamondToCoin { m_nDiamonds = 5 }.buildPacket(), body);
        Assert.Equal(Utils.GetTimeStamp(), long.Parse(head.Headers["KorvuTime"]), tolerance: 1.0);
        byte[] signed = [.. Encoding.ASCII.GetBytes(Key + head.Headers["KorvuTime"]), .. body];
        Assert.Equal(Convert.ToHexString(SHA256.HashData(signed)), head.Headers["KorvuCheck"]);
    }

    [Fact]
    public void Nonsense_is_asked_for_again_eleven_times_at_most()
    {
        Answer[] nonsense =
        [
            new([12, .. reply[1..]]),
            new([13, 99, 0, 0, 0]),
            new([13, 10]),
            new([]),
            new(GZipHelper.Press(reply)),
            Zipped(reply),
            Zipped(GZipHelper.Press([.. reply, .. new byte[4 << 20]])),
        ];
        using var server = Serve(number => nonsense[number % nonsense.Length]);
        Assert.True(Finish(Send()).IsTimeOut);
        Assert.Equal(11, server.Requests.Count);
        Assert.Equal([1], TriesOfKept);
    }

    [Fact]
    public void What_was_asked_for_before_the_first_sign_in_is_sent_once()
    {
        StartNamed(KeepRequest);
        game.Play(3); // it is written down
        Save.SetServerUserID(7);
        NetManager.mNetCache.OnUpdate();
        KeepRequest();
        for (int start = 0; start < 2; start++)
        {
            Start();
            Assert.Equal(2, NetManager.mNetCache.mList.Count);
        }

        static void KeepRequest() =>
            NetManager.mNetCache.Add(
                new() { sendcode = MessageType.MSG_REQ_LIFE_TRANS, data = new CLifeTransPacket() },
                reduce_count: false
            );
    }

    [Theory]
    [InlineData(1, SendType.eCache, new int[0])]
    [InlineData(7, SendType.eCache, new[] { 1 })]
    [InlineData(-3, SendType.eCacheForce, new[] { 1 })]
    [InlineData(7, SendType.eForceOnce, new int[0])]
    public void A_status_reaches_the_caller_and_a_bad_one_counts_as_a_try(short code, SendType type, int[] kept)
    {
        byte[] status = new CCommonRespMsg { m_nStatusCode = (ushort)code }.buildPacket();
        using var server = Serve(_ => new(status));
        game.ExpectError($"statecode:{code}");
        Assert.Equal(code, (short)Finish(Send(type)).error!.m_nStatusCode);
        Assert.Equal(kept, TriesOfKept);
    }

    [Theory]
    [InlineData("SigningKey", "refused with 500", 1)]
    [InlineData("SigningKey", "", 0)]
    [InlineData("PinnedHash", "00", 0)]
    [InlineData("PinnedKey", "00", 0)]
    [InlineData("PinnedKey", "", 0)]
    [InlineData("GameServer", "", 0)]
    public void A_request_that_does_not_get_through_is_kept_without_a_try(string setting, string value, int arrived)
    {
        using var server = Serve(_ => new(reply, Status: 500));
        BuildSettings.Override(setting, value);
        Assert.True(Finish(Send()).IsTimeOut);
        Assert.Equal(arrived, server.Requests.Count);
        Assert.Equal([0], TriesOfKept);
    }

    [Fact]
    public void Silence_brings_a_second_attempt_and_ends_both_after_twenty_seconds()
    {
        using var server = Serve(_ => null);
        var client = Send(SendType.eForceOnce);
        Await(game, () => server.Requests.Count == 1);
        game.Play(.5f);
        Assert.Equal(0, Shown<NetDoingUICtrl>().mCanvasGroup.Opacity);
        game.Play(9.6f);
        Assert.Equal(2 / 3f, Shown<NetDoingUICtrl>().mCanvasGroup.Opacity, tolerance: .01f);
        Await(game, () => server.Requests.Count == 2);
        game.Play(9.7f);
        Assert.Empty(responses);
        game.Play(.4f);
        Assert.True(client.Gone);
        Assert.True(Finish(client).IsTimeOut);
        Await(game, () => server.Open == 0);
    }

    [Fact]
    public void Neither_a_cut_reply_nor_a_failing_caller_leaves_the_mask_up()
    {
        using var server = Serve(_ => new(reply[..7]));
        game.ExpectError("read 10 stream error");
        var client = Send(callback: response =>
        {
            responses.Add(response);
            throw new InvalidOperationException();
        });
        Assert.Null(Finish(client).data);
        Assert.Empty(TriesOfKept);
    }

    [Fact]
    public void The_plain_client_asks_again_after_silence_and_goes_when_it_is_answered()
    {
        StartNamed();
        using var server = new Loopback(
            secured: false,
            number => number == 0 ? null : new("nö"u8.ToArray(), Status: 404)
        );
        using var stranger = new Loopback(secured: true, _ => new("secret"u8.ToArray()));
        var texts = new List<string>();

        HTTPGetClient.SendPost($"http://{server.Host}/form", new() { ["a b"] = "c&d" }, texts.Add);
        Await(game, () => server.Requests.Count == 1);
        game.StepBy(10.1f);
        Await(game, () => texts.Count == 1 && server.Open == 0);
        Assert.Equal(["a+b=c%26d", "a+b=c%26d"], server.Requests.Select(one => Encoding.ASCII.GetString(one.Body)));

        HTTPGetClient.SendGet($"https://{stranger.Host}/", texts.Add);
        Await(game, () => texts.Count == 2);
        Assert.Equal(["nö", ""], texts);
        Assert.Empty(HTTPGetClient.HTTPGetObject.Components);
    }

    [Fact]
    public void The_notice_of_maintenance_names_the_largest_unit()
    {
        StartNamed();
        foreach (
            var (minutes, said) in new[]
            {
                (71 * 60, "2 days"),
                (150, "2 hours"),
                (45.5, "45 minutes"),
                (5, "10 minutes"),
                (-90, "10 minutes"),
            }
        )
        {
            WindowUI.ShowServerAssert(Clock.Now.AddMinutes(minutes).Ticks);
            Assert.EndsWith(said, Shown<ServerAssertUICtrl>().Text_Content.Text);
            WindowUI.CloseWindow(WindowID.WindowID_ServerAssert);
        }
    }

    [Fact]
    public void Only_a_refusal_closes_the_question_of_another_account()
    {
        StartNamed();
        var heard = new List<string>();
        void Hear(string answer) => heard.Add($"{answer} {IsOpen(WindowID.WindowID_ChangeAccount)}");
        Facade.Instance.RegisterProxy(
            new ChangeAccountProxy(new() { callback_sure = () => Hear("yes"), callback_confirm = () => Hear("no") })
        );
        Open(WindowID.WindowID_ChangeAccount);
        Tap("Button_Sure");
        Tap("Button_Refuse");
        Assert.Equal(["yes True", "no False"], heard);
    }

    [Theory]
    [InlineData("""{"status":0,"data":[{"uid":"a"},{"uid":"b"}]}""", 0, 9, "ab")]
    [InlineData("""{"status":"2","myRank":"4","data":{"list":[{"uid":"a"},{"uid":"b"}]}}""", 2, 4, "ab")]
    [InlineData("""{"status":1,"data":{"other":[]}}""", 1, 9, "")]
    [InlineData("""{"status":1}""", 1, 9, "")]
    [InlineData("", 0, 9, "")]
    public void A_rank_list_is_read_in_both_its_forms(string json, int status, int myRank, string users)
    {
        var list = new JsonRank { myRank = 9 };
        list.Deserialize(json);
        Assert.Equal(status, list.status);
        Assert.Equal(myRank, list.myRank);
        Assert.Equal(users, string.Concat(list.data.Select(user => user.uid)));
    }

    [Fact]
    public void A_profile_comes_back_as_it_was_sent()
    {
        var user = new InfoOfUser
        {
            uid = "7",
            nickname = "Terra",
            power = 40,
            score = -12,
        };
        var received = new JsonReceive();
        received.Deserialize(
            $$"""{"status":1,"data":{{JsonSerializer.Serialize(new JsonSend { user = user }.Serialize())}}}"""
        );
        Assert.Equivalent(user, received.data.user);
        Assert.Throws<JsonException>(() => received.Deserialize("[1]"));
        Assert.Throws<JsonException>(() => received.Deserialize("""{"status":"fine"}"""));
    }
}
