namespace Kilnheart;

/// <summary>The praying mantis hops like the polite cricket.</summary>
public sealed class AI3122 : AI3022;
