namespace Kilnheart;

/// <summary>The fiery pumpkin strolls like the weepy onion, and throws bombs.</summary>
public sealed class AI3120 : AI3007;
