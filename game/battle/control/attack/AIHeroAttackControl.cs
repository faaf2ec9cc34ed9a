namespace Kilnheart;

/// <summary>Keeps a computer's hero facing its target, and fires its first shot. All later ones come from its script.</summary>
public sealed class AIHeroAttackControl : AttackControl
{
    bool pressed;
    bool released;

    public override void UpdateProgress()
    {
        base.UpdateProgress();
        if (GameLogic.Release.Game.RoomState != RoomState.Runing || m_EntityHero.GetIsDead() || IsMoving)
            return;
        if (!pressed && m_EntityHero.m_HatredTarget != null)
        {
            pressed = true;
            OnMoveStart(m_JoyData);
        }
        if (pressed && !released && RotateOver())
        {
            released = true;
            OnMoveEnd();
        }
        RotateUpdate(m_EntityHero.m_HatredTarget);
    }
}
