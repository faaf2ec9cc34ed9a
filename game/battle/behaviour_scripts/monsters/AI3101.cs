namespace Kilnheart;

/// <summary>The nutcracker runs up to the hero and bites. An elite is much faster.</summary>
public sealed class AI3101 : AI3025
{
    protected override (int SpeedBonus, float Reach, int RestMs) Elite => (7000, 4.2f, 400);
}
