namespace Kilnheart;

/// <summary>Half a genie drifts about and shoots like the tablecloth.</summary>
public sealed class AI3109 : AI3005;
