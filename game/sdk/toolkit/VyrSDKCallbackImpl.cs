/*
 * Answers the library's questions from the toolkit's static state, and passes its news on to
 * UVelmorn, whose handlers do the work.
 */
namespace Kilnheart;

/// <summary>Answers the publisher's library from the item store.</summary>
public sealed class VyrSDKCallbackImpl : SDKCallback
{
    public int GetGameLevel(bool isMax) => isMax ? UInnerDataManager.MaxLevel : UInnerDataManager.CurrentLevel;

    public int GetMaxScore() => URank.highestScore;

    public string GetUserData() => UInnerDataManager.PakcageData;

    public void OnGotServerData(string data, List<GRewardItem>? items)
    {
        // Only a list of exactly one item of this type is a deduction. A null, empty or longer
        // list, or another type, goes to giveUserReward with the raw data.
        if (items is [{ type: GRewardType.消耗物品 } deduction])
            UVelmorn.Instance.reduceUserItem(deduction.itemId, deduction.count);
        else
            UVelmorn.Instance.giveUserReward(data);
    }

    public void OnMailCountChanged(int count) =>
        UVelmorn.Instance.mMailCountEvent?.Invoke(VyrSDK.user.getNeverReadMailNum());

    public void ShowTips(string tip) => UVelmorn.ShowAlertTip(tip);

    public void JumpPage(string data) { }

    public void UseUIMode(int modeId) { }
}
