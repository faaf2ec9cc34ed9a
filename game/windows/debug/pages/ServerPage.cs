/*
 * Sends one login request and logs the outcome. Typed keeps the user id, the Login button runs
 * SignIn across frames, and a completed answer goes to Read, which takes the header apart and lets
 * the matching reply type parse the rest.
 */
using GameProtocol;

namespace Kilnheart;

/// <summary>
/// Signs in at the server that the build names, as any user, and says how it answered. Of the messages only kind and
/// length are told.
/// </summary>
public sealed class ServerPage : ToolPage
{
    const int Port = 4433;
    string user = "";

    public override string Name => "Server";
    public override int Order => 6;

    public override void Open(PeltoToolView view)
    {
        view.AddField("user id");
        view.Add("Login", () => view.Run(SignIn()));
    }

    public override void Typed(string text) => user = text;

    IEnumerator<Wait> SignIn()
    {
        var request = new CUserLoginPacket { m_strUserID = user };
        var packet = request.buildPacket();
        PeltoLog.Log(Utils.FormatString("postUserLoginData[{0}: {1}]", request.GetMsgType, packet.Length));
        var answer = WebRequests.Put($"https://{BuildSettings.Get("GameServer")}:{Port}/", packet);
        // Completion includes failure and cancellation, so success is checked before Result is
        // touched, which would throw otherwise.
        yield return Wait.Until(() => answer.IsCompleted);
        if (answer.IsCompletedSuccessfully)
            Read(answer.Result);
        else
            PeltoLog.Error(answer.Exception?.GetBaseException().Message);
    }

    static void Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        // The header takes 1 + 2 + 2 = 5 bytes. It is read outside the try below, so a shorter
        // answer has to stop here.
        if (bytes.Length < 5)
        {
            PeltoLog.Error("loginResp", bytes.Length);
            return;
        }
        byte tag = reader.ReadByte();
        ushort code = reader.ReadUInt16(),
            length = reader.ReadUInt16();
        PeltoLog.Log(Utils.FormatString("headerTag[{0}] code[{1}] len[{2}]", tag, code, length));
        // Tag and code must both match. For any other pair the reply is null, the body stays
        // unread and the log carries no type name.
        Reply? reply = (tag, code) switch
        {
            (MessageType.MSG_HEADER_TAG, MessageType.MSG_RESP_RETURN_MESSAGE) => new CCommonRespMsg(),
            (MessageType.MSG_HEADER_TAG, MessageType.MSG_REQ_USER_LOGIN) => new CRespUserLoginPacket(),
            _ => null,
        };
        // A body that ends too early raises an EndOfStreamException, which is an IOException, and
        // is logged here.
        try
        {
            reply?.ReadFromStream(reader);
            PeltoLog.Log("loginResp", reply?.GetType().Name);
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            PeltoLog.Error("loginResp", e.Message);
        }
    }
}
