namespace Kilnheart;

/// <summary>An ally that circles its owner until it rams an enemy. It comes along into the next room.</summary>
public sealed class EntityPartBody1802 : EntityPartBody1803
{
    protected override void OnDeInitLogic()
    {
        m_Parent?.RemoveRotateFollow(this);
        base.OnDeInitLogic();
    }

    protected override void OnGotoNextRooms(RoomGenerateBase.Room room) =>
        SetPosition(m_Parent!.position + new Vector3(GameLogic.Random(-2f, 2f), 0, GameLogic.Random(0f, 2f)));
}
