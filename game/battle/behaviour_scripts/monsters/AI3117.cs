namespace Kilnheart;

/// <summary>The late teapot, a monster of the idle page.</summary>
public sealed class AI3117 : AIHangBase;
