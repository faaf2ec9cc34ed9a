namespace Kilnheart;

/// <summary>The breakfast egg, a monster of the idle page.</summary>
public sealed class AI3116 : AIHangBase;
