namespace Kilnheart;

// Shortcuts to the pools of the run and of the hub.
public static partial class GameLogic
{
    public static Node? HoldGet(string key) => Hold?.Pool.Get(key);

    public static void HoldCache(Node obj) => Hold?.Pool.Cache(obj);

    public static Node? BulletGet(int id) => Release?.Bullet.Get(id);

    public static void BulletCache(Node obj) => Release?.Bullet.Cache(obj);

    public static Node? PlayerBulletGet(int id) => Release?.PlayerBullet.Get(id);

    public static void PlayerBulletCache(Node obj) => Release?.PlayerBullet.Cache(obj);

    public static Node? EffectGet(string path) => Release?.Effect.Get(path);

    /// <summary>An effect that goes back by itself when the hero leaves the room.</summary>
    public static Node? MapEffectGet(string path) => Release?.MapEffect.Get(path);

    /// <summary>Returns an effect to the pool that it came from.</summary>
    public static void EffectCache(Node obj)
    {
        if (Release is not { } run)
            obj.Destroy();
        else if (run.MapEffect.Owns(obj))
            run.MapEffect.Cache(obj);
        else
            run.Effect.Cache(obj);
    }

    /// <summary>Shows the effect of an Fx_fx row at a place in the room.</summary>
    public static Node? PlayEffect(int fxId, Vector3 position)
    {
        if (LocalModelManager.Instance.Fx_fx.GetBeanById(fxId) is not { } row)
        {
            Log.Once($"There is no effect {fxId}.");
            return null;
        }
        var effect = MapEffectGet(row.Path);
        if (effect != null)
            effect.Position = position;
        return effect;
    }

    public static Node? PlayEffect(string path, Node parent)
    {
        var effect = EffectGet(path);
        if (effect != null)
            GameTools.SetParentNormal(effect, parent);
        return effect;
    }
}
