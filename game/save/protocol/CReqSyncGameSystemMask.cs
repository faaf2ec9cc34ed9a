/*
 * Message for the game system mask, whose body is a single CCommonRespMsg record.
 */
namespace GameProtocol;

public sealed class CReqSyncGameSystemMask : CProtocolBase
{
    public CCommonRespMsg m_syncMsg = new();
    public override ushort GetMsgType => MessageType.MSG_SYNC_GAME_SYSTEM_MASK;

    protected override void Fields(Wire wire) => wire.Record(ref m_syncMsg);
}
