/*
 * Answers an item packet and stores the equipment it brings in the local save as part of being
 * read, so reading it has a side effect.
 */
using Kilnheart;

namespace GameProtocol;

public sealed class CRespItemPacket : Reply
{
    public CCommonRespMsg m_commMsg = new();
    public CEquipmentItem[] m_arrayEquipItems = [];

    public override ushort GetMsgType => MessageType.MSG_REQ_ITEM_PACKET;

    protected internal override void Fields(Wire wire)
    {
        wire.Record(ref m_commMsg);
        wire.List(ref m_arrayEquipItems);
    }

    /// <summary>The player gets what it brings; what can't be read is left out.</summary>
    public override void ReadFromStream(BinaryReader reader)
    {
        try
        {
            // Has to come first: it fills the fields of this object, which SetEquips is then
            // given.
            base.ReadFromStream(reader);
            LocalSave.Instance.SetEquips(this);
        }
        catch (Exception)
        {
            // The exception ends here, so the caller sees a normal return even if the fields are
            // only partly filled.
            Debugger.Log("!!!!!!!!!!!!!!!!!!!! resp equips error");
            SdkManager.Bugly_Report("CRespItemPacket", "ReadFromStream error");
        }
    }
}
