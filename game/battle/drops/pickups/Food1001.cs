namespace Kilnheart;

/// <summary>A heart. It does not wait for the room to be cleared.</summary>
public sealed class Food1001 : FoodBase
{
    protected override void OnInit() => BeAbsorb(GameLogic.Self);
}
