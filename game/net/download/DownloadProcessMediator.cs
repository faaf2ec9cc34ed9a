namespace Kilnheart;

/// <summary>Shows how far the new maps have come.</summary>
public sealed class DownloadProcessMediator() : MediatorBase("DownloadProcessPanel");
