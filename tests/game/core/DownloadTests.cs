using System.Security.Cryptography;
using System.Text;
using Engine.App;
using Engine.Objects;
using Kilnheart;

namespace Tests;

public sealed class DownloadTests : IDisposable
{
    // Downloads tell their failures as errors.
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene, new() { Forgiving = true });
    readonly VortelAssetBundleManager maps = new Node("maps").Add<VortelAssetBundleManager>();
    readonly Dictionary<string, TaskCompletionSource<byte[]>> asked = [];
    Action<float> progress = _ => { };
    int over;

    public DownloadTests()
    {
        maps.Fetch = (address, progress, stop) =>
        {
            this.progress = progress;
            return (asked[address[^4..]] = new()).Task;
        };
        maps.DigestOf = name => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(name)));
    }

    public void Dispose()
    {
        WindowUI.DeInit();
        game.Dispose();
    }

    void Answer(string name, string content)
    {
        asked[name].SetResult(Encoding.UTF8.GetBytes(content));
        game.Step(3);
    }

    (int, int) Versions =>
        (VortelAssetBundleManager.GetCacheVersion("map4"), VortelAssetBundleManager.GetCacheVersion("map5"));

    [Fact]
    public void Files_come_one_after_the_other_and_stay()
    {
        maps.DownLoadAllMap(false, () => over++);
        progress(.5f);
        Assert.Equal(25, maps.GetDownloadProcess());
        Answer("map4", "map4");
        Assert.Equal(50, maps.GetDownloadProcess());
        Answer("map5", "map5");
        Assert.Equal((100, 1), (maps.GetDownloadProcess(), over));
        asked.Clear();
        maps.DownLoadAllMap(false, () => over++);
        Assert.Equal((2, 0), (over, asked.Count));
        maps.LoadABFromCatch("map5", null);
        game.Step(3);
        Assert.Equal("map5", Encoding.UTF8.GetString(maps.mapBundle!));

        maps.DigestOf = name => "of a newer build";
        maps.DownLoadAllMap(false, () => over++);
        Assert.Equal((2, 1), (over, asked.Count));
    }

    [Theory, InlineData("something else"), InlineData(null)]
    public void A_file_that_fails_or_is_not_the_expected_one_ends_the_chain(string? content)
    {
        maps.DownLoadAllMap(false, () => over++);
        if (content != null)
            Answer("map4", content);
        else
        {
            asked["map4"].SetException(new HttpRequestException("gone"));
            game.Step(3);
        }
        Assert.Equal(((1, 0), 1, 0), (Versions, asked.Count, over));
        Assert.False(maps.IsAssetBundleExist("map4"));
    }

    [Fact]
    public void Who_asks_twice_is_told_once()
    {
        maps.Fetch = (address, _, _) => Task.FromResult(Encoding.UTF8.GetBytes(address[^4..]));
        maps.DownLoadAllMap(false, () => over++);
        maps.DownLoadAllMap(false, () => over++);
        game.Step(20);
        Assert.Equal(1, over);
    }

    [Fact]
    public void The_player_may_call_it_off()
    {
        maps.DownLoadAllMap(true, () => over++);
        maps.CancleDownLoad();
        Answer("map4", "map4");
        Assert.Equal(((1, 0), 0), (Versions, over));
        Assert.True(WindowUI.IsWindowOpened(WindowID.WindowId_DownloadProcess));
    }
}
