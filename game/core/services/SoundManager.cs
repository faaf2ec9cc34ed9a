using Engine.Audio;

namespace Kilnheart;

public enum BackgroundMusicType
{
    eMain,
    eBattle,
}

/// <summary>
/// The music of a chapter, or of certain rooms in it. In a template: 2:ruinsbg 2:10,20:bossbg
/// </summary>
public sealed record BattleBackgroundMusic(int stage, int[] startLevel, string path)
{
    public bool IsOfWholeChapter => startLevel.Length == 0;

    public static BattleBackgroundMusic Parse(string text) =>
        text.Split(':') switch
        {
            [var stage, var path] => new(int.Parse(stage), [], path),
            [var stage, var rooms, var path] => new(int.Parse(stage), [.. rooms.Split(',').Select(int.Parse)], path),
            _ => throw new FormatException("write chapter:music or chapter:rooms:music, such as 2:10,20:bossbg"),
        };
}

/// <summary>Plays every sound and the music. Effects are known by the number of their row.</summary>
public sealed class SoundManager : Component
{
    const string SoundPath = "Sound/",
        PlayerPath = "Sound/AudioSource";
    const float StepTime = .3f;

    // Five arrows that reach a wall together are one knock.
    const int FewestFramesBetweenTheSame = 3;
    static readonly string[] mBGList = ["uibg", "battlebg"];
    static string SharedBattleMusic => mBGList[(int)BackgroundMusicType.eBattle];

    /// <summary>A player of one effect. It serves again once its sound has ended.</summary>
    public sealed class SoundData(Node obj, Speaker audio)
    {
        public readonly Node obj = obj;
        public readonly Speaker audio = audio;
        public bool Valid => obj.Exists() && audio.Exists();
    }

    readonly Dictionary<string, Sound> _soundDictionary = [];
    readonly Dictionary<string, Queue<SoundData>> _soundObjDic = [];

    // Texts are put together once: a fight plays hundreds of sounds a minute.
    readonly Dictionary<string, string> keysByName = [];
    readonly Dictionary<int, string> namesByNumber = [];
    readonly Dictionary<string, long> lastFrames = [];

    // Where each piece of music goes on, in seconds.
    readonly Dictionary<string, float> places = [];

    /// <summary>What the run came to while music was off. It begins with music being switched on.</summary>
    string? unheardMusic;
    Tween? afterResult;
    Speaker audioSourceEffect = null!;
    static Speaker backgroundMusic => GameNode.BackgroundMusic;
    bool bSound,
        bMusic,
        walk_Start;
    double walk_Time;
    float soundVolume;

    public List<BattleBackgroundMusic> listBattleMusic = [];

    protected override void Created()
    {
        GameLogic.Hold?.SetSound(this);
        audioSourceEffect = Node.Add<Speaker>();
        InitSound();
        InitMusic();
        audioSourceEffect.Volume = soundVolume = GetSoundVolume();
    }

    // ---- switches and volumes
    public bool GetSound() => bSound;

    public bool GetMusic() => bMusic;

    public void InitSound() => bSound = PlayerPrefsEncrypt.GetBool("Sound", true);

    public void InitMusic()
    {
        bMusic = PlayerPrefsEncrypt.GetBool("Music", true);
        UpdateMusicVolume();
    }

    public void SetSound(bool on)
    {
        PlayerPrefsEncrypt.SetBool("Sound", on);
        bSound = on;
    }

    public void SetMusic(bool on)
    {
        PlayerPrefsEncrypt.SetBool("Music", on);
        bMusic = on;
        UpdateMusicVolume();
        if (on && unheardMusic != null)
            PlayMusic(unheardMusic);
    }

    public bool ChangeSound()
    {
        SetSound(!bSound);
        return bSound;
    }

    public bool ChangeMusic()
    {
        SetMusic(!bMusic);
        return bMusic;
    }

    public float GetSoundVolume() => PlayerPrefsEncrypt.GetFloat("SoundVolume", 1);

    public void SetSoundVolume(float v)
    {
        audioSourceEffect.Volume = soundVolume = v;
        PlayerPrefsEncrypt.SetFloat("SoundVolume", v);
    }

    public float GetBackgroundVolume() => PlayerPrefsEncrypt.GetFloat("MusicVolume", 1);

    public void SetBackgroundVolume(float v)
    {
        if (!bMusic)
            return;
        backgroundMusic.Volume = v;
        PlayerPrefsEncrypt.SetFloat("MusicVolume", v);
    }

