namespace Kilnheart;

/// <summary>The yeti with a towel strolls and throws like the yeti.</summary>
public sealed class AI3114 : AI3091;
