namespace Kilnheart;

/// <summary>When a bullet makes an effect: never, at a wall, at its end, after a distance, after a time.</summary>
public enum CreateTimeType
{
    不生成,
    撞墙生成,
    结束生成,
    距离生成,
    时间成成,
}
