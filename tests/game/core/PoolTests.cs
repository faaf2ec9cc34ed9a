using Engine.App;
using Engine.Objects;
using Kilnheart;
using Qel;
using TableTool;

namespace Tests;

/// <summary>Whatever is used again must reach one user at a time, and go when nobody wants it.</summary>
public sealed class PoolTests : IDisposable
{
    const string Effect = "Sound/AudioSource";
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);

    public void Dispose() => game.Dispose();

    [
        Theory,
        InlineData(Effect, 180, 30),
        InlineData(Effect, 195, 5),
        InlineData(Effect, 230, 2),
        InlineData(Effect, 255, 0),
        InlineData("Game/Food/3001", 230, 17)
    ]
    public void Idle_effects_go_a_few_at_a_time(string path, int seconds, int left)
    {
        var pool = new EffectManager();
        var made = Enumerable.Range(0, 30).Select(_ => pool.Get(Effect)!).ToList();
        foreach (var one in made)
        {
            one.Name = path;
            pool.Cache(one);
            pool.Cache(one);
        }
        for (float passed = 0; passed < seconds; passed += 5)
            game.StepBy(5);
        Assert.Equal(left, made.Count(one => one.Exists()));
        pool.Release();
    }

    [Fact]
    public void A_rooms_effects_come_back_with_it_and_a_late_return_gives_them_to_nobody_twice()
    {
        var run = GameLogic.Release!;
        var here = run.MapEffect.Get(Effect)!;
        run.MapEffect.Clear(); // the hero has left the room
        Assert.False(here.Active || run.MapEffect.check_is_map_effect(here));
        GameLogic.EffectCache(here); // its owner didn't notice
        Assert.NotSame(here, GameLogic.EffectGet(Effect));
        Assert.Same(here, run.MapEffect.Get(Effect));
        Assert.NotSame(here, run.MapEffect.Get(Effect));
    }

    [Fact]
    public void Hits_by_the_hundred_flash_a_few_times_and_other_effects_are_never_refused()
    {
        const int Hits = 200;
        for (int volley = 0; volley < 2; volley++)
        {
            Assert.InRange(Shown("Effect/hit/spark"), 10, 50);
            Assert.Equal(Hits, Shown(Effect));
            game.StepBy(1);
        }

        static int Shown(string path) => Enumerable.Range(0, Hits).Count(_ => GameLogic.EffectGet(path) != null);
    }

    [Fact]
    public void A_double_return_is_refused_and_collections_come_back_empty()
    {
        var list = ListPool<int>.Get();
        list.Add(1);
        ListPool<int>.Release(list);
        ListPool<int>.Release(list);
        Assert.Same(list, ListPool<int>.Get());
        Assert.Empty(list);
        Assert.NotSame(list, ListPool<int>.Get());
    }

    [Fact]
    public void Pools_by_path_end_with_the_room()
    {
        var one = GameObjectPool.Instantiate(Effect)!;
        Assert.True(GameObjectPool.Release(Effect, one));
        Assert.Same(one, GameObjectPool.Instantiate(Effect));
        GameObjectPool.Release(Effect, one);
        ResourceManager.UnloadUnused();
        game.Step();
        Assert.True(one.Gone);
        Assert.False(GameObjectPool.Release(Effect, new Node()));
        Assert.Null(GameObjectPool.Instantiate("no/such/template"));
    }

    [Fact]
    public void What_a_room_needs_is_made_ahead_once_a_run()
    {
        var rows = LocalModelManager.Instance.Preload_load.GetBeanDic();
        rows.Clear();
        foreach (int room in (int[])[3, 5])
            rows.Add(room, new() { RoomID = room, EffectsPath = [Effect + "," + room] });
        try
        {
            var hold = GameLogic.Hold!;
            hold.BattleDataReset();
            hold.PreLoad(5);
            hold.PreLoad(3);
            hold.PreLoad(5);
            hold.PreLoad(4);
            Assert.Equal(5, GameNode.m_PoolParent.Children.Count);
            hold.BattleDataReset();
            hold.PreLoad(3);
            Assert.Equal(8, GameNode.m_PoolParent.Children.Count);
        }
        finally
        {
            LocalModelManager.Forget();
        }
    }
}
