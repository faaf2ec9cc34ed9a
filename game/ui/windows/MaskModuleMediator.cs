namespace Kilnheart;

/// <summary>A window that shows nothing and takes every touch. Only WindowUI.ShowMask opens it.</summary>
public sealed class MaskModuleMediator() : WindowMediator("MaskUIPanel")
{
    protected override bool Fades => false;

    protected override void OnRegisterEvery() => MonoView!.ToLast();

    protected override void OnLanguageChange() { }
}
