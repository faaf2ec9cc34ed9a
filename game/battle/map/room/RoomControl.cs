using Engine.Input;

namespace Kilnheart;

/// <summary>A room of a run: its gate, and the signs beside it.</summary>
public sealed class RoomControl : RoomControlBase
{
    const int DrySeaStyle = 3;

    public RoomGateCtrl? mGateCtrl;

    /// <summary>The sign with the room's number, and the one that warns of a boss.</summary>
    public Node? layerObj;
    public Node? bossObj;

    /// <summary>What the sea has left before the gate, where no water lies in the hero's way.</summary>
    public Node? nowater;

    protected override void OnLayerShow(bool show)
    {
        layerObj?.Active = show;
        bossObj?.Active = false;
    }

    protected override void OnInit(Mode_LevelData data)
    {
        GameLogic.Hold.Guide.GuideBattleNext(data.room.RoomID);
        SetLayer(data.room.RoomID);
        bool bossIsNext = data.nextroom is { IsBossRoom: true };
        layerObj?.Active = data.room.RoomID > 0 && !bossIsNext;
        bossObj?.Active = bossIsNext;
        if (LocalModelManager.Instance.Stage_Level_stagechapter.GetStyleID() == DrySeaStyle)
            nowater?.Active = !GameLogic.Map.GetStage3MiddleWater();
    }

    protected override void OnOpenDoor(bool open) => mGateCtrl?.OpenDoor(open);

#if DEBUG
    protected override void Frame()
    {
        if (Controls.Down(Keys.G))
            OpenDoor(true);
    }
#endif
}
