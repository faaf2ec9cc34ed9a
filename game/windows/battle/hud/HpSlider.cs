namespace Kilnheart;

/// <summary>The HP bar that follows an actor.</summary>
public sealed class HpSlider : Component
{
    public void Init(EntityBase entity) { } // TODO

    public void DeInit() { } // TODO

    public void UpdateHP() { } // TODO

    public void ShowHP(bool show) { } // TODO
}
