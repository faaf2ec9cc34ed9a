using static Kilnheart.AdsRequestHelper;

namespace Kilnheart;

/// <summary>What a window holds of one kind of ad.</summary>
public interface AdsAdapter : AdsDriver, CallbackManager
{
    /// <summary>Only this listener hears the ad open, close, be clicked and reward.</summary>
    bool Show(AdsCallback enabledCallback);

    void UpdateConfig(string config);
}

public interface AdsDriver
{
    bool isLoaded();
    bool isBusy();
    bool isPlaying();
    bool Show();
}

public interface CallbackManager
{
    void AddCallback(AdsCallback callback);
    void RemoveCallback(AdsCallback callback);
}
