namespace Kilnheart;

/// <summary>One offer of the mystic shop.</summary>
// TODO: comes with the shop's window.
public partial class BlackItemOnectrl : Component;
