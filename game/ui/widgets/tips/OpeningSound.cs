namespace Kilnheart;

/// <summary>Gives a pop-up its plop whenever it appears.</summary>
public sealed class OpeningSound : Component
{
    protected override void Enabled() => SoundUIType.ePopUI.Play();
}
