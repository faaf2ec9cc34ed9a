namespace Kilnheart;

/// <summary>The knight makes four hops like the rook, and then aims and fires in three directions.</summary>
public sealed class AI3051 : AI3043;
