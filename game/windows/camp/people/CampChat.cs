using Engine.Interface;

namespace Kilnheart;

/// <summary>Lines of chat beneath each other, scrolled to the newest.</summary>
public sealed class CampChat : Component
{
    public Node View = null!;
    public Node Lines = null!;

    /// <summary>Stands in while nothing has been said.</summary>
    public Node Silence = null!;

    /// <summary>Layout units between two lines.</summary>
    public float Gap = 10;

    public void Show(IReadOnlyList<CampLine> lines)
    {
        Silence.Active = lines.Count == 0;
        float height = 0;
        foreach (var (index, item) in Lines.Fill<CampTalkItem>("UIPanel/CampUI/Talk", lines.Count).Index())
        {
            if (index > 0)
                height += Gap;
            item.Init(lines[index]);
            item.Node.Rect!.Place = new Vector2(0, -height);
            height += item.Node.Rect.Height;
        }
        float hidden = Math.Max(0, height - View.Rect!.Height);
        Lines.Rect!.Size = Lines.Rect.Size with { Y = View.Rect.Height + hidden };
        Lines.Rect.Place = new Vector2(0, hidden);
        View.Get<ScrollView>()!.Speed = default;
    }
}
