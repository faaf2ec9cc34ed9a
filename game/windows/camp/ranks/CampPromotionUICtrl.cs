/*
 * Lists a camp's ranks and sells the next one for prestige. InitUI draws a row for each rank, a
 * tap comes back through OnClickUp, which checks order and price, and Promote books the rank,
 * repaints and tells the rest of the menu.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class CampPromotionMediator() : MediatorBase("CampPromotionPanel");

/// <summary>A camp's ranks, which are bought with prestige one after the other.</summary>
public sealed class CampPromotionUICtrl() : CampWindowCtrl(WindowID.WindowID_CampPromotion)
{
    public Label Text_Position = null!;
    public Label Text_Prestige = null!;
    public Node Rows = null!;

    protected override void InitUI()
    {
        Text_Title.Text = Say("阵营晋升");
        Text_Position.Text = Camps.RankCaption(Camp);
        Text_Prestige.Text = Camps.PrestigeCaption;
        foreach (var (index, row) in Rows.Fill<PromotionItem>("UIPanel/CampUI/Rank", Camp.Poistion.Count).Index())
            row.Init(Camp, Camp.Poistion[index], OnClickUp);
    }

    void OnClickUp(PromotionItem rank)
    {
        // With rank 2 held, a tap on rank 2 does nothing, rank 4 is refused as too far ahead, and
        // rank 3 goes on to the price. Prestige equal to the cost is enough.
        if (rank.Position <= Camp.NowPoisition)
            return;
        if (rank.Position > Camp.NowPoisition + 1)
            Camps.Tip("Advanced_Tips");
        else if (Camps.Prestige < rank.Cost)
            Camps.Tip("Camp_ExchangeMat_NotEnough");
        else
            Promote(rank);
    }

    void Promote(PromotionItem rank)
    {
        Camp.ChangeRolePosition(rank.Position);
        Camps.AddPrestige(-rank.Cost);
        Camps.Tip("Promotion_success");
        SoundUIType.eReward.Play();
        Host.Rejoice();
        InitUI();
        Facade.Instance.SendNotification(NotifyConst.MainUI.UpdateCamp); // the new rank has a lesson
    }
}
