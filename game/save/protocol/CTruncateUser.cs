/*
 * Request that adds only its message type and no fields.
 */
namespace GameProtocol;

public sealed class CTruncateUser : CProtocolBase
{
    public override ushort GetMsgType => MessageType.MSG_REQ_TRUNCATE_USER;
}
