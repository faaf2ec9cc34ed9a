/*
 * Turns messages into bytes and back. A message class lists its own fields once, in Fields, and
 * the Wire it gets stands over a reader or a writer, so that one order serves both ways. For
 * requests and replies, buildPacket gives the type number and WriteToStream to
 * ProtocolBuffer.Frame. CProtocolBase puts four values about the sender before the request's own
 * fields. MessageType holds the numbers that tell frames apart, and GZipHelper packs and unpacks
 * byte arrays.
 */
using System.IO.Compression;
using System.Text.Json.Serialization;
using Kilnheart;

namespace GameProtocol;

public interface IProtocol
{
    ushort GetMsgType { get; }
    void ReadFromStream(BinaryReader reader);
    void WriteToStream(BinaryWriter writer);
}

/// <summary>Part of a message.</summary>
public abstract class Record : IProtocol
{
    /// <summary>Passes every field, in the order of the wire.</summary>
    protected internal abstract void Fields(Wire wire);

    /// <summary>
    /// Stands for no type: it equals none of the numbers in MessageType.
    /// </summary>
    public virtual ushort GetMsgType => ushort.MaxValue;

    public virtual void ReadFromStream(BinaryReader reader) => Fields(new(reader));

    public virtual void WriteToStream(BinaryWriter writer) => Fields(new(writer));

    /// <summary>None where it isn't sent by itself.</summary>
    public virtual byte[]? buildPacket() => null;
}

/// <summary>A message from the server.</summary>
public abstract class Reply : Record
{
    public override byte[] buildPacket() => ProtocolBuffer.Frame(GetMsgType, WriteToStream);
}

/// <summary>
/// A message to the server. Who asks stands at its beginning; what isn't set is filled in at the first look.
/// </summary>
public abstract class CProtocolBase : IProtocol
{
    /// <summary>
    /// An empty text, or version 0, means not set yet; the getters below then look the value up and
    /// keep it.
    /// </summary>
    string _strUserID = "",
        _strDeviceID = "",
        _strAccessToken = "";
    ushort _nSoftVersion;

    [JsonInclude]
    public string m_strUserID
    {
        get => Filled(ref _strUserID, static () => LocalSave.Instance.GetUserID());
        set => _strUserID = value;
    }

    [JsonInclude]
    public ushort m_nSoftVersion
    {
        get => _nSoftVersion == 0 ? _nSoftVersion = NetConfig.AppVersion : _nSoftVersion;
        set => _nSoftVersion = value;
    }

    [JsonInclude]
    public string m_strDeviceID
    {
        get => Filled(ref _strDeviceID, static () => Engine.App.Device.InstallationId);
        set => _strDeviceID = value;
    }

    [JsonInclude]
    public string m_strAccessToken
    {
        get => Filled(ref _strAccessToken, static () => LocalSave.Instance.GetServerUserID().ToString());
        set => _strAccessToken = value;
    }

    /// <summary>
    /// Writes through the reference, so the lookup runs only while the field is empty and later
    /// reads give the same value.
    /// </summary>
    static string Filled(ref string text, Func<string> otherwise) => text == "" ? text = otherwise() : text;

    public abstract ushort GetMsgType { get; }

    /// <summary>Passes the request's own fields, in the order of the wire.</summary>
    protected virtual void Fields(Wire wire) { }

    public void WriteToStream(BinaryWriter writer)
    {
        // Goes through the properties, not the fields, so that unset values are filled in before
        // they are sent. ReadFromStream must keep to the same order.
        writer.Write(m_strUserID);
        writer.Write(m_nSoftVersion);
        writer.Write(m_strDeviceID);
        writer.Write(m_strAccessToken);
        Fields(new(writer));
    }

    /// <summary>
    /// The four reads run from left to right and are assigned only afterwards, so a stream that
    /// ends among them leaves the old values in place.
    /// </summary>
    public void ReadFromStream(BinaryReader reader)
    {
        (_strUserID, _nSoftVersion, _strDeviceID, _strAccessToken) = (
            reader.ReadString(),
            reader.ReadUInt16(),
            reader.ReadString(),
            reader.ReadString()
        );
        Fields(new(reader));
    }

    public byte[] buildPacket() => ProtocolBuffer.Frame(GetMsgType, WriteToStream);
}

public static class MessageType
{
    public const byte MSG_HEADER_TAG = 13;
    public const ushort MSG_REQ_BATTLE_RESULT_REQUEST = 1,
        MSG_GAME_SETTLEMENT_RESPONSE = 2,
        MSG_REQ_MAIL_LIST = 4,
        MSG_RESP_MAIL_LIST = 5,
        MSG_RESP_RETURN_MESSAGE = 6,
        MSG_REQ_ITEM_PACKET = 7,
        MSG_REQ_USER_LOGIN = 8,
        MSG_REQ_ITEM_UPGRADE = 9,
        MSG_REQ_DIAMOND_TO_COIN = 10,
        MSG_REQ_EQUIP_TRANS = 11,
        MSG_REQ_TRUNCATE_USER = 12,
        MSG_REQ_LIFE_TRANS = 13,
        MSG_REQ_OBTAIN_TREASURE = 14,
        MSG_REQ_EQUIP_COMPOSITE_TRANS = 18,
        MSG_SYNC_GAME_SYSTEM_MASK = 19;
}

public static class GZipHelper
{
    public static byte[] Press(byte[] data)
    {
        var pressed = new MemoryStream();
        using (var gzip = new GZipStream(pressed, CompressionMode.Compress))
            gzip.Write(data);
        // Taken after the GZipStream is closed, which writes the last bytes; a MemoryStream still
        // gives its array when closed.
        return pressed.ToArray();
    }

    /// <summary>
    /// Data that isn't gzip raises InvalidDataException, which HTTPSendClient.Unpacked turns into
    /// an empty array.
    /// </summary>
    public static byte[] Depress(byte[] data)
    {
        var plain = new MemoryStream();
        using (var gzip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress))
            gzip.CopyTo(plain, 4096);
        return plain.ToArray();
    }
}
