namespace Kilnheart;

public static partial class AdsRequestHelper
{
    /// <summary>Hears what becomes of a video.</summary>
    public interface AdsCallback
    {
        void onRequest();
        void onLoad();
        void onFail();
        void onOpen();
        void onClose();
        void onClick();
        void onReward();
    }

    /// <summary>Keeps the listeners while no ad network is bound, which on a desktop is always.</summary>
    public sealed class DummyAdapter
    {
        readonly List<AdsCallback> callbacks = [];

        public void AddCallback(AdsCallback callback) => callbacks.Add(callback);

        public void RemoveCallback(AdsCallback callback) => callbacks.Remove(callback);
    }

    static readonly DummyAdapter rewardedAdapterDummy = new();

    public static DummyAdapter getRewardedAdapter() => rewardedAdapterDummy;
}
