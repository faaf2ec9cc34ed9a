namespace Kilnheart;

/// <summary>The frog prince hops like the poison frog.</summary>
public sealed class AI3121 : AI3013;
