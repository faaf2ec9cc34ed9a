namespace Kilnheart;

/// <summary>Runs out of a crowd, to the place nearby that is farthest from all others. Without a crowd it is skipped.</summary>
public sealed class AIMoveStepAside(EntityBase entity) : SpotMove(entity)
{
    const int Cells = 2;

    /// <summary>Units a second, also for those who are slow but for their charges. What slows them slows this too.</summary>
    const float Speed = 2.5f;

    protected override float SpeedFactor => Speed / m_Entity.m_EntityData.GetPlainSpeed();

    protected override void OnInitBase()
    {
        if (m_Entity.IsCrowded())
            base.OnInitBase();
        else
            End();
    }

    protected override Vector3 ChooseSpot() =>
        m_Entity.FindRoomiest(
            Map.GetRoundEmpty(Position, Cells).Select(Map.GetWorldPosition).Where(Obstacles.IsWayClear)
        );
}
