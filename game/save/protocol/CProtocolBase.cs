using System.Text.Json.Serialization;
using Kilnheart;

namespace GameProtocol;

/// <summary>
/// A message to the server. It begins with who asks; of that, what nobody has set is filled in when it is first read.
/// </summary>
public abstract class CProtocolBase : IProtocol
{
    string _strUserID = "";
    string _strDeviceID = "";
    string _strAccessToken = "";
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

    static string Filled(ref string text, Func<string> otherwise) => text == "" ? text = otherwise() : text;

    public abstract ushort GetMsgType { get; }

    /// <summary>Passes the request's own fields, in the order of the wire.</summary>
    protected virtual void Fields(Wire wire) { }

    public void WriteToStream(BinaryWriter writer)
    {
        writer.Write(m_strUserID);
        writer.Write(m_nSoftVersion);
        writer.Write(m_strDeviceID);
        writer.Write(m_strAccessToken);
        Fields(new(writer));
    }

    public void ReadFromStream(BinaryReader reader)
    {
        _strUserID = reader.ReadString();
        _nSoftVersion = reader.ReadUInt16();
        _strDeviceID = reader.ReadString();
        _strAccessToken = reader.ReadString();
        Fields(new(reader));
    }

    public byte[] buildPacket() => ProtocolBuffer.Frame(GetMsgType, WriteToStream);
}