    public void UpdateMusicVolume() => backgroundMusic.Volume = bMusic ? GetBackgroundVolume() : 0;

    // ---- effects; the answer is the player, or none
    public Node? PlayEntityDead(int id, Vector3 position) => PlayNumbered(id, position);

    public Node? PlayBodyHit(int id, Vector3 position) => PlayNumbered(id, position);

    public Node? PlayGetGoods(int id, Vector3 position) => PlayNumbered(id, position);

    public Node? PlayBulletHitWall(int id, Vector3 position) => PlayNumbered(id, position);

    public Node? PlayBulletDead(int id, Vector3 position) => PlayNumbered(id, position);

    public Node? PlayBulletCreate(int id, Vector3 position) => PlayNumbered(id, position);

    public Node? PlayBattleSpecial(int id, Vector3 position) => PlayHitted(id, position, -1);

    public Node? PlayMonsterSkill(int id, Vector3 position) => PlayHitted(id, position, -1);

    public void PlayUI(int id) => PlayHitted(id, default, -1);

    public void PlayUI(SoundUIType type) => PlayUI((int)type);

    public Node? PlayAudioAttack(string path, Vector3 position, float volume) =>
        PlayAtPoint("attack/" + path, position, volume);

    /// <summary>Below 0: the volume of the row. 0 only loads the sound.</summary>
    public Node? PlayHitted(int id, Vector3 position, float volume) =>
        RowOf(id) is { } row ? PlayAtPoint(row.Path, position, volume < 0 ? row.Volumn : volume) : null;

    // These kinds have a sound for each number.
    Node? PlayNumbered(int id, Vector3 position) =>
        RowOf(id) is { } row ? PlayAtPoint(NameOf(row), position, row.Volumn) : null;

    string NameOf(Sound_sound row) =>
        namesByNumber.TryGetValue(row.ID, out var name) ? name : namesByNumber[row.ID] = row.Path + row.ID;

    string KeyOf(string name) => keysByName.TryGetValue(name, out var key) ? key : keysByName[name] = SoundPath + name;

    static Sound_sound? RowOf(int id)
    {
        var row = LocalModelManager.Instance.Sound_sound.GetBeanById(id);
        if (row == null)
            Log.Once($"There is no sound {id}.");
        return row;
    }

    /// <summary>None with effects off, and for a sound that has only just begun: it is heard once.</summary>
    public Node? PlayAtPoint(string name, Vector3 position, float volume)
    {
        if (!bSound)
            return null;
        var key = KeyOf(name);
        if (volume > 0 && !IsDue(key))
            return null;
        if (ClipOf(key, key) is not { } clip || PlayerOf(key, clip) is not { } player)
            return null;
        player.obj.Active = true;
        player.obj.Position = position;
        player.audio.Volume = volume * soundVolume;
        player.audio.Play(clip);
        return player.obj;
    }

    bool IsDue(string key)
    {
        if (lastFrames.TryGetValue(key, out long last) && Clock.Frame - last is >= 0 and < FewestFramesBetweenTheSame)
            return false;
        lastFrames[key] = Clock.Frame;
        return true;
    }

    Sound? ClipOf(string key, string path)
    {
        if (_soundDictionary.TryGetValue(key, out var clip) || !Sound.IsAtHand(path))
            return clip;
        if (ResourceManager.Load<Sound>(path) is { } loaded)
            _soundDictionary.Add(key, clip = loaded);
        return clip;
    }

    SoundData? PlayerOf(string key, Sound clip)
    {
        var idle = IdleOf(key);
        while (idle.TryDequeue(out var one))
            if (one.Valid)
                return one;
        if (GameLogic.HoldGet(PlayerPath) is not { } obj)
            return null;
        obj.Name = key;
        var made = new SoundData(obj, obj.Get<Speaker>() ?? obj.Add<Speaker>());
        var timer = obj.Get<AutoDespawnSound>() ?? obj.Add<AutoDespawnSound>();
        timer.sounddata = made;
        timer.callback = Despawn;
        timer.SetDespawnTime(clip.Seconds);
        return made;
    }

    Queue<SoundData> IdleOf(string key)
    {
        if (!_soundObjDic.TryGetValue(key, out var idle))
            _soundObjDic.Add(key, idle = new());
        return idle;
    }

