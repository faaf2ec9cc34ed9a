namespace Kilnheart;

/// <summary>The late penguin charges like the young boar.</summary>
public sealed class AI3094 : AI3001;
