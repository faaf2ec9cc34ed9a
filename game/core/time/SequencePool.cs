namespace Qel.Util;

/// Tweens that end together with their owner.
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

    /// Stops them where they are.
    public void Clear()
    {
        foreach (var tween in mList) tween?.Kill();
        mList.Clear();
    }
}