    void Despawn(string key, SoundData? player)
    {
        if (player == null || !player.obj.Exists())
            return;
        IdleOf(key).Enqueue(player);
        player.obj.Active = false;
    }

    // ---- steps, and what else sounds from here
    public void PlayAudioSource(string name)
    {
        if (bSound && ClipOf(KeyOf(name), KeyOf(name)) is { } clip)
            audioSourceEffect.Play(clip);
    }

    public void PlayWalk() => walk_Start = true;

    public void StopWalk() => walk_Start = false;

    protected override void Frame()
    {
        if (!bSound || !walk_Start || Clock.Since(walk_Time) <= StepTime)
            return;
        walk_Time = Updater.AliveTime;
        PlayAudioSource("walk/herowalk" + LocalSave.Instance.CurRole);
    }

    // ---- music
    public void PlayBackgroundMusic(BackgroundMusicType type)
    {
        PlayMusic(mBGList[(int)type]);
        if (type == BackgroundMusicType.eMain)
            Prepare(ChapterMusicOf(BattleModuleData.HardLevel_CurrentStage)); // a run of it comes next
    }

    /// <summary>Plays what belongs to the hero's room, whatever was heard before.</summary>
    public void PlayBattleMusicSound(int roomId)
    {
        string music = BattleMusicOf(roomId, BattleModuleData.IsRoomCleared());
        if (!bMusic)
        {
            unheardMusic = music;
            return;
        }
        PlayMusic(music);
        Prepare(BattleMusicOf(roomId + 1, isCleared: false));
    }

    /// <summary>A boss takes his music with him. Only a run of the chapter has its own; trials and guard fights share one.</summary>
    string BattleMusicOf(int room, bool isCleared)
    {
        int chapter = BattleModuleData.Level_CurrentStage;
        var ofRoom = listBattleMusic.Find(music => music.stage == chapter && music.startLevel.Contains(room));
        if (ofRoom != null && !isCleared)
            return ofRoom.path;
        bool isChapterRun = GameLogic.BattleData.GetMode() == GameMode.eLevel;
        return isChapterRun ? ChapterMusicOf(chapter) : SharedBattleMusic;
    }

    string ChapterMusicOf(int chapter) =>
        listBattleMusic.Find(music => music.stage == chapter && music.IsOfWholeChapter)?.path ?? SharedBattleMusic;

    void Prepare(string music)
    {
        if (bMusic && music != backgroundMusic.Current?.Name)
            MusicOf(music)?.Prepare();
    }

    /// <summary>The jingle is heard alone, in no other key than its own. The menu's music follows.</summary>
    public void PlayResult(SoundUIType jingle)
    {
        const float FadeSeconds = .25f;
        KeepPlace();
        backgroundMusic.Stop(FadeSeconds);
        PlayUI(jingle);
        if (RowOf((int)jingle) is { } row && ClipOf(KeyOf(row.Path), KeyOf(row.Path)) is { } clip)
            afterResult = Tweens
                .Sequence(this)
                .Unscaled()
                .Wait(clip.Seconds)
                .Call(() => PlayBackgroundMusic(BackgroundMusicType.eMain));
    }

    /// <summary>A piece that was played before goes on with its next section, so that all of it is heard in time.</summary>
    void PlayMusic(string name)
    {
        unheardMusic = null;
        if (MusicOf(name) is not { } clip)
        {
            StopBackgroundMusic();
            return;
        }
        if (clip == backgroundMusic.Current)
        {
            backgroundMusic.Resume();
            return;
        }
        KeepPlace();
        backgroundMusic.Play(clip, places.GetValueOrDefault(name));
    }

    void KeepPlace()
    {
        afterResult?.Kill();
        if (backgroundMusic.Current is { } left)
            places[left.Name] = left.SectionAfter(backgroundMusic.Time);
    }

    public void PauseBackgroundMusic() => backgroundMusic.Pause();

    public void ResumeBackgroundMusic() => backgroundMusic.Resume();

    public void StopBackgroundMusic()
    {
        KeepPlace();
        backgroundMusic.Stop();
    }

    Sound? MusicOf(string name) => ClipOf(name, Utils.FormatString("Sound/BG/{0}", name));

    /// <summary>At the end of a run.</summary>
    public void DeInit()
    {
        _soundDictionary.Clear();
        _soundObjDic.Clear();
        GameTools.DestroyChildren(GameNode.SoundNode);
    }

    public void PreloadSound(string path) { }
}
