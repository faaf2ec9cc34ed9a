/*
 * Plays the game's matches against an opponent that a test controls message by message. OpenSearch
 * starts the game with a server's address and opens the match window, Search taps its button, and
 * a Peer joins through the relay or acts as the server itself. AwaitRun then leads into the
 * battle. The network works beside the game, so its effects are waited for with Await, in which
 * hardly any game time passes, while whatever needs game time uses Play, PlayUntil or StepBy. The
 * last tests check the address setting and the relay without playing a match.
 */
using System.Net.WebSockets;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.MatchDefenceTimeSocketCtrl;
using static Kilnheart.MatchMessageType;
using static Tests.Loopback;

namespace Tests;

/// <summary>Matches over real sockets on this machine, against a scripted opponent.</summary>
public sealed class MatchTests : RunPlayer
{
    /// <summary>
    /// The skill that the opponent claims to have learnt.
    /// </summary>
    const int Skill = 1000001;

    /// <summary>
    /// Looked up at each use, so that after a restart it is the present object and not the one of
    /// the game before.
    /// </summary>
    static MatchDefenceTimeSocketCtrl Socket => MatchDefenceTimeSocketCtrl.Instance!;
    static BattleMatchDefenceTime_ConditionCtrl Strip => Shown<BattleMatchDefenceTime_ConditionCtrl>();
    static bool IsSearching => Shown<MatchDefenceTimeUICtrl>().match_obj.Active;

    sealed class Peer(MessageSocket socket) : IDisposable
    {
        readonly List<string> texts = [];

        public MessageSocket Socket => socket;

        /// <summary>
        /// Reading takes the events out of the socket, so the texts are kept here for later
        /// questions. Events of other kinds are dropped.
        /// </summary>
        public List<string> Texts
        {
            get
            {
                while (socket.Events.TryRead(out var happened))
                    if (happened.Kind == MessageSocket.EventKind.Text)
                        texts.Add(happened.Text);
                return texts;
            }
        }

        /// <summary>
        /// The greeting is what makes the relay look for a partner; an open socket alone does not.
        /// Returns without waiting until the relay has heard it.
        /// </summary>
        public static Peer Join(MatchRelay relay, string name)
        {
            var peer = new Peer(new(new Uri($"ws://127.0.0.1:{relay.Port}/matching")));
            peer.Say(eUserComeIn, name: name);
            return peer;
        }

        /// <summary>
        /// The latest message of this type, or null as long as none has come.
        /// </summary>
        public MatchMessage? Last(MatchMessageType type) =>
            Texts.Select(MatchMessage.Parse).LastOrDefault(message => message!.msgtype == type);

        /// <summary>
        /// The game heeds scores from user "0" and ignores those of a stranger, so the default is
        /// what a real opponent sends.
        /// </summary>
        public void Say(MatchMessageType type, int argument = 0, string name = "", string user = "0") =>
            socket.Send(
                new MatchMessage
                {
                    msgtype = type,
                    argint = argument,
                    nickname = name,
                    userid = user,
                }.ToJson()
            );

        public void Dispose() => socket.Close();
    }

    /// <summary>
    /// The menu offers the match button only if there is an address, so the address is set during
    /// the start and not after it.
    /// </summary>
    void OpenSearch(string server)
    {
        StartNamed(() =>
        {
            BuildSettings.Override("MatchServer", server);
            Save.UserInfo_SetGold(StartGold);
            SamplePlayer.SkipTutorial();
        });
        Tap("Button_Match");
    }

    /// <summary>
    /// The same button cancels a search that is under way.
    /// </summary>
    void Search() => Tap(Shown<MatchDefenceTimeUICtrl>().Button_Match);

    void AwaitRun()
    {
        // First the network has to bring the opponent, then the battle needs up to 10 s of game
        // time until it can be played.
        Await(game, () => IsOpen(WindowID.WindowID_Battle));
        Assert.True(game.PlayUntil(() => IsPlaying, 10));
    }

    /// <summary>
    /// Also tells that all the peer said before has been handled, since messages arrive in order.
    /// The score must differ from the one on show, or the wait ends at once.
    /// </summary>
    void AwaitOpponentScore(Peer peer, int score)
    {
        peer.Say(eScoreUpdate, score);
        Await(game, () => Strip.Text_Other_Score.Text == Digits.Grouped(score));
    }

