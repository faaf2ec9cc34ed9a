using TableTool;

namespace Tests;

/// <summary>For a test that changes rows of the shared tables: the next one has them as they are written.</summary>
public sealed class ChangedRows : IDisposable
{
    public void Dispose() => LocalModelManager.Forget();
}
