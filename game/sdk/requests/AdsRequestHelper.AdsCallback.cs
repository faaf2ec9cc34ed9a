namespace Kilnheart;

public sealed partial class AdsRequestHelper
{
    /// <summary>Hears what becomes of an ad. A listener implements the events that it cares about.</summary>
    public interface AdsCallback
    {
        void onRequest(AdsDriver sender, string networkName) { }

        void onLoad(AdsDriver sender, string networkName) { }

        void onFail(AdsDriver? sender, string msg) { }

        void onOpen(AdsDriver sender, string networkName) { }

        void onClose(AdsDriver sender, string networkName) { }

        void onClick(AdsDriver sender, string networkName) { }

        void onReward(AdsDriver sender, string networkName) { }
    }
}
