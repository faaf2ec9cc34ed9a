namespace Kilnheart;

/// <summary>What the battle adds to <see cref="HoldManager"/>: the drops, the tutorials, and what a room needs ahead.</summary>
public static class RunServices
{
    const int NothingYet = -1;

    // Far away from everything: sounds are played here, unheard, to load them.
    static readonly Vector3 outOfHearing = new(1000, 1000, 1000);

    static DropManager? drop;
    static GuideManager? guide;
    static int lastPreloaded = NothingYet;

    static RunServices() =>
        Game.Resetting += static () =>
        {
            drop = null;
            guide = null;
            lastPreloaded = NothingYet;
        };

    extension(HoldManager hold)
    {
        public DropManager Drop => drop ??= new();
        public GuideManager Guide => guide ??= new();

        /// <summary>At the start of every run.</summary>
        public void BattleDataReset()
        {
            hold.Drop.Reset();
            hold.BattleData.Reset();
            hold.BattleData.Challenge_Init(hold.BattleData.ActiveID);
            lastPreloaded = NothingYet;
            hold.PreLoad(0);
        }

        /// <summary>
        /// Makes ahead what a room will need. Rooms at or before the last one asked for are done already.
        /// </summary>
        public void PreLoad(int id)
        {
            if (LocalModelManager.Instance.Preload_load.GetBeanById(id) is not { } row || lastPreloaded >= id)
                return;
            lastPreloaded = id;
            Fill(
                row.PlayerBulletsPath,
                bullet => GameLogic.PlayerBulletGet(int.Parse(bullet)),
                GameLogic.PlayerBulletCache
            );
            Fill(row.BulletsPath, bullet => GameLogic.BulletGet(int.Parse(bullet)), GameLogic.BulletCache);
            Fill(row.EffectsPath, GameLogic.EffectGet, null);
            Fill(row.MapEffectsPath, GameLogic.MapEffectGet, null);
            Fill(row.GoodsPath, food => GameLogic.EffectGet("Game/Food/" + food), GameLogic.EffectCache);
            foreach (int sound in row.SoundPath)
                hold.Sound?.PlayHitted(sound, outOfHearing, 0);
        }
    }

    /// <summary>Entries read "thing,count". All are taken before the first goes back, so that as many exist.</summary>
    static void Fill(string[] entries, Func<string, Node?> take, Action<Node>? giveBack)
    {
        foreach (var entry in entries)
        {
            if (entry.Split(',') is not [var thing, var number] || !int.TryParse(number, out int count))
                continue;
            var taken = new List<Node>();
            for (int i = 0; i < count; i++)
                if (take(thing) is { } one)
                    taken.Add(one);
            if (giveBack != null)
                taken.ForEach(giveBack);
        }
    }
}
