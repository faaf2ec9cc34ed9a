namespace Kilnheart;

/// <summary>Tells the player something.</summary>
public sealed class PopWindowOneMediator() : MediatorBase("PopWindowOneUIPanel")
{
    public const string NAME = "PopWindowOneMediator";
}