    /// <summary>A first deadly hit may be softened.</summary>
    static void FallForGood()
    {
        for (int hit = 0; hit < 5 && !Hero.GetIsDead(); hit++)
            Fall();
    }

    void GainGold(float gold)
    {
        Run.AddGold(gold);
        Facade.Instance.SendNotification(NotifyConst.BATTLE_GET_GOLD);
    }

    /// <summary>The hero stands and shoots, and takes every skill.</summary>
    void PlayToTheEnd()
    {
        // Looks once a second, so that a choice of skills does not hold up the run. The bound
        // makes a match that never ends fail instead of hanging.
        for (int second = 0; second < 190 && !IsOpen(WindowID.WindowID_GameOver); second++)
        {
            game.Play(1);
            if (IsOpen(WindowID.WindowID_ChooseSkill))
                Finger.Tap(Finger.Find("btn_sure"));
        }
        Assert.True(IsOpen(WindowID.WindowID_GameOver));
    }

    void ReturnToMenu()
    {
        game.Play(2);
        // Single throws unless exactly one thing can be tapped.
        Tap(Finger.Reachable().Single());
        WaitFor(WindowID.WindowID_Main);
        game.Play(1);
        // Nothing of the match may stay behind, not even hidden, and time has to run at its normal
        // pace again.
        Assert.Null(World.Get<BattleMatchDefenceTime_ConditionCtrl>(inactiveToo: true));
        Assert.Equal(1, Engine.Steps.Clock.Scale);
    }

