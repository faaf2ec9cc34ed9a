namespace Kilnheart;

/// <summary>Counters that live in memory, and are written when somebody says so.</summary>
public sealed class PlayerPrefsMgr : CInstance<PlayerPrefsMgr>
{
    /// <summary>Seconds played in the run.</summary>
    public readonly PrefDataInt gametime = new("gametime");
    public readonly PrefDataInt apptime = new("apptime");

    public void Init() { }

    public abstract class PrefDataBase(string name)
    {
        protected readonly string name = Utils.FormatString("PlayerPrefsMgr_{0}", name);

        public void flush() => OnFlush();

        protected abstract void OnFlush();
    }

    public sealed class PrefDataInt : PrefDataBase
    {
        public PrefDataInt(string name)
            : base(name) => value = PlayerPrefsEncrypt.GetInt(this.name);

        public int value { get; set; }

        protected override void OnFlush() => PlayerPrefsEncrypt.SetInt(name, value);
    }
}
