namespace Kilnheart;

public sealed class GuideModuleMediator() : MediatorBase("GuideUIPanel");

/// <summary>An empty window that is open as long as a tutorial is being shown, so that no other begins.</summary>
public sealed class GuideUICtrl : MediatorCtrlBase
{
    public override void OnLanguageChange() { }
}
