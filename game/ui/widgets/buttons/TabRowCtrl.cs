using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A row of tabs, of which one is open. Its children are the tabs, each made from "UIPanel/ACommon/Tab".</summary>
public sealed class TabRowCtrl : Component
{
    static readonly Colour closedText = Colour.Parse("#cfc6ee");

    /// <summary>The player has opened another tab.</summary>
    public Action<int>? OnChosen;

    public int Current { get; private set; }

    /// <summary>Shows a tab as open, without telling <see cref="OnChosen"/>.</summary>
    public void Show(int tab)
    {
        Current = tab;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            Node.Children[i].Find("Select")!.Active = i == tab;
            Node.Children[i].Find("Text")!.Get<Label>()!.Colour = i == tab ? Colour.White : closedText;
        }
    }

    protected override void Created()
    {
        foreach (var (index, tab) in Node.Children.Index())
            tab.Get<ButtonCtrl>()!.onClick = () => Choose(index);
        Show(Current);
    }

    void Choose(int tab)
    {
        if (tab == Current)
            return;
        Show(tab);
        OnChosen?.Invoke(tab);
    }
}
