namespace Kilnheart;

/// <summary>The fighter that a treasure calls. It behaves like a pet.</summary>
public sealed class AI1808 : AIBabyBase;
