using Engine.Interface;

namespace Kilnheart;

/// <summary>Whole pages, the fourth of them locked, and a carousel.</summary>
public sealed class WidgetScrolls : Component
{
    public ScrollRectBase Pages = null!;
    public Grid Content = null!;
    public Image[] Dot = [];
    public WidgetCarousel Wheel = null!;
    public Label Text_Chosen = null!;
    public ButtonCtrl Button_Before = null!;
    public ButtonCtrl Button_Next = null!;

    const int FirstSkill = 1000001;
    const int Skills = 24;
    int chosen;

    protected override void Created()
    {
        Pages.SetWhole(Content, Dot.Length);
        Pages.SetLocks([.. Enumerable.Range(0, Dot.Length).Select(i => i == 3)]);
        Pages.EndDragItem = Mark;
        Pages.SetPage(0);
        Mark(0);
        Wheel.OnUpdateOne = static (index, card) =>
        {
            card.Text.Text = $"{index + 1}";
            card.Image_Icon.Sprite = SpriteManager.GetSkillIcon(FirstSkill + index);
        };
        Wheel.OnScrollEnd = (index, _) => Name(index);
        Wheel.Init(Skills);
        Wheel.GotoInt(2);
        Button_Before.onClick = () => Turn(-1);
        Button_Next.onClick = () => Turn(1);
    }

    protected override void Enabled() => Name(chosen);

    void Name(int index)
    {
        chosen = index;
        Text_Chosen.Text = Texts.GetSkillName(FirstSkill + index);
    }

    // Presses add up while it still runs.
    void Turn(int by)
    {
        chosen = Math.Clamp(chosen + by, 0, Skills - 1);
        Wheel.GotoInt(chosen, playanimation: true);
    }

    void Mark(int page)
    {
        for (int i = 0; i < Dot.Length; i++)
            Dot[i].Sprite = Engine.Assets.Resources.Load<Engine.Drawing.Sprite>(i == page ? "UI/page-open" : "UI/page");
    }
}

public sealed class WidgetCarousel : ScrollIntCtrl<WidgetCard>;

public sealed class WidgetCard : Component
{
    public Label Text = null!;
    public Image Image_Icon = null!;
}
