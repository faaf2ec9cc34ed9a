using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A chest beside the trail: locked, ready or taken. An ornament stands across from it.</summary>
public sealed class PageRewardItem : Component
{
    const float SideX = 200;
    const float StartScale = .7f;
    const float GrowSeconds = 1;

    public ButtonCtrl tran_parentPos = null!;
    public Image tran_zhuangshi = null!;
    public Image img_bg = null!;
    public Image Stop = null!;
    public Label txt_Chapter = null!;
    public Node Amounts = null!;
    public Node Rays = null!;
    public Node obj_unlock = null!;
    public Node obj_Get = null!;
    public Node obj_haveGet = null!;

    public int Index { get; private set; }

    /// <param name="ordinal">Its place among the chests of its chapter, from 0.</param>
    public void Init(int index, int ordinal)
    {
        Index = index;
        var (chapter, room) = ChapterBoxes.PlaceOf(index);
        txt_Chapter.Text = $"{chapter}-{room}";
        img_bg.Sprite = SpriteManager.GetUICommon($"{chapter}_01");
        tran_zhuangshi.Sprite = ResourceManager.GetSprite("trail", $"{chapter}_{ordinal + 1}");
        float side = index % 2 == 0 ? SideX : -SideX;
        tran_parentPos.Node.Rect!.Place = new Vector2(side, 0);
        tran_zhuangshi.Node.Rect!.Place = new Vector2(-side, 0);
        tran_parentPos.onClick = OnClickGet;

        Rewards.ShowAmounts(Amounts, ChapterBoxes.RewardsOf(index));
        Refresh();
    }

    public void Refresh()
    {
        obj_unlock.Active = !ChapterBoxes.IsOpen(Index);
        obj_haveGet.Active = ChapterBoxes.IsTaken(Index);
        obj_Get.Active = ChapterBoxes.IsReady(Index);
        Rays.Active = obj_Get.Active;
        Amounts.Active = !obj_haveGet.Active;
        Stop.Sprite = Resources.Load<Sprite>(obj_unlock.Active ? "UI/small-button-dark" : "UI/small-button-green");
        Tweens.Kill(img_bg.Node);
        img_bg.Node.LocalScale = new Vector3(StartScale);
        img_bg.Node.ScaleTo(1, GrowSeconds).Ease(Ease.BackOut);
    }

    void OnClickGet()
    {
        if (!ChapterBoxes.IsOpen(Index))
            TipsUIManager.Instance.Show(Say("LayerBox_Target", txt_Chapter.Text));
        if (!ChapterBoxes.IsReady(Index))
            return;
        int index = Index;
        if (VideoPlace.ChapterChest.IsOffered())
        {
            AchivementUICtrl.Offer(
                ChapterBoxes.RewardsOf(index),
                onTaken: () =>
                {
                    ChapterBoxes.MarkTaken(index);
                    Refresh();
                }
            );
            return;
        }
        ChapterBoxes.Take(index);
        Refresh();
    }
}
