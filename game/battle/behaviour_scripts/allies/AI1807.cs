namespace Kilnheart;

/// <summary>Acts like <see cref="AI1805"/>, with a weapon of its own.</summary>
public sealed class AI1807 : AI1805;
