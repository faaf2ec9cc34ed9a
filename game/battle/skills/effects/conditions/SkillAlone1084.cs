namespace Kilnheart;

/// <summary>
/// Early bird: a bonus at the start of each room. Of two rooms entered soon after each other the first one's time counts,
/// meant so.
/// Args: seconds, the attribute.
/// </summary>
public sealed class SkillAlone1084 : SkillAloneConditionBase
{
    float time;

    protected override void OnInstall()
    {
        ExpectArgs(2);
        time = FloatArg(0);
        Bonus = AttributeArg(1);
        if (Data.attribute.DZ_AttackSpeed_AddPercent is { Value: > 0 } fromEquipment)
            Bonus = Bonus with { value = fromEquipment.ValuePercent };
        AtEveryDoor(OnGotoNextRoom);
    }

    void OnGotoNextRoom(RoomGenerateBase.Room room)
    {
        Hold(true);
        After(time, () => Hold(false));
    }
}
