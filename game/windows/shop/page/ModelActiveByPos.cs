using Engine.Interface;

namespace Kilnheart;

/// <summary>Shows an ornament only while it is on the left half of the screen and the shop page has slid into view.</summary>
public sealed class ModelActiveByPos : Component
{
    const float FarthestPageX = -700;
    const float PageInViewX = 300;

    public Node activeModel = null!;

    Node? page;
    Vector3 lstPos;

    protected override void FirstFrame()
    {
        if (Node.GetAbove<ShopUICtrl>() is { Running: true } shop && shop.Node.Position.X > FarthestPageX)
            page = shop.Node;
    }

    protected override void Frame()
    {
        if (page == null || activeModel.Position == lstPos)
            return;
        lstPos = activeModel.Position;
        int width = (int)Canvas.Screen.X;
        float screenRatio = (float)GameLogic.DesignWidth / width;
        float left = screenRatio * ((width - (int)GameLogic.DesignWidth) / 2);
        float right = screenRatio * (width / 2);
        activeModel.Active = lstPos.X >= left && lstPos.X <= right && page.Position.X >= PageInViewX;
    }
}
