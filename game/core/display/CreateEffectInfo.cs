namespace Kilnheart;

/// <summary>One effect of a bullet, written "撞墙生成:1005015" in its template.</summary>
public readonly record struct CreateEffectInfo(CreateTimeType createEffectTyoe, int createEffectId)
{
    public static CreateEffectInfo Parse(string text) =>
        text.Split(':') is [var when, var id]
        && Enum.TryParse(when, out CreateTimeType type)
        && int.TryParse(id, out int effect)
            ? new(type, effect)
            : throw new FormatException("write when and which effect, such as 撞墙生成:1005015");
}
