/*
 * Reply with the player's mails: a 16-bit count, then that many CMailInfo records.
 */
namespace GameProtocol;

public sealed class CRespMailList : Reply
{
    public CMailInfo[] mailList = [];
    public override ushort GetMsgType => MessageType.MSG_RESP_MAIL_LIST;

    protected internal override void Fields(Wire wire) => wire.List(ref mailList);
}
