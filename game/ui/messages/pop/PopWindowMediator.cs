namespace Kilnheart;

/// <summary>Asks the player: yes or no.</summary>
public sealed class PopWindowMediator() : MediatorBase("PopWindowUIPanel")
{
    public const string NAME = "PopWindowMediator";
}
