/*
 * Turns the body of a finished HTTP call into the end of its request. Attempt calls TryReadAnswer
 * once a call has status 200; the body is unpacked, its frame head is checked, and the type number
 * in it chooses between ReadReply and ReadStatus. Both hand a NetResponse to the callback, if
 * there is one, and close with DeInit, and some outcomes put the request in the cache first. False
 * leaves the request running: Attempt lowers sendcount and sends it again.
 */
using GameProtocol;

namespace Kilnheart;

public sealed partial class HTTPSendClient
{
    /// <summary>Tag, type and length.</summary>
    const int FrameHeadBytes = 5;

    string Reporter => $"HTTPSendClient.SendCode:{sendcode} ";

    /// <summary>An empty reply to a request of this type; none for types that have no reply of their own.</summary>
    public static IProtocol? CreateProtocol(ushort code) =>
        code switch
        {
            MessageType.MSG_REQ_MAIL_LIST => new CRespMailList(),
            MessageType.MSG_REQ_ITEM_PACKET
            or MessageType.MSG_REQ_EQUIP_TRANS
            or MessageType.MSG_REQ_EQUIP_COMPOSITE_TRANS => new CRespItemPacket(),
            MessageType.MSG_REQ_USER_LOGIN => new CRespUserLoginPacket(),
            MessageType.MSG_REQ_DIAMOND_TO_COIN => new CRespDimaonToCoin(),
            _ => null,
        };

    /// <summary>Ends the request. False for an answer that makes no sense: the request is to be sent again.</summary>
    bool TryReadAnswer(HttpCall call, byte[] posted)
    {
        if (OpenFrame(Unpacked(call), out ushort code) is not { } reader)
            return false;
        // A reply carries the number of its request: a mail list asked for with 4 must come back
        // as 4, and a frame marked 5 is refused.
        if (code == sendcode)
            ReadReply(reader, posted);
        else if (code == MessageType.MSG_RESP_RETURN_MESSAGE)
            ReadStatus(reader);
        else
            return false;
        // Also true where the body could not be read, so such an answer is not asked for again.
        return true;
    }

    static byte[] Unpacked(HttpCall call)
    {
        try
        {
            return call.Header("Korvu") == "tolvane_zip" ? GZipHelper.Depress(call.Body) : call.Body;
        }
        catch (InvalidDataException)
        {
            // Shorter than a frame head, so OpenFrame refuses it and the request is sent again.
            return [];
        }
    }

    /// <summary>A reader that stands at the frame's body; none for what is no frame.</summary>
    static CustomBinaryReader? OpenFrame(byte[] frame, out ushort code)
    {
        code = 0;
        // The length is tested first, so that frame[0] and the three reads below stay within the
        // array: 1 + 2 + 2 bytes.
        if (frame.Length < FrameHeadBytes || frame[0] != MessageType.MSG_HEADER_TAG)
            return null;
        var reader = new CustomBinaryReader(new MemoryStream(frame));
        reader.ReadByte();
        code = reader.ReadUInt16();
        reader.ReadUInt16();
        return reader;
    }

    /// <summary>
    /// A body that ends early gives false, since EndOfStreamException is an IOException. The
    /// message may then be filled in part.
    /// </summary>
    static bool TryRead(IProtocol message, BinaryReader reader)
    {
        try
        {
            message.ReadFromStream(reader);
            return true;
        }
        catch (Exception e) when (e is IOException or FormatException or ArgumentException or OverflowException)
        {
            return false;
        }
    }

    void ReadReply(BinaryReader reader, byte[] posted)
    {
        var reply = CreateProtocol(sendcode);
        if (reply == null)
        {
            SdkManager.Bugly_Report(Reporter, $"DoReader code;{sendcode} dont deal.");
            SdkManager.send_event_http($"DoReader code : {sendcode} dont deal.");
            // Calls DeInit itself, hence the return.
            GiveUp(countsAsTry: true);
            return;
        }
        if (!TryRead(reply, reader))
        {
            SdkManager.Bugly_Report("HttpSendClient", $"read {sendcode} stream error");
            SdkManager.send_event_http($"readfromstream error code : {sendcode}");
            // The callback still runs, with data left null, and the request ends without going to
            // the cache.
            reply = null;
        }
        if (callback != null)
            Deliver(new() { data = reply }, $"readfromstream success but callback error code : {sendcode}");
        else if (reply != null)
            DoResponse(sendcode, posted, reply);
        DeInit();
    }

    void ReadStatus(BinaryReader reader)
    {
        const ushort Code = MessageType.MSG_RESP_RETURN_MESSAGE;
        var status = new CCommonRespMsg();
        if (!TryRead(status, reader))
        {
            SdkManager.Bugly_Report("HttpSendClient", $"MSG_RESP_RETURN_MESSAGE read {Code} stream error");
            SdkManager.send_event_http($"MSG_RESP_RETURN_MESSAGE read {Code} steam error");
        }
        string told = $"code : {status.m_nStatusCode} info : {status.m_strInfo}";
        Deliver(new() { error = status }, $"MSG_RESP_RETURN_MESSAGE callback error code : {Code} resp {told}");
        // Codes up to and including MSG_RESP_DATA_EXIST end the request for good; a greater one is
        // reported and, for the cached send types, the request is kept for later.
        if (status.m_nStatusCode > CCommonRespMsg.MSG_RESP_DATA_EXIST)
        {
            SdkManager.Bugly_Report(
                Reporter,
                $"通用信息返回 : receivecode:{Code} statecode:{(short)status.m_nStatusCode}, info:{status.m_strInfo}"
            );
            SdkManager.send_event_http($"sendcode : {sendcode} normal response error {told}");
            CacheError(reduce_count: true);
        }
        DeInit();
    }

    /// <summary>A reply that nobody waits for only goes to the log.</summary>
    static void DoResponse(ushort code, byte[] postbytes, IProtocol data)
    {
        Debugger.Log($"静默处理 code:{code} class:{data.GetType().FullName}");
        if (code != MessageType.MSG_REQ_ITEM_PACKET)
            return;
        Debugger.Log("宝箱开启缓存请求 静默处理");
        // The items are logged from the request, by reading back the frame that was posted; one
        // that can't be read ends the log here.
        var items = new CReqItemPacket();
        if (OpenFrame(postbytes, out ushort posted) is not { } reader || posted != code || !TryRead(items, reader))
            return;
        Debugger.Log($"金币:{items.m_nCoinAmount} 经验:{items.m_nExperince} 装备数量:{items.arrayEquipItems.Length}");
        foreach (var (index, item) in items.arrayEquipItems.Index())
            Debugger.Log($"装备[{index}] id:{item.m_nEquipID} count:{item.m_nFragment}");
    }
}
