using Engine.Assets;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A list on a page of the menu. A drag along it scrolls it; a drag across it turns the menu's pages.</summary>
public sealed class MainUIScrollRectInsideCtrl : ScrollRectBase
{
    /// <summary>The menu's page scroll; the page's controller gets it in OnSetArgs.</summary>
    [Optional]
    public ScrollRectBase? anotherScrollRect;
    public bool thisIsUpAndDown = true;

    ScrollRectBase? dragged;

    protected override void OnBeginDrag(PointerEvent e) => dragged = null;

    protected override void OnDrag(PointerEvent e)
    {
        if (dragged == null)
        {
            bool isSideways = MathF.Abs(e.Delta.X) > MathF.Abs(e.Delta.Y);
            var chosen = isSideways == thisIsUpAndDown ? anotherScrollRect : this;
            if (e.Delta == Vector2.Zero || chosen is not { UseDrag: true })
                return;
            dragged = chosen;
            dragged.OnBeginDragInternal(e);
        }
        dragged.OnDragInternal(e);
    }

    protected override void OnEndDrag(PointerEvent e)
    {
        bool hasPageTurned = dragged == anotherScrollRect && dragged is { bDragging: false };
        if (!hasPageTurned)
            dragged?.OnEndDragInternal(e);
        dragged = null;
    }
}
