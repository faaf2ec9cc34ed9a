namespace Kilnheart;

/// <summary>A panel about one stage, whose owner says what its play button does.</summary>
public abstract class MainUIStageCtrlBase : MediatorCtrlBase
{
    public virtual void RegPlayButtonEvent(Action action) { }
}
