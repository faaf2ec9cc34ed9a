using Engine.App;
using Kilnheart;
using static Kilnheart.AdsRequestHelper;

namespace Tests;

public sealed class AdRequestTests : IDisposable
{
    readonly Rehearsal game = App.Headless(static () => { });
    readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Listeners_wait_in_the_placeholder_until_the_layer_is_installed()
    {
        var placeholder = getRewardedAdapter();
        var gone = new Listener("gone", heard);
        placeholder.AddCallback(new Listener("first", heard));
        placeholder.AddCallback(gone);
        placeholder.AddCallback(new Listener("second", heard));
        placeholder.RemoveCallback(gone);
        Assert.False(placeholder.Show());

        Install(AdsConfiguration.OfBuild);
        Assert.NotSame(placeholder, getRewardedAdapter());
        game.Step(2);
        Assert.Equal(["first request", "second request"], heard);
    }

    [Fact]
    public void Events_come_one_a_frame_and_a_reward_goes_only_to_who_asked()
    {
        var network = new Network();
        var adapter = Install(default).Adapt(network);
        game.Step(2);
        var asker = new Listener("asker", heard);
        adapter.AddCallback(asker);
        adapter.AddCallback(new Listener("other", heard) { LeavesOnReward = adapter });
        network.Load();

        Assert.True(adapter.Show(asker));
        var thread = new Thread(network.Reward);
        thread.Start();
        thread.Join();
        game.Step();
        Assert.Empty(heard);
        game.Step();
        Assert.Equal(["asker reward"], heard);

        adapter.RemoveCallback(asker);
        network.Reward();
        game.Step();
        Assert.Single(heard);

        adapter.AddCallback(asker);
        adapter.Show();
        network.Reward();
        game.Step();
        Assert.Equal(["asker reward", "other reward", "asker reward"], heard);
    }

    [Theory]
    [InlineData("ADS Requesting Timeout", 600)]
    [InlineData("ADS Expired", 300)]
    [InlineData("ADS Showing too long", 300)]
    public void A_stuck_ad_is_reported_and_requested_again(string error, int seconds)
    {
        var network = new Network();
        var adapter = Install(default).Adapt(network);
        if (error != "ADS Requesting Timeout")
            network.Load();
        game.Step(3);
        if (error == "ADS Showing too long")
            adapter.Show();
        network.IsLoaded = false;
        adapter.AddCallback(new Listener("it", heard));

        game.StepBy(seconds - 1);
        Assert.Equal(1, network.Requests);
        game.StepBy(2);
        game.Step(3);
        Assert.Equal(["it " + error, "it request"], heard);
        game.StepBy(9);
        Assert.Equal(2, network.Requests);
        game.StepBy(2);
        Assert.Equal(3, network.Requests);
    }

    [Theory]
    [InlineData("M,A", "AM", "M")]
    [InlineData("M,A", "A", "A")]
    [InlineData("A3,B0,Cx,M,,Z2", "ABCM", "A")]
    [InlineData("A3,B0,Cx,M", "BCM", "")]
    [InlineData("A1,B1", "AB", "AB")]
    public void The_configuration_chooses_among_the_loaded_networks(string config, string loaded, string shown)
    {
        var networks = "ABCM".ToDictionary(
            letter => letter,
            letter => (BaseDriver)new Network { IsLoaded = loaded.Contains(letter) }
        );
        var adapter = new WrappedAdapter(new CombinedDriver(networks, config));
        Assert.Equal(shown != "", adapter.isLoaded());
        for (int i = 0; i < 100; i++)
            Assert.Equal(shown != "", adapter.Show());
        Assert.Equal(shown, string.Concat(networks.Keys.Where(letter => ((Network)networks[letter]).WasShown)));
    }

    sealed class Network() : NetworkDriver("unit")
    {
        public bool IsLoaded;
        public bool WasShown;
        public int Requests;

        public override bool isLoaded() => IsLoaded;

        public override bool Show() => WasShown = true;

        public override void doRequest()
        {
            Requests++;
            base.doRequest();
        }

        public void Load()
        {
            IsLoaded = true;
            callback.onLoad(this, "");
        }

        public void Reward() => callback.onReward(this, "");
    }

    sealed class Listener(string name, List<string> heard) : AdsCallback
    {
        public AdsAdapter? LeavesOnReward;

        public void onRequest(AdsDriver sender, string networkName) => heard.Add(name + " request");

        public void onFail(AdsDriver? sender, string msg) => heard.Add($"{name} {msg}");

        public void onReward(AdsDriver sender, string networkName)
        {
            heard.Add(name + " reward");
            LeavesOnReward?.RemoveCallback(this);
        }
    }
}
