namespace Kilnheart;

/// <summary>A step of the idle ladder.</summary>
public sealed class RewardItem : Component
{
    public PropOneEquip Cell = null!;
    public ButtonCtrl btn_Get = null!;
    public Node Pending = null!;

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

    public void RefreshItem()
    {
        Pending.Active = State == ClaimState.Pending;
        btn_Get.Node.Active = State == ClaimState.Claimable;
        Cell.SetAlreadyGet(State == ClaimState.Claimed);
    }

    void Claim()
    {
        if (State != ClaimState.Claimable)
            return;
        HangUpManager.Instance.SetHangUpRewardStateById(mId, ClaimState.Claimed);
        HangUpManager.OnClickExChange(Code);
        RefreshItem();
    }
}
