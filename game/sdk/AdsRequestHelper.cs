namespace Kilnheart;

/// Decides which video is shown.
public static partial class AdsRequestHelper { public static void Init() { } }
