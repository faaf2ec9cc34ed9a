namespace Kilnheart;

/// <summary>The armoury owl flies about and throws like the daytime owl.</summary>
public sealed class AI3113 : AI3032;
