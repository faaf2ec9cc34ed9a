namespace Kilnheart;

/// <summary>
/// While it is on, the page has been left and still slides away: its buttons take no press, which would open what nobody
/// sees or closes. Its lists can still be dragged.
/// </summary>
public sealed class LeftPage : Component;
