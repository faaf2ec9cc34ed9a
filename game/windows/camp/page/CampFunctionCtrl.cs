using Engine.Interface;

namespace Kilnheart;

/// <summary>A button for one thing to do in a camp, or with one of its people.</summary>
public sealed class CampFunctionCtrl : Component
{
    public Image Icon = null!;
    public Label Text = null!;

    public CampFunctionType Function { get; private set; }

    /// <summary>Gives the buttons their functions in order, and hides those that are left over.</summary>
    public static void Fill(CampFunctionCtrl[] buttons, string[] names, Action<CampFunctionType> onClick)
    {
        foreach (var (index, button) in buttons.Index())
        {
            button.Node.Active = index < names.Length;
            if (button.Node.Active)
                button.Init(names[index], onClick);
        }
    }

    /// <summary>Whether something waits behind the button.</summary>
    public void SetBadge(bool isLit)
    {
        var badge = Get<RedNodeCtrl>()!;
        if (isLit)
            badge.SetType(RedNodeType.eRedUp);
        badge.Value = isLit ? 1 : 0;
    }

    void Init(string name, Action<CampFunctionType> onClick)
    {
        Function = Enum.Parse<CampFunctionType>(name);
        Node.Name = name;
        Icon.Sprite = SpriteManager.GetCharUI($"Char_Camp1_{name}");
        Text.Text = Say(name);
        Get<ButtonCtrl>()!.onClick = () => onClick(Function);
    }
}
