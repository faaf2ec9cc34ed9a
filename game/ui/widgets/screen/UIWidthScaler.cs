namespace Kilnheart;

/// <summary>Shrinks what is made for the design size onto slimmer screens.</summary>
public sealed class UIWidthScaler : Component
{
    protected override void FirstFrame()
    {
        Node.LocalScale = new(GameLogic.WidthScaleAll);
        On = false;
    }
}
