namespace Kilnheart;

/// <summary>For a hero that plays by itself: it runs along its last sample, whatever it faces and whatever hits it.</summary>
public sealed class MoveControlHeroAI : MoveControl
{
    protected override void OnMoveSpeedUpdate() =>
        MoveDirection = m_JoyData.MoveDirection * m_Entity.m_EntityData.GetSpeed();
}
