using Engine.Assets;

namespace Kilnheart;

/// <summary>Opens a window over a run that has just begun.</summary>
public abstract class RunExample(WindowID window) : WindowExample
{
    public sealed override void Open()
    {
        if (GameNode.m_CameraParent == null)
            Template.Make("Game/CameraRig");
        if (!WindowUI.IsWindowOpened(WindowID.WindowID_Battle))
        {
            GameLogic.BattleData.ActiveID = 0;
            GameLogic.BattleData.SetMode(GameMode.eLevel, BattleSource.eWorld);
            WindowUI.ShowWindow(WindowID.WindowID_Battle);
        }
        if (GameLogic.Self is { } hero)
            Prepare(hero);
        Show();
    }

    /// <summary>Gives the run a past that is worth showing.</summary>
    protected virtual void Prepare(EntityHero hero) { }

    protected virtual void Show()
    {
        if (window != WindowID.WindowID_Battle)
            WindowUI.ShowWindow(window);
    }
}
