namespace Kilnheart;

/// <summary>Its body stands nearer to the player than its place on the map.</summary>
public sealed class EntityBoss5023 : EntityBossBase
{
    const float BodyDepth = -5;

    protected override void OnInit()
    {
        base.OnInit();
        m_Body.SetLocalPosition(0, BodyDepth);
    }
}
