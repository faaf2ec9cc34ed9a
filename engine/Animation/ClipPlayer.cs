using Engine.Assets;
using Engine.Drawing;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// Plays clips by their names. A clip keeps a speed and a time of its own, which can be set before it plays.
/// </summary>
public sealed class ClipPlayer : Player
{
    /// <summary>A clip as this player plays it.</summary>
    public sealed class Take(Clip clip)
    {
        public Clip Clip => clip;
        public float Length => clip.Length;

        /// <summary>Below 0 it plays backward.</summary>
        public float Speed = 1;

        /// <summary>Where it begins, or stands while it plays, in seconds.</summary>
        public float Time
        {
            get => Player is { } player ? player.Time : field;
            set
            {
                field = value;
                Player?.GoTo(value);
            }
        }
        internal ClipPlayer? Player;
    }

    /// <summary>
    /// Paths of clip files, with commas between; later ones replace clips of earlier ones. Without any, a clay body has
    /// those made for it.
    /// </summary>
    public string Set = "";

    /// <summary>Played whenever the player is switched on.</summary>
    public string First = "";

    Dictionary<string, Take>? takes;
    Take? current;

    public string Current => current?.Clip.Name ?? "";
    protected override float ClipSpeed => current?.Speed ?? 1;

    /// <summary>None if there is no such clip.</summary>
    public Take? this[string name] => Takes.GetValueOrDefault(name);

    public bool Has(string name) => Takes.ContainsKey(name);

    /// <summary>In seconds at speed 1; 0 if there is no such clip.</summary>
    public float LengthOf(string name) => this[name]?.Length ?? 0;

    public IEnumerable<string> Names => Takes.Keys;

    public void Add(Clip clip, string? name = null) => Takes[name ?? clip.Name] = new(clip);

    public void Add(ClipSet set)
    {
        foreach (var clip in set.Clips)
            Add(clip);
    }

    /// <summary>
    /// Goes on from the clip's time; one that has run out starts anew. False if there is no such clip, or the player is
    /// off.
    /// </summary>
    public bool Play(string name, float fade = 0)
    {
        if (this[name] is not { } take)
        {
            Log.Once($"{this} has no clip \"{name}\".");
            return false;
        }
        if (!Running)
            return false;
        float time = take.Time;
        if (!take.Clip.Loops || take != current)
        {
            if (take.Speed >= 0 && time >= take.Length)
                time = 0;
            else if (take.Speed < 0 && time <= 0)
                time = take.Length;
        }
        if (take == current && Playing && time == Time)
            return true;
        Leave();
        current = take;
        Show(take.Clip, time, fade);
        take.Player = this;
        return true;
    }

    public bool CrossFade(string name, float seconds = .2f) => Play(name, seconds);

    /// <summary>From its start, or from its end if it plays backward.</summary>
    public bool PlayAnew(string name)
    {
        if (this[name] is not { } take)
            return Play(name);
        if (take == current)
        {
            take.Player = null;
            current = null;
            Halt();
        }
        take.Time = take.Speed < 0 ? take.Length : 0;
        return Play(name);
    }

    protected internal override void Enabled()
    {
        base.Enabled();
        if (First != "")
            Play(First);
    }

    protected internal override void Disabled()
    {
        Leave();
        base.Disabled();
    }

    void GoTo(float time)
    {
        if (current != null)
            Show(current.Clip, time, 0);
    }

    void Leave()
    {
        if (current == null)
            return;
        current.Player = null;
        current.Time = 0;
        current = null;
    }

    Dictionary<string, Take> Takes
    {
        get
        {
            if (takes != null)
                return takes;
            takes = [];
            // Clips may be added before it has a node.
            var paths = Set == "" && Node?.GetAbove<Body>() is { } body ? BodyClips.PathOf(body.Model) : Set;
            foreach (
                var path in paths.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            )
                if (Resources.Load<ClipSet>(path) is { } set)
                    Add(set);
            return takes;
        }
    }
}
