namespace Kilnheart;

/// <summary>The paper plane flies about like the paper crane, with single shots.</summary>
public sealed class AI3111 : AI3095;
