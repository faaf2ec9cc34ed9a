using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The chest on the battle page: it rattles while chapter chests wait, and says where the next one opens.</summary>
public sealed class MainUIBattleLayerCtrl : Component
{
    /// <summary>A room number from here on means that no chest is left.</summary>
    const int NoMoreBoxes = 1_000_000;

    public ButtonCtrl Button_Layer = null!;
    public RedNodeCtrl mRedCtrl = null!;
    public ClipPlayer BoxAni = null!;
    public Label Text_StageCount = null!;

    int nextBoxLayer = NoMoreBoxes;

    /// <param name="max">The room at which the next chest opens, counted over all chapters.</param>
    public void SetLayer(int max)
    {
        nextBoxLayer = max;
        UpdateStageCount();
        int waiting = ChapterBoxes.ReadyCount;
        mRedCtrl.SetType(RedNodeType.eRedCount);
        mRedCtrl.Value = waiting;
        BoxAni.On = waiting > 0;
        if (waiting > 0)
        {
            BoxAni.Play("BoxChestRotating");
            return;
        }
        BoxAni.Node.LocalRotation = Quaternion.Identity;
        BoxAni.Node.LocalScale = Vector3.One;
    }

    protected override void Created() => Button_Layer.SetDepondNet(true);

    public void UpdateStageCount()
    {
        Text_StageCount.Node.Active = nextBoxLayer < NoMoreBoxes;
        if (!Text_StageCount.Node.Active)
            return;
        var (chapter, room) = LocalSave.Instance.mStage.GetLayerBoxStageLayer(nextBoxLayer);
        Text_StageCount.Text = Say("Main_StageCount", $"{chapter}-{room}");
    }
}
