namespace Qel.Util;

/// <summary>Tweens that end together with their owner.</summary>
public sealed class SequencePool
{
    readonly List<Tween?> mList = [];

    public Tween Get()
    {
        var tween = Tweens.Sequence();
        mList.Add(tween);
        return tween;
    }

    public void Add(Tween? seq) => mList.Add(seq);

    /// <summary>Stops them where they are.</summary>
    public void Clear()
    {
        foreach (var tween in mList)
            tween?.Kill();
        mList.Clear();
    }
}
