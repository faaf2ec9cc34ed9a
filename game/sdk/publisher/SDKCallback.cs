namespace Kilnheart;

/// <summary>What the library tells the game, and asks of it.</summary>
public interface SDKCallback
{
    void OnMailCountChanged(int count);

    void UseUIMode(int modeId);

    /// <summary>Rewards, as a JSON reply; or one deduction, as "id_count".</summary>
    void OnGotServerData(string data, List<GRewardItem>? items);

    string GetUserData();

    void JumpPage(string data);

    int GetMaxScore();

    /// <param name="isMax">The highest level passed instead of the current one.</param>
    int GetGameLevel(bool isMax);

    void ShowTips(string tip);
}

/// <summary>Stands in for a game that gives no answers of its own.</summary>
public class DefaultSDKCallback : SDKCallback
{
    public virtual void OnMailCountChanged(int count) => Log.Note("OnMailCountChanged:" + count);

    public virtual void UseUIMode(int modeId) => Log.Note("UseUIMode:" + modeId);

    public virtual void OnGotServerData(string data, List<GRewardItem>? items) => Log.Note("OnGotServerData:" + data);

    public virtual string GetUserData() => "";

    public virtual void JumpPage(string data) => Log.Note("JumpPage:" + data);

    public virtual int GetMaxScore() => 1;

    public virtual int GetGameLevel(bool isMax) => 1;

    public virtual void ShowTips(string tip) => Log.Error("ShowTips:" + tip);
}
