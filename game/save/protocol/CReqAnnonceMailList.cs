/*
 * Asks for the mail list, sending the last mail ID as text.
 */
namespace GameProtocol;

public sealed class CReqAnnonceMailList : CProtocolBase
{
    public string m_nLastMailID = "";
    public override ushort GetMsgType => MessageType.MSG_REQ_MAIL_LIST;

    protected override void Fields(Wire wire) => wire.Field(ref m_nLastMailID);
}
