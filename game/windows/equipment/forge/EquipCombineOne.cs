using Engine.Interface;

namespace Kilnheart;

/// <summary>A cell of the forge's list, with the part that its thing plays in the work at hand.</summary>
public sealed class EquipCombineOne : BagOneCtrl
{
    public enum State
    {
        Free,

        /// <summary>It could fill an empty slot of the merge, and breathes.</summary>
        Fitting,
        Locked,

        /// <summary>Another one is worked on. A click takes this one instead.</summary>
        Other,
        Main,
        Material,
    }

    const float LockedOpacity = .4f;
    const float OtherOpacity = .85f;
    const float BreathsPerSecond = 1.2f;
    const float BreathScale = .04f;

    public Node mChoose_First = null!;
    public Node Tick = null!;

    public State Shown { get; private set; }

    public void Show(State state)
    {
        Shown = state;
        equipparent.Get<Group>()!.Opacity = state switch
        {
            State.Locked => LockedOpacity,
            State.Other => OtherOpacity,
            _ => 1,
        };
        equipparent.LocalScale = Vector3.One;
        mChoose_First.Active = state == State.Main;
        Tick.Active = state is State.Main or State.Material && Entry.Piece is not { IsWear: true };
        if (state != State.Free || LocalSave.Instance.CurEquipUIType != EquipUIType.Combine)
            return;
        if (Entry.Piece is { CanCombine: true, IsWear: false })
            EquipIcon!.SetRedNodeType(RedNodeType.eWarning);
        else if (Entry.Gem is { CanCombine: true })
            GemIcon!.SetRedNodeType(RedNodeType.eWarning);
    }

    protected override void Frame()
    {
        if (Shown == State.Fitting)
            equipparent.LocalScale = new(1 + BreathScale * (float)Math.Sin(Clock.Time * BreathsPerSecond * Math.Tau));
    }
}

public sealed class EquipCombineInfinity : InfinityBase<EquipCombineOne>;
