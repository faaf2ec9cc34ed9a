namespace Kilnheart;

/// <summary>A panel that tells the result of a run.</summary>
public abstract class GameOverModeCtrlBase : MediatorCtrlBase
{
    public override void OnLanguageChange() { }
}
