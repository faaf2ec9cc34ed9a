namespace Kilnheart;

/// <summary>The toy express runs like the bull, and strikes with a wave that parts at its end.</summary>
public sealed class AI3070 : AI3069;
