using Engine.App;
using Kilnheart;

namespace Tests;

/// <summary>An empty scene on a phone whose library the test scripts.</summary>
public abstract class Phone : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("phone").FullName;

    protected readonly LocalLibrary library = new LocalLibrary().Register();
    protected Rehearsal game = null!;

    public void Dispose()
    {
        game?.Dispose();
        library.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Starts the publisher's services, or ends the game and starts them again. Their first answers arrive.</summary>
    protected void Start(SDKCallback? callback = null, string? expectedError = null)
    {
        game?.Dispose();
        game = App.Headless(static () => { }, new() { Data = folder });
        if (expectedError != null)
            game.ExpectError(expectedError);
        VyrSDK.Init(callback);
        game.Step(3);
    }

    /// <summary>In long frames.</summary>
    protected void Pass(int seconds)
    {
        for (int i = 0; i < seconds; i++)
            game.StepBy(1);
        game.Step(2);
    }
}
