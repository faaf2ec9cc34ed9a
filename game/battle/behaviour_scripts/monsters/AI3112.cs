namespace Kilnheart;

/// <summary>The garlic vampire strolls like the weepy onion, with single slow shots.</summary>
public sealed class AI3112 : AI3007;
