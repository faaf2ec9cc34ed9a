namespace Kilnheart;

/// <summary>Talents in a row.</summary>
public sealed class ScrollIntCardCtrl : ScrollIntCtrl<CardOneCtrl>;
