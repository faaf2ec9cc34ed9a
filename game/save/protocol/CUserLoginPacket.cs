/*
 * Login request that adds only its message type and no fields.
 */
namespace GameProtocol;

public sealed class CUserLoginPacket : CProtocolBase
{
    public override ushort GetMsgType => MessageType.MSG_REQ_USER_LOGIN;
}
