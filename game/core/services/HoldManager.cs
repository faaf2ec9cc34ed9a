namespace Kilnheart;

/// <summary>Holds the services that live as long as the game, each made when first asked for.</summary>
public sealed class HoldManager : Component
{
    // Far away from everything: sounds are played here, unheard, to load them.
    static readonly Vector3 sound_pos = new(1000, 1000, 1000);

    LanguageManager? _Language;
    DropManager? _Drop;
    HoldPoolManager? _Pool;
    GuideManager? _Guide;
    BattleModuleData? _BattleData;
    int mPreLoadCount = -1;

    /// <summary>Real time since the program's start when the run began.</summary>
    public float startTime;

    public LanguageManager Language => _Language ??= new();
    public DropManager Drop => _Drop ??= new();
    public HoldPoolManager Pool => _Pool ??= new();
    public GuideManager Guide => _Guide ??= new();
    public BattleModuleData BattleData => _BattleData ??= new();

    /// <summary>None before the sound component exists.</summary>
    public SoundManager? Sound { get; private set; }

    public void SetSound(SoundManager sound) => Sound = sound;

    protected override void Created()
    {
        GameLogic.SetHold(this);
        RoomGenerateBase.PreloadMap(1);
    }

    /// <summary>At the start of every run.</summary>
    public void BattleDataReset()
    {
        Drop.Reset();
        BattleData.Reset();
        mPreLoadCount = -1;
        PreLoad(0);
    }

    /// <summary>
    /// Makes ahead what a room will need. Rooms at or before the last one asked for are done already.
    /// </summary>
    public void PreLoad(int id)
    {
        if (LocalModelManager.Instance.Preload_load.GetBeanById(id) is not { } row || mPreLoadCount >= id)
            return;
        mPreLoadCount = id;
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
            Sound?.PlayHitted(sound, sound_pos, 0);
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
