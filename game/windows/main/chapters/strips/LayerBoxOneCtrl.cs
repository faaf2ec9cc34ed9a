/*
 * Fills a card from its index in the strip: ChapterBoxes turns that into a chapter and a room,
 * which give the background and both texts.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A card of the strip of chests.</summary>
public sealed class LayerBoxOneCtrl : Component
{
    public Image Image_BG = null!;
    public Label Text_Stage = null!;
    public Label Text_Count = null!;

    public void Init(int index)
    {
        var (chapter, room) = ChapterBoxes.PlaceOf(index);
        Image_BG.Sprite = SpriteManager.GetUICommon($"{chapter}_01");
        Text_Stage.Text = Say("ChapterIndex_x", chapter);
        Text_Count.Text = room.ToString();
    }
}
