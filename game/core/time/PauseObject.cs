using Kilnheart;

namespace Qel.Util;

/// <summary>A component whose frames stop while the game is paused or its time stands.</summary>
public abstract class PauseObject : Component
{
    protected virtual void UpdateProcess() { }

    protected override void Frame()
    {
        if (!GameLogic.Paused && Clock.Scale > 0)
            UpdateProcess();
    }
}
