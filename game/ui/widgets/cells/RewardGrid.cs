namespace Kilnheart;

/// <summary>Beside a grid or a row: fills it with rewards that pop in one after the other, also during a pause.</summary>
public sealed class RewardGrid : Component
{
    const float PopSeconds = .22f;

    /// <summary>Rewards that come quicker than this are a list, and have no sound of their own.</summary>
    const float AudibleInterval = .1f;

    /// <summary>Seconds from one reward to the next.</summary>
    public float Interval = .03f;

    readonly List<PropOneEquip> cells = [];
    Tween? reveal;

    public IReadOnlyList<Drop_DropModel.DropData> Rewards { get; private set; } = [];
    public IEnumerable<PropOneEquip> Shown => cells.Where(static cell => cell.Node.Active);

    /// <param name="onShown">Runs when the last one is there.</param>
    public void Show(IReadOnlyList<Drop_DropModel.DropData> rewards, Action? onShown = null)
    {
        Rewards = rewards;
        reveal?.Kill();
        while (cells.Count < rewards.Count)
            cells.Add(UIResourceCreator.Instance.GetPropOneEquip(Node)!);
        reveal = Tweens.Sequence(this).Unscaled();
        foreach (var (index, cell) in cells.Index())
        {
            cell.Node.Active = index < rewards.Count;
            if (!cell.Node.Active)
                continue;
            cell.InitProp(rewards[index]);
            cell.SetButtonEnable(false);
            Tweens.Kill(cell.Node);
            cell.Node.LocalScale = Vector3.Zero;
            reveal.Call(() => Pop(cell.Node)).Wait(Interval);
        }
        reveal.Call(() => onShown?.Invoke());
    }

    public void Finish() => reveal?.Finish();

    void Pop(Node cell)
    {
        cell.ScaleTo(1, PopSeconds).Ease(Ease.BackOut).Unscaled();
        if (Interval >= AudibleInterval)
            SoundUIType.eRewardPop.Play();
    }

    protected override void Disabled() => reveal?.Kill();
}
