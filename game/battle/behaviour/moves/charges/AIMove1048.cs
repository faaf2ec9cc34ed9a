namespace Kilnheart;

/// <summary>Dashes where it faces for time milliseconds. No hit stops it.</summary>
public sealed class AIMove1048(EntityBase entity, int time) : AIMoveBase(entity)
{
    const float SpeedFactor = 6;
    const int DashSound = 5100001;

    protected override void OnInitBase()
    {
        SuperArmor = true;
        TimeLimit = time / 1000f;
        PlaySound(DashSound);
        UpdateMoveData(Utils.GetDirection(Facing), SpeedFactor);
        StartMoving(Skill);
    }

    protected override void OnMoveUpdate() => KeepMoving();
}
