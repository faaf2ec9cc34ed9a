using Engine.Drawing;

namespace Kilnheart;

/// <summary>The rig of the battle camera. It follows the hero along the room, and is there in the menus too.</summary>
public sealed class CameraControlM : Component
{
    const float UsualSpeed = 30;
    const float SnapDistance = .2f;

    /// <summary>How far the rig may go sideways.</summary>
    public float minx;
    public float maxx;
    public Camera m_Camera = null!;

    float speed = UsualSpeed;
    CameraStartCtrl? mStartCtrl;
    float rowsAbove = float.PositiveInfinity;
    float rowsBelow = float.PositiveInfinity;

    public static CameraControlM Instance { get; private set; } = null!;

    /// <summary>The idle page shows its whole room, and so its camera stands still.</summary>
    static bool ShowsIdleRoom =>
        GameLogic.BattleData.GetMode() == GameMode.eChallengeHangUp && !HangUpManager.Instance.isHangUpChallengeModel;

    public void SetCameraPosition(Vector3 pos) => SetCameraRound(pos);

    public void CameraPositionZero() => Node.Position = Vector3.Zero;

    public void ResetCameraPosition()
    {
        if (ShowsIdleRoom)
            CameraPositionZero();
        else if (GameLogic.Self is { } hero)
            SetCameraRound(new Vector3(0, 0, hero.position.Z));
    }

    /// <summary>In world units a second.</summary>
    public void SetCameraSpeed(float speed) => this.speed = speed;

    public void ResetCameraSpeed() => speed = UsualSpeed;

    /// <summary>Takes the sideways bounds from a room's row.</summary>
    public void SetCurrentRoom(int roomid)
    {
        if (LocalModelManager.Instance.Room_room.GetBeanById(roomid) is not { } room)
            return;
        minx = room.CameraRound[0];
        maxx = room.CameraRound[1];
    }

    /// <summary>How many rows there are to see on either side of the room's middle.</summary>
    public void SetEnds(float above, float below)
    {
        rowsAbove = above;
        rowsBelow = below;
    }

    /// <summary>Goes close, to where the opening zoom begins.</summary>
    public void ResetCameraSize() => m_Camera.Size = CameraStartCtrl.StartSize;

    /// <summary>Zooms out from the hero to the whole width of the room.</summary>
    public void PlayStartAnimate(Action? callback = null)
    {
        ResetCameraSize();
        mStartCtrl = new CameraStartCtrl(m_Camera, callback);
        StillRoom.ZoomEnd = CameraStartCtrl.EndSize;
    }

    /// <summary>Stops the zoom where it is.</summary>
    public void RemoveStartAnimate()
    {
        mStartCtrl = null;
        StillRoom.ZoomEnd = null;
    }

    public void DeInit() => RemoveStartAnimate();

    protected override void Created()
    {
        Instance = this;
        ResetCameraSize();
    }

    protected override void Destroyed() => RemoveStartAnimate();

    protected override void Frame()
    {
        if (mStartCtrl is not { } zoom || GameLogic.Paused)
            return;
        bool goesOn = zoom.Update();
        SetCameraRound(Node.Position); // a wider view reaches the room's ends sooner
        if (goesOn)
            return;
        RemoveStartAnimate();
        zoom.OnEnd?.Invoke();
    }

    // After every physics step of the frame, so that the hero never jitters against the room.
    protected override void LateFrame()
    {
        if (GameLogic.Paused || !GameLogic.InGame || GameLogic.Self is not { } hero || hero.GetIsDead())
            return;
        bool roomIsPlayed = GameLogic.Release.Game.RoomState is RoomState.Runing or RoomState.Throughing;
        if (roomIsPlayed && !ShowsIdleRoom)
            Follow(hero.position);
        else if (mStartCtrl != null)
            ResetCameraPosition(); // the opening zoom must not uncover what lies beyond the room's end
    }

    void Follow(Vector3 hero)
    {
        float depth = Node.Position.Z;
        float distance = Math.Abs(hero.Z - depth);
        if (distance < SnapDistance)
        {
            SetCameraRound(hero);
            return;
        }
        float share = Math.Min(speed * Clock.Delta / distance, 1);
        var closer = new Vector3(0, 0, float.Lerp(depth, hero.Z, share));
        SetCameraRound(Vector3.Lerp(closer, hero, share));
    }

    void SetCameraRound(Vector3 position)
    {
        float highest = Math.Max(0, rowsAbove - m_Camera.Size) * GameLogic.RoomScaleZ;
        float lowest = Math.Min(0, m_Camera.Size - rowsBelow) * GameLogic.RoomScaleZ;
        Node.Position = new Vector3(MathQel.Clamp(position.X, minx, maxx), 0, Math.Clamp(position.Z, lowest, highest));
    }
}
