using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using GameProtocol;

namespace Kilnheart;

/// <summary>
/// Carries one request to the game's server and destroys itself. Its attempts start one after another and overlap; the
/// first that ends the request ends them all.
/// </summary>
public sealed partial class HTTPSendClient : Component
{
    const int UsualAttempts = 2;
    const int UsualSeconds = 10;
    const int StatusOk = 200;

    readonly Dictionary<int, HttpCall> uwrlist = [];
    NetCacheOne request = null!;
    Action<NetResponse>? callback;
    SendType mSendType;

    /// <summary>Retries left after answers that made no sense, for all attempts together.</summary>
    int sendcount = 10;
    int count = UsualAttempts;

    /// <summary>Seconds from the start of one attempt to that of the next.</summary>
    int timeout = UsualSeconds;
    bool bShowMask;
    bool ended;

    /// <summary>The player waits for the answer.</summary>
    public bool IsForce => mSendType is SendType.eCacheForce or SendType.eForceLoop or SendType.eForceOnce;

    /// <summary>A failed request is kept for later.</summary>
    public bool IsCache => mSendType is SendType.eCache or SendType.eCacheForce;
    public bool IsTimeOutEnable => mSendType is not (SendType.eLoop or SendType.eForceLoop);

    ushort sendcode => request.sendcode;

    static string SHA_KEY => BuildSettings.Get("SigningKey");

    /// <summary>A server that can't be recognised, or whose requests anybody could sign, is not even called.</summary>
    bool HasServer => NetConfig.GetPath(sendcode) != "" && SHA_KEY != "" && new CMirelSSLCertVerify().HasPins;

    public void StartSend<T>(T packet, SendType sendtype, Action<NetResponse>? callback)
        where T : CProtocolBase => StartSend(packet, sendtype, UsualAttempts, UsualSeconds, callback);

    public void StartSend<T>(T packet, SendType sendtype, int count, int time, Action<NetResponse>? callback)
        where T : CProtocolBase
    {
        this.count = count;
        timeout = time;
        Start(new() { sendcode = packet.GetMsgType, data = packet }, sendtype, callback);
    }

    public void StartSend(NetCacheOne senddata, Action<NetResponse>? callback) =>
        Start(senddata, SendType.eCache, callback);

    /// <summary>The signature of a body that is sent in this second.</summary>
    public static string GetSHA256(long time, byte[] body)
    {
        string head = SHA_KEY + time.ToString(CultureInfo.InvariantCulture);
        return Convert.ToHexString(SHA256.HashData([.. Encoding.ASCII.GetBytes(head), .. body]));
    }

    /// <summary>Ends the request without an answer.</summary>
    public void DeInit()
    {
        ended = true;
        if (bShowMask)
            ShowBusy(false);
        this.StopRoutines();
        AbortAll();
        Destroy();
    }

    protected override void Destroyed() => AbortAll();

    void Start(NetCacheOne senddata, SendType sendtype, Action<NetResponse>? callback)
    {
        request = senddata;
        mSendType = sendtype;
        this.callback = callback;
        for (int index = 0; index < count && !ended; index++)
            this.Run(Attempt(index));
    }

    IEnumerator<Wait> Attempt(int index)
    {
        if (index > 0)
            yield return Wait.RealSeconds(index * timeout);
        while (!ended && MaySend())
        {
            byte[] frame = request.data!.buildPacket();
            var call = uwrlist[index] = Put(frame, timeout * (count - index));
            yield return Wait.Until(() => call.IsOver);
            if (call.IsTimeOut || call.Status != StatusOk)
                FailOn(call);
            else if (!TryReadAnswer(call, frame))
                sendcount--;
            call.Dispose();
        }
    }

    /// <summary>Ends the request where it can't be sent.</summary>
    bool MaySend()
    {
        if (!NetManager.IsNetConnect || !HasServer)
        {
            Debugger.Log($"无网络 {sendcode} cache {IsCache}");
            Fail(countsAsTry: false);
            return false;
        }
        if (IsForce && !bShowMask)
            ShowBusy(true);
        bool mayRetry = sendcount >= 0 && request.data != null;
        if (!mayRetry)
            Fail(countsAsTry: true);
        return mayRetry;
    }

    HttpCall Put(byte[] frame, int seconds)
    {
        long time = Utils.GetTimeStamp();
        var body = new ByteArrayContent(frame);
        body.Headers.Add("KorvuTime", time.ToString(CultureInfo.InvariantCulture));
        body.Headers.Add("KorvuCheck", GetSHA256(time, frame));
        return new(HttpMethod.Put, NetConfig.GetPath(sendcode), body, seconds, new CMirelSSLCertVerify().MakeHandler());
    }

    void FailOn(HttpCall call)
    {
        string reason = call.IsTimeOut ? "超时" : "返回数据错误";
        Debugger.Log(
            Debugger.Tag.eHTTP,
            $"{reason} 重新请求 sendcode = {sendcode} response {call.Status} isdone {call.IsDone}"
        );
        if (IsForce)
            SdkManager.send_event_http(
                call.IsTimeOut
                    ? $"send timeout sendcode : {sendcode}"
                    : $"send isDone sendcode : {sendcode} responseCode : {call.Status}"
            );
        Fail(countsAsTry: false);
    }

    void Fail(bool countsAsTry)
    {
        if (IsForce)
            ShowNetError();
        GiveUp(countsAsTry);
    }

    void GiveUp(bool countsAsTry)
    {
        Deliver(new(), $"callback error code : {sendcode}");
        CacheError(countsAsTry);
        DeInit();
    }

    /// <summary>A caller that fails must not keep the request from ending, or the input mask would stay.</summary>
    void Deliver(NetResponse response, string stepOnFailure)
    {
        try
        {
            callback?.Invoke(response);
        }
        catch (Exception e)
        {
            Debugger.Log(Debugger.Tag.eHTTP, $"{stepOnFailure} {e}");
            SdkManager.send_event_http(stepOnFailure);
            ShowNetError();
        }
    }

    void CacheError(bool reduce_count)
    {
        if (IsCache)
            NetManager.mNetCache.Add(request, reduce_count);
    }

    void ShowBusy(bool show)
    {
        bShowMask = show;
        WindowUI.ShowMask(show);
        WindowUI.ShowNetDoing(show, NetDoingType.netdoing_http);
    }

    static void ShowNetError() => TipsUIManager.Instance.Show(ETips.Tips_NetError);

    void AbortAll()
    {
        foreach (var call in uwrlist.Values)
            call.Dispose();
        uwrlist.Clear();
    }
}
