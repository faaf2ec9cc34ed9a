namespace Kilnheart;

/// <summary>The clay soldier that a treasure calls. He behaves like a pet.</summary>
public sealed class AI1808 : AIBabyBase;
