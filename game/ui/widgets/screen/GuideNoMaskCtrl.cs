namespace Kilnheart;

/// <summary>A pointer that leaves all else to be touched.</summary>
public sealed class GuideNoMaskCtrl : Component;
