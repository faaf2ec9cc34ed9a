namespace Kilnheart;

/// <summary>
/// Moves a bar through levels: it fills, the level rises, it begins anew. One level takes one second, whatever its
/// length. Inside, values count in hundredths of the unit in which the lengths of levels are given.
/// </summary>
public sealed class ProgressAniManager
{
    const int Unit = 100;

    /// <summary>What is shown is summed up frame by frame: such a sum may miss an exact length by a hair.</summary>
    const float Rounding = .1f;

    /// <summary>What the bar shows now. The listener gets the same object at every step.</summary>
    public sealed class ProgressTransfer
    {
        float _currentvalue;
        public float changevalue;
        public int currentlevel;

        /// <summary>This step is a new level.</summary>
        public bool islevelup;

        /// <summary>This step is the last one.</summary>
        public bool isend;
        public Dictionary<int, float> levellist = [];

        public ProgressTransfer(int currentlevel, float currentvalue) => init(currentlevel, currentvalue);

        public float currentvalue
        {
            get => _currentvalue;
            set
            {
                if (value != 0)
                    changevalue += value - _currentvalue;
                _currentvalue = value;
            }
        }

        public void init()
        {
            changevalue = 0;
            islevelup = false;
            isend = true;
        }

        public void init(int currentlevel, float currentvalue)
        {
            this.currentlevel = currentlevel;
            _currentvalue = currentvalue;
            init();
        }

        public void clear() => changevalue = 0;

        public void levelup() => currentlevel++;

        /// <summary>The length of the level; -1 where none is given.</summary>
        public float getcurrentmax() => levellist.TryGetValue(currentlevel, out float length) ? length * Unit : -1;

        /// <summary>How full the bar is; a level without a length is full.</summary>
        public float percent => getcurrentmax() is > 0 and var max ? currentvalue / max : 1;

        public override string ToString() =>
            Utils.FormatString(
                "level:{0} value:{1} percent:{2} islevelup:{3}",
                currentlevel,
                currentvalue,
                percent,
                islevelup
            );
    }

    readonly ProgressTransfer mTransfer = new(1, 0);
    float addvalue;
    float currentaddvalue;
    Tween? seq;
    Action<ProgressTransfer>? updatecallback;

    /// <summary>Where the bar will stand when all that was added has been shown.</summary>
    public int currentlevel { get; private set; }
    public float currentvalue { get; private set; }
    public Dictionary<int, float> levellist { get; private set; } = [];
    public float progresstime = 1;

    /// <summary>Sets the bar anew. What was still moving has been counted, and is not shown again.</summary>
    public void Init(int currentlevel, float currentvalue, Dictionary<int, float> levellist)
    {
        KillSequence();
        currentaddvalue = 0;
        this.currentlevel = currentlevel;
        this.currentvalue = currentvalue;
        this.levellist = levellist;
        mTransfer.levellist = levellist;
        mTransfer.init(currentlevel, currentvalue);
    }

    /// <summary>The one who is told of every step.</summary>
    public void SetUpdate(Action<ProgressTransfer> updatecallback) => this.updatecallback = updatecallback;

    /// <summary>Where the bar stays full.</summary>
    public int HighestLevel { get; set; } = int.MaxValue;

    public float getcurrentmax() => levellist.TryGetValue(currentlevel, out float length) ? length * Unit : -1;

    /// <summary>Goes on from what the bar shows now, with what it had not shown yet.</summary>
    public Tween Play(float add)
    {
        float notYetShown = currentaddvalue - mTransfer.changevalue;
        addvalue = add * Unit + notYetShown;
        currentaddvalue = addvalue;
        currentlevel = mTransfer.currentlevel;
        currentvalue = mTransfer.currentvalue;
        mTransfer.clear();
        KillSequence();
        seq = Tweens.Sequence();

        while (
            currentlevel < HighestLevel
            && getcurrentmax() is > 0 and var length
            && currentvalue + addvalue >= length - Rounding
            && levellist.ContainsKey(currentlevel + 1)
        )
            FillLevel(length);
        Finish(currentlevel < HighestLevel);
        return seq;
    }

    void FillLevel(float length)
    {
        MoveTo(length, (1 - currentvalue / length) * progresstime);
        seq!.Call(() =>
        {
            mTransfer.levelup();
            Report(islevelup: true);
        });
        seq.Call(() =>
        {
            mTransfer.currentvalue = 0;
            Report();
        });
        addvalue = Math.Max(0, addvalue - (length - currentvalue));
        currentlevel++;
        currentvalue = 0;
    }

    // At the highest level, and when the last listed one runs over, the bar ends full.
    void Finish(bool more)
    {
        float length = getcurrentmax();
        float end = more ? currentvalue + addvalue : length;
        if (length > 0 && end >= length)
        {
            currentaddvalue -= currentvalue + addvalue - length;
            end = length;
        }
        if (length > 0)
            MoveTo(end, (end - currentvalue) / length * progresstime);
        seq!.Call(() => Report(isend: true));
        currentvalue = Math.Max(0, end);
    }

    void MoveTo(float end, float seconds) =>
        seq!.Then(
            Tweens
                .To(() => mTransfer.currentvalue, v => mTransfer.currentvalue = v, end, seconds)
                .OnMoved(() => Report())
        );

    void Report(bool islevelup = false, bool isend = false)
    {
        mTransfer.islevelup = islevelup;
        mTransfer.isend = isend;
        updatecallback?.Invoke(mTransfer);
    }

    /// <summary>The bar stays where it is.</summary>
    public void KillSequence()
    {
        seq?.Kill();
        seq = null;
    }

    public void Deinit() => KillSequence();
}
