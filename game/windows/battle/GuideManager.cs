namespace Kilnheart;

/// The tutorials.
public sealed partial class GuideManager { public void Init() { } }
