namespace Kilnheart;

/// <summary>The row's attributes and visual last only up to a room. Args: that room.</summary>
public sealed class SkillAlone3001 : SkillAloneBase
{
    int level;

    protected override void OnInstall()
    {
        level = IntArg(0);
        AtEveryDoor(OnGotoNextRoom);
    }

    void OnGotoNextRoom(RoomGenerateBase.Room room)
    {
        if (room.RoomID > level)
            Uninstall();
    }
}
