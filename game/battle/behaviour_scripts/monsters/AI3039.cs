namespace Kilnheart;

/// <summary>The lid and pot run up to the hero like the angry stockpot, and strike with a leap.</summary>
public sealed class AI3039 : AI3027;
