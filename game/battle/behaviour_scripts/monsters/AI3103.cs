namespace Kilnheart;

/// <summary>The lone cherry is half of a cherry pair, and bounces about.</summary>
public sealed class AI3103 : AI3060;
