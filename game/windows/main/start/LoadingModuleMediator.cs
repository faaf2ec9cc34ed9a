namespace Kilnheart;

/// <summary>A picture to wait in front of.</summary>
public sealed class LoadingModuleMediator() : WindowMediator("LoadingUIPanel")
{
    protected override void OnLanguageChange() { }
}
