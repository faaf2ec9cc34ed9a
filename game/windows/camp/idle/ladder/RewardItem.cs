/*
 * Drives one step of the idle ladder from pending through claimable to claimed. Init comes first,
 * because State and Code are looked up by mId at each read; RefreshItem then turns the state into
 * what is visible, and Claim changes the state and repaints.
 */
namespace Kilnheart;

/// <summary>A step of the idle ladder.</summary>
public sealed class RewardItem : Component
{
    public PropOneEquip Cell = null!;
    public ButtonCtrl btn_Get = null!;
    public Node Pending = null!;

    /// <summary>Marks the step that is being waited for.</summary>
    public Node Next = null!;

    int mId;

    ClaimState State => HangUpManager.Instance.GetHangUpRewardStateById(mId);
    string Code => IdleSettings.Instance.Ladder[mId].RewardCode;

    public void Init(int step)
    {
        mId = step;
        btn_Get.onClick = Claim;
        Cell.SetButtonEnable(false);
        if (Rewards.Read(Code) is { } reward)
            Cell.InitProp(reward);
    }

    public void RefreshItem(bool isNext)
    {
        Next.Active = isNext && State == ClaimState.Pending;
        Pending.Active = !isNext && State == ClaimState.Pending;
        btn_Get.Node.Active = State == ClaimState.Claimable;
        Cell.SetAlreadyGet(State == ClaimState.Claimed);
    }

    void Claim()
    {
        if (State != ClaimState.Claimable)
            return;
        // The state changes before the code is used, so another tap stops at the check above.
        HangUpManager.Instance.SetHangUpRewardStateById(mId, ClaimState.Claimed);
        HangUpManager.OnClickExChange(Code);
        RefreshItem(isNext: false);
    }
}
