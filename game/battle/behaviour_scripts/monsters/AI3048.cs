namespace Kilnheart;

/// <summary>For when its template carries no behaviour.</summary>
public sealed class AI3048 : AI3034;
