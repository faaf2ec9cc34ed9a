namespace Kilnheart;

/// <summary>The dizzy top rolls about like the chestnut burr.</summary>
public sealed class AI3080 : AI3002;
