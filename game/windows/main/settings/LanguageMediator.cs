namespace Kilnheart;

/// <summary>Lets the player choose the language.</summary>
public sealed class LanguageMediator() : MediatorBase("LanguageUIPanel");
