using Engine.Assets;

namespace Kilnheart;

/// <summary>A section of the shop. Its panel lies in UIPanel/ShopUI and bears its name.</summary>
public abstract class ShopOneBase : Component
{
    public Rect mRectTransform => Node.Rect!;

    public static ShopOneBase Make(string name, Node parent)
    {
        var panel = Template.Make("UIPanel/ShopUI/" + name, parent)!;
        panel.Name = name;
        return panel.Get<ShopOneBase>() ?? panel.Find("offset")!.Get<ShopOneBase>()!;
    }

    /// <summary>Whenever the list is built: reads prices, counts and timers anew.</summary>
    public abstract void Init();

    public virtual void Deinit() { }

    public abstract void OnLanguageChange();

    /// <summary>When the network has come or gone.</summary>
    public virtual void UpdateNet() { }
}
