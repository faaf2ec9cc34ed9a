namespace Kilnheart;

/// <summary>The friendly bomb bounces about until its fuse is lit.</summary>
public sealed class AI3129 : AI3010;
