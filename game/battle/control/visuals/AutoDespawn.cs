/*
 * Counts down through the inherited DespawnTimer, which reads its length from DespawnTime, and
 * ends by handing the node to GameLogic.EffectCache.
 */
namespace Kilnheart;

/// <summary>Gives an effect back to its pool.</summary>
public sealed class AutoDespawn : DespawnTimer
{
    public float DespawnTime = 2;
    protected override float Length
    {
        get => DespawnTime;
        set => DespawnTime = value;
    }

    public void SetDespawnTime(float value) => Set(value, false);

    protected override void Over() => GameLogic.EffectCache(Node);
}
