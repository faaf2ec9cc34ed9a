/*
 * Runs the window system in a headless game with a minimal scene, started anew for each test by
 * the field initialiser, and checks that the mask is counted and blocks the pointer.
 */
using Engine.App;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Tests;

public class WindowTests : IDisposable
{
    readonly Rehearsal game = App.Headless(MakeScene);

    static void MakeScene()
    {
        var scene = new Node("scene");
        scene.Add<HoldManager>();
        scene.Add<ReleaseManager>();
    }

    /// <summary>
    /// Windows are taken down while the game that carries them still exists.
    /// </summary>
    public void Dispose() { WindowUI.DeInit(); game.Dispose(); }

    static GameManager.GameState State => GameLogic.Release!.Game.gameState;
    static Node? Panel(string mediator) => (Node?)Facade.Instance.RetrieveMediator(mediator)?.ViewComponent;

    [Fact]
    public void The_mask_stays_until_all_have_let_go()
    {
        WindowUI.ShowMask(true);
        WindowUI.ShowMask(true);
        // Two requests need two releases, so after this one the mask must still catch the pointer.
        WindowUI.ShowMask(false);
        Assert.True(WindowUI.IsWindowOpened(WindowID.WindowID_Mask));
        Assert.Same(Panel("MaskModuleMediator"), Pointers.At(new(360, 640)));
        WindowUI.ShowMask(false);
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_Mask));
        Assert.Null(Pointers.At(new(360, 640)));
    }
}
