namespace Kilnheart;

/// <summary>Its hits are as strong as its sender says.</summary>
public sealed class BuffAlone1006 : BuffAloneBase
{
    protected override float OnValue(float value) => value * Strength;
}
