using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Puts the interface's camera over the whole page.</summary>
public sealed class UICameraCtrl : Component
{
    public Camera? mCamera;

    protected override void FirstFrame()
    {
        if (mCamera != null)
            mCamera.Size = GameLogic.Height / 2;
        Node.LocalPosition = new(GameLogic.Width / 2, GameLogic.Height / 2, -100);
        Destroy();
    }
}

/// <summary>Shrinks what is made for the design size onto slimmer screens.</summary>
public sealed class UIWidthScaler : Component
{
    protected override void FirstFrame()
    {
        Node.LocalScale = new(GameLogic.WidthScaleAll);
        On = false;
    }
}

/// <summary>Moves down on screens with a notch.</summary>
public sealed class LiuHaiUIPos : Component
{
    public float downPos = -20;

    protected override void FirstFrame()
    {
        if (!DeviceQualitySettings.IsLiuhai())
            return;
        if (Node.Rect is { } rect)
            rect.Place = rect.Place with { Y = downPos };
        else
            Node.LocalPosition = Node.LocalPosition with { Y = downPos };
    }
}

/// <summary>Says how far a finger may stray before it drags; the tutorials forbid drags altogether.</summary>
public sealed class EventSystemCtrl : Component
{
    public static EventSystemCtrl? Instance { get; private set; }
    int defaultDragThreshold;
    bool bEnable = true;

    protected override void FirstFrame()
    {
        defaultDragThreshold = Pointers.DragThreshold = (int)(Pointers.DragThreshold * GameLogic.WidthScale);
        Instance = this;
    }

    public void SetDragEnable(bool value)
    {
        if (value == bEnable)
            return;
        bEnable = value;
        Pointers.DragThreshold = value ? defaultDragThreshold : int.MaxValue;
    }

    protected override void Destroyed() => SetDragEnable(true);
}

/// <summary>Lets what lies behind it grow soft each time it is shown.</summary>
public sealed class UIBlur : Component
{
    const float startBlur = 0,
        endBlur = 4,
        blurTime = .12f;
    Backdrop? image;
    float startTime;
    bool bStartUpdate;

    protected override void Created() => image = Get<Backdrop>();

    protected override void Enabled()
    {
        if (image == null)
            return;
        startTime = Updater.AliveTime;
        bStartUpdate = true;
        image.Strength = startBlur;
    }

    protected override void Frame()
    {
        if (!bStartUpdate)
            return;
        float share = (Updater.AliveTime - startTime) / blurTime;
        image!.Strength = share < 1 ? startBlur + share * (endBlur - startBlur) : endBlur;
        bStartUpdate = share < 1;
    }
}
