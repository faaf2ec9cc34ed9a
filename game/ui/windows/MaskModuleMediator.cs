namespace Kilnheart;

/// A window that shows nothing and takes every touch. Only WindowUI.ShowMask opens it.
public sealed class MaskModuleMediator() : WindowMediator("MaskUIPanel")
{
    protected override void OnRegisterEvery() => MonoView!.ToLast();
    protected override void OnLanguageChange() { }
}
