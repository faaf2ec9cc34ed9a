/*
 * Shows the chests as a strip with dragging disabled, next to the target, rewards and button of
 * the first chest not yet taken. The button sends a request for that chest; a successful answer
 * marks it as taken, and UpdateReward then redraws from ChapterBoxes and glides the strip on.
 * OnOpen only fills the strip, while the details are written through OnLanguageChange and after
 * each answer.
 */
using Engine.Interface;
using GameProtocol;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class LayerBoxMediator() : MediatorBase("LayerBoxUIPanel");

public sealed class ScrollIntLayerBoxCtrl : ScrollIntCtrl<LayerBoxOneCtrl>;

/// <summary>The chests of all chapters as a strip, to be taken in their order.</summary>
public sealed class LayerBoxUICtrl : MediatorCtrlBase
{
    public ScrollIntLayerBoxCtrl mScrollInt = null!;
    public RewardGrid GoodsParent = null!;
    public Label Text_Target = null!;
    public Node Text_Got = null!;
    public ButtonCtrl Button_Get = null!;
    public ButtonCtrl Button_Close = null!;

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_LayerBox);
        Button_Get.onClick = () => SendLayer(ChapterBoxes.FirstUntaken);
        mScrollInt.DragDisableForce = true;
        mScrollInt.OnUpdateOne = static (index, card) => card.Init(index);
    }

    public override void OnOpen()
    {
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
        mScrollInt.Init(ChapterBoxes.Count);
    }

    public override void OnClose()
    {
        WindowUI.CloseCurrency();
        mScrollInt.DeInit();
    }

    public override void OnLanguageChange() => UpdateReward(glide: false);

    void SendLayer(int index)
    {
        // FirstUntaken runs past the last index once all chests are taken, so the range is tested
        // before IsReady sees the index.
        if (index >= ChapterBoxes.Count || !ChapterBoxes.IsReady(index))
            return;
        var request = NetManager.GetItemPacket(ChapterBoxes.RewardsOf(index));
        request.m_nPacketType = (ushort)CReqItemPacket.eItemType.ELayerType;
        // The request counts chests from 1, so index 0 is sent as 1.
        request.m_nExtraInfo = (ulong)index + 1;
        NetManager.SendInternal(request, SendType.eForceOnce, OnAnswer);

        void OnAnswer(NetResponse response)
        {
            if (response.IsSuccess)
                ChapterBoxes.Take(index);
            else if (response.error is { } error)
                TipsUIManager.Instance.ShowCode(error.m_nStatusCode, type: 1);
            UpdateReward(glide: true);
        }
    }

    void UpdateReward(bool glide)
    {
        int next = ChapterBoxes.FirstUntaken;
        // With 30 chests all taken, next is 30 and shown is 29: the two differ, and the last chest
        // stays in view without rewards.
        int shown = Math.Min(next, ChapterBoxes.Count - 1);
        bool allTaken = next != shown;
        Text_Got.Active = allTaken;
        Button_Get.Node.Active = ChapterBoxes.IsReady(shown);
        Text_Target.Node.Active = !ChapterBoxes.IsOpen(shown);
        Text_Target.Text = Say("LayerBox_Target", Texts.GetStageLayer(ChapterBoxes.LevelOf(shown)));
        GoodsParent.Show(allTaken ? [] : [.. ChapterBoxes.RewardsOf(shown).OrderBy(OrderOf)]);
        mScrollInt.GotoInt(shown, glide);
    }

    /// <summary>
    /// Energy comes first and gold second; the rest keep their given order, since OrderBy is
    /// stable.
    /// </summary>
    static int OrderOf(DropData reward) =>
        (CurrencyType)reward.id switch
        {
            CurrencyType.Key => 0,
            CurrencyType.Gold => 1,
            _ => 2,
        };
}
