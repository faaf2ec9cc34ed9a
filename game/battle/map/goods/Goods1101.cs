namespace Kilnheart;

/// <summary>A button in the floor that fires the room's stone faces.</summary>
public sealed class Goods1101 : GoodsBase
{
    const float UpHeight = .128f;
    const float DownHeight = .07f;

    public Node button = null!;

    protected override void OnHeroEnter(EntityHero hero)
    {
        button.LocalPosition = new(0, DownHeight, 0);
        GameLogic.Map.Event_Button1101?.Invoke();
    }

    protected override void OnHeroExit() => button.LocalPosition = new(0, UpHeight, 0);
}
