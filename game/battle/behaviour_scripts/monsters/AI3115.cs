namespace Kilnheart;

/// <summary>The toast to go, a monster of the idle page.</summary>
public sealed class AI3115 : AIHangBase;
