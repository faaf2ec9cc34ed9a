namespace Kilnheart;

/// <summary>The ankle-biting ostrich charges like the goose.</summary>
public sealed class AI3118 : AI3018;