    [Fact]
    public void A_whole_match_is_played_through_the_relay()
    {
        using var relay = new MatchRelay(AnyPort) { Seeds = new(1) };
        OpenSearch($"ws://127.0.0.1:{relay.Port}");
        Search();
        using var peer = Peer.Join(relay, "Terra");
        AwaitRun();
        // The battle being open tells only of the game's side, so the peer's start message is
        // waited for on its own.
        Await(game, () => peer.Last(eGameStart) != null);
        Assert.Equal("Clayton", peer.Last(eGameStart)!.nickname);
        Assert.NotNull(Run.Challenge_GetEvent(NotifyConst.MatchDefenceTime.get_xrandom)); // the seed has arrived
        Assert.Equal("Clayton", Strip.Text_Me_Name.Text);
        Assert.Equal("Terra", Strip.Text_Other_Name.Text);

        GainGold(30.7f);
        AwaitOpponentScore(peer, 10);
        // Only whole coins are sent: 30.7 becomes 30.
        Await(game, () => peer.Last(eScoreUpdate)?.argint == 30);
        // The exact text that goes over the line, which the other side has to be able to read.
        Assert.Equal("""{"nickname":"Clayton","userid":"0","msgtype":24,"argint":30,"time":0}""", peer.Texts[^1]);
        // The bars share their width by score: 30 against 10 makes one three times the other.
        // Whoever leads has the larger name.
        Assert.Equal(3 * Strip.Progress_Other.Rect!.Width, Strip.Progress_Me.Rect!.Width, tolerance: .01f);
        Assert.True(Strip.Text_Me_Name.Node.LocalScale.X > 1);
        // One coin more than 30 is enough to change the lead.
        AwaitOpponentScore(peer, 31);
        Assert.Equal(1, Strip.Text_Me_Name.Node.LocalScale.X);
        Assert.True(Strip.Text_Other_Name.Node.LocalScale.X > 1);

        peer.Say(eLearnSkill, Skill);
        Await(game, () => Strip.mInfoCtrl.Image_Icon.Running);
        GainLevels(1);
        int learnt = ChooseSkill();
        Await(game, () => peer.Last(eLearnSkill)?.argint == learnt);

        FallForGood();
        var countdown = Shown<BattleMatchDefenceTime_DeadCtrl>();
        Assert.True(game.PlayUntil(() => countdown.child.Active, 3));
        // The countdown has 10 s and rounds up: with half a second left it shows 1. Another .6 s
        // bring the hero back.
        game.Play(9.5f);
        Assert.Equal("1", countdown.Text_DeadTime.Text);
        Assert.True(Hero.GetIsDead());
        game.Play(.6f);
        Assert.False(Hero.GetIsDead());
        Await(game, () => peer.Last(eDead) != null && peer.Last(eReborn) != null);

        while (Strip.Text_Time.Text != "00:00")
        {
            game.Play(.5f);
            if (IsOpen(WindowID.WindowID_ChooseSkill))
                Finger.Tap(Finger.Find("btn_sure"));
        }
        // The other clock is a moment late, and its last coins count: both see the same two numbers.
        int last = int.Parse(Strip.Text_Me_Score.Text);
        Assert.True(last > 32, "The monsters of a match leave gold.");
        // Gold that comes after the time is up must not count. If it did, the hero would win, and
        // the score sent below would not be the one on show.
        GainGold(1000);
        // One more than the hero has, sent after the hero's clock has run out, and it still
        // decides the match.
        peer.Say(eScoreUpdate, last + 1);
        peer.Say(eGameEnd);
        Await(game, () => IsOpen(WindowID.WindowID_GameOver));
        Assert.False(Run.Win);
        Await(game, () => peer.Last(eScoreUpdate)!.argint == last); // rich monsters send more than one look takes
        Assert.Equal(ConnectState.eClose, Socket.State);
        ReturnToMenu();
        Assert.NotNull(Finger.Find("Button_Start"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_stays_beats_who_leaves_and_nobody_wins_against_an_unknown_score(bool leaves)
    {
        using var relay = new MatchRelay(AnyPort) { Seeds = new(1) };
        OpenSearch($"ws://127.0.0.1:{relay.Port}");
        Search();
        using var peer = Peer.Join(relay, "Terra");
        AwaitRun();
        // If the peer leaves, 1 against 100 wins all the same. If it stays but never says that its
        // game has ended, its final score is unknown, and even 1000 against 100 does not win.
        GainGold(leaves ? 1 : 1000);
        AwaitOpponentScore(peer, 100);
        if (leaves)
        {
            peer.Dispose();
            Await(game, static () => Strip.Text_Other_Score.Text == "has left");
        }
        // At most 500 s of game time, in long frames, as nobody has to play.
        for (int step = 0; step < 1000 && !IsOpen(WindowID.WindowID_GameOver); step++)
            game.StepBy(.5f);
        Assert.True(IsOpen(WindowID.WindowID_GameOver));
        Assert.Equal(leaves, Run.Win);
    }

    [Fact]
    public void A_match_outlasts_nonsense_and_a_server_that_vanishes()
    {
        Peer? server = null;
        WebSocket? line = null;
        using var listener = new Listener(
            AnyPort,
            certificate: null,
            async (head, stream, stop) =>
            {
                // Takes the relay's place: the test itself is the server and may send what a relay
                // would not pass on.
                line = await MatchRelay.Upgrade(head, stream, stop);
                server = new(new(line!));
                // Keeps the handler from returning while the connection is in use.
                await server.Socket.Ended;
            }
        );
        OpenSearch($"ws://127.0.0.1:{listener.Port}");
        Search();
        Await(game, () => server?.Last(eUserComeIn) != null);
        server!.Say(eGameStart, -5, "<color=#ff0000>Red\n</color>" + new string('x', 200), user: "");
        AwaitRun();
        // Tags and the line break are gone, and the name is cut to 20 characters: "Red" and 17 of
        // the 200.
        Assert.Equal("Red" + new string('x', 17), Strip.Text_Other_Name.Text);
        AwaitOpponentScore(server, int.MaxValue);

        var hero = Hero;
        // Broken, empty or odd texts. Type 65560 is 65536 + 24, which cut to 16 bits would pass
        // for a score, as that type is 24.
        foreach (
            string text in (string[])
                [
                    "",
                    "{",
                    "null",
                    "[]",
                    """{"msgtype":65560,"argint":1}""",
                    """{"nickname":"\ud800"}""",
                    """{"nickname":null,"userid":null}""",
                ]
        )
            server.Socket.Send(text);
        // Valid but for its length, so the score of 2 must not show.
        server.Say(eScoreUpdate, 2, name: new string('x', 100_000));
        string sound = new MatchMessage { msgtype = eScoreUpdate, argint = 3 }.ToJson();
        server.Socket.Send(sound + new string(' ', 100_000)); // its beginning alone would count
        server.Say(eScoreUpdate, -3);
        server.Say(eScoreUpdate, 4, user: "stranger");
        server.Say(eLearnSkill, 987654321);
        // A second start must change neither the name nor the hero, who is compared below.
        server.Say(eGameStart, 6, "Again", user: "");
        server.Say(eGameEnd);
        server.Say(eDead);
        // The fall was sent last, so once its card shows, all the messages before it have been
        // handled.
        Await(game, () => Strip.mInfoCtrl.child.Active);
        Assert.Equal("fell", Strip.mInfoCtrl.Text_Content.Text);
        // A score on show can go down, as the loop below relies on, so the old number proves that
        // 2, 3, -3 and 4 were ignored.
        Assert.Equal(Digits.Grouped(int.MaxValue), Strip.Text_Other_Score.Text);
        Assert.StartsWith("Red", Strip.Text_Other_Name.Text);
        Assert.Same(hero, Hero);

        // No skill that the peer may name, a monster's included, makes the card report an error.
        foreach (int[] skills in LocalModelManager.Instance.Skill_skill.GetBeanDic().Keys.Chunk(100))
        {
            foreach (int skill in skills)
                server.Say(eLearnSkill, skill);
            // Waits after each hundred until the game has handled them.
            AwaitOpponentScore(server, skills[0]);
        }

        bool lost = false;
        // Subscribed before the line is cut, so that the event cannot be missed.
        Socket.Lost += () => lost = true;
        // Cuts the connection without the closing handshake, as a server that vanishes does.
        line!.Abort();
        Await(game, () => lost);
        GainGold(5);
        FallForGood(); // and is still down when the time is up
        Assert.True(game.PlayUntil(() => Shown<BattleMatchDefenceTime_DeadCtrl>().child.Active, 3));
        while (Strip.Text_Time.Text != "00:02")
        {
            // Winds the countdown back to 10 s at each step, so the hero stays down until only 2 s
            // of the match are left.
            Shown<BattleMatchDefenceTime_DeadCtrl>().SetTime(10, static () => { });
            game.StepBy(.5f);
        }
        PlayToTheEnd();
        // The opponent's final score never came, so this is no win.
        Assert.False(Run.Win);
        Assert.False(Shown<BattleMatchDefenceTime_DeadCtrl>().child.Active);
        ReturnToMenu();
    }

    [Fact]
    public void A_search_can_be_cancelled_left_and_lost()
    {
        using var relay = new MatchRelay(AnyPort) { Seeds = new(1) };
        OpenSearch($"ws://127.0.0.1:{relay.Port}");
        // Two ways to end a search: the button once more, or closing the window. The second opens
        // it again, as IsSearching reads from the window.
        Action[] ends =
        [
            Search,
            () =>
            {
                Tap("Button_Close");
                Tap("Button_Match");
            },
        ];
        foreach (var end in ends)
        {
            Search();
            Await(game, () => relay.SomebodyWaits);
            Assert.True(IsSearching);
            end();
            Await(game, () => !relay.SomebodyWaits);
            Assert.False(IsSearching);
        }
        Search();
        Await(game, () => relay.SomebodyWaits);
        relay.Dispose();
        Await(game, () => !IsSearching);

        Search(); // nobody listens any more
        Await(game, () => !IsSearching);
        Assert.Equal(ConnectState.eClose, Socket.State);
    }

    [Fact]
    public void A_match_that_is_left_hangs_up_and_none_is_taken_up_after_a_restart()
    {
        using var relay = new MatchRelay(AnyPort) { Seeds = new(1) };
        OpenSearch($"ws://127.0.0.1:{relay.Port}");
        Search();
        using var first = Peer.Join(relay, "Terra");
        AwaitRun();
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        // Not waited for: the socket has to be closed as soon as the menu is called up.
        Assert.Equal(ConnectState.eClose, Socket.State);
        game.Play(2);

        Tap("Button_Match");
        Search();
        using var second = Peer.Join(relay, "Cotta");
        AwaitRun();
        // The second match must show its own opponent and nothing of the first.
        Assert.Equal("Cotta", Strip.Text_Other_Name.Text);
        game.Play(8);
        Start();
        Assert.False(IsOpen(WindowID.WindowID_CheckBattleIn));
        Assert.Equal(NetConfig.MatchAddress != null, Finger.Find("Button_Match") != null); // as the build is set
    }

    [Fact]
    public void A_server_whose_certificate_nobody_vouches_for_is_refused()
    {
        using var relay = new MatchRelay(AnyPort, SelfSigned);
        // Without a scheme the address means TLS, and the relay offers a certificate that signs
        // itself.
        OpenSearch($"127.0.0.1:{relay.Port}");
        Search();
        Await(game, () => !IsSearching);
        Assert.False(relay.SomebodyWaits);
    }

    [Theory]
    [InlineData("elsewhere.invalid", "wss://elsewhere.invalid:4443/matching")]
    [InlineData("wss://elsewhere.invalid:99", "wss://elsewhere.invalid:99/matching")]
    [InlineData("ws://[::1]", "ws://[::1]:4443/matching")]
    [InlineData("ws://elsewhere.invalid", null)]
    [InlineData("ws://localhost:1@elsewhere.invalid", null)]
    [InlineData("https://elsewhere.invalid", null)]
    [InlineData("", null)]
    public void Only_this_machine_is_called_without_tls(string setting, string? address)
    {
        StartNamed();
        BuildSettings.Override("MatchServer", setting);
        Assert.Equal(address, NetConfig.MatchAddress?.ToString());
    }

    [Fact]
    public async Task Players_who_know_only_the_root_of_its_certificate_meet_at_the_relay()
    {
        using var issued = new IssuedCertificate();
        using var relay = new MatchRelay(AnyPort, Listener.ReadCertificate(issued.ChainFile, issued.KeyFile));
        using var first = new Peer(new(await issued.Connect(relay.Port)));
        using var second = new Peer(new(await issued.Connect(relay.Port)));
        first.Say(eUserComeIn, name: "Terra");
        second.Say(eUserComeIn, name: "Cotta");
        // There is no game to step here, so the sockets are simply polled for up to 30 s.
        Assert.True(SpinWait.SpinUntil(() => first.Last(eGameStart)?.nickname == "Cotta", TimeSpan.FromSeconds(30)));
        first.Say(eScoreUpdate, 7);
        Assert.True(SpinWait.SpinUntil(() => second.Last(eScoreUpdate)?.argint == 7, TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void The_relay_sends_away_who_never_asks_for_a_match()
    {
        // Needed only because Await steps a game while it waits.
        StartNamed();
        using var relay = new MatchRelay(AnyPort) { Patience = TimeSpan.FromSeconds(2) };
        using var asking = Peer.Join(relay, "Terra");
        Await(game, () => relay.SomebodyWaits);
        var silent = new MessageSocket(new Uri($"ws://127.0.0.1:{relay.Port}/matching"));
        Await(game, () => silent.Ended.IsCompleted);
        // The asking peer came first, so it has outlasted the same two seconds and still waits.
        Assert.True(relay.SomebodyWaits);
        Assert.True(asking.Socket.IsOpen);
    }

    [Fact]
    public void The_relay_keeps_its_pairs_apart()
    {
        StartNamed();
        using var relay = new MatchRelay(AnyPort) { Seeds = new(1) };
        var peers = new List<Peer>();
        foreach (string name in (string[])["a", "b", "c", "d"])
        {
            peers.Add(Peer.Join(relay, name));
            // Joins one at a time, so that the pairs are known: after "a" somebody waits, after
            // "b" nobody does.
            Await(game, () => relay.SomebodyWaits == (peers.Count % 2 == 1));
        }
        // Neither a second greeting nor a start of its own may reach the partner or put this
        // player back in the line.
        peers[0].Say(eUserComeIn);
        peers[0].Say(eGameStart, 1);
        foreach (var (index, peer) in peers.Index())
            peer.Say(eScoreUpdate, index);
        Await(game, () => peers.TrueForAll(peer => peer.Last(eScoreUpdate) != null));

        Assert.Equal(["b", "a", "d", "c"], peers.Select(peer => peer.Last(eGameStart)!.nickname));
        // Each gets its partner's index: 0 and 1 swap, and so do 2 and 3.
        Assert.Equal([1, 0, 3, 2], peers.Select(peer => peer.Last(eScoreUpdate)!.argint));
        Assert.Equal(peers[0].Last(eGameStart)!.argint, peers[1].Last(eGameStart)!.argint);
        // One start and one score. The extra messages went out before the score, so had they been
        // passed on, they would be here by now.
        Assert.All(peers, peer => Assert.Equal(2, peer.Texts.Count));
        Assert.False(relay.SomebodyWaits);
        peers.ForEach(peer => peer.Dispose());
    }
}
