/*
 * Forwards to the pools that the ReleaseManager holds; without a manager a Get returns null and a
 * Cache does nothing with the node.
 */
namespace Kilnheart;

// Shortcuts to the pools of the run.
public static partial class BattleLogic
{
    extension(GameLogic)
    {
        public static Node? EntityGet(string path) => GameLogic.Release?.EntityCache.Get(path);

        public static void EntityCache(Node obj, int maxCount) => GameLogic.Release?.EntityCache.Cache(obj, maxCount);

        public static Node? BulletGet(int id) => GameLogic.Release?.Bullet.Get(id);

        public static void BulletCache(Node obj) => GameLogic.Release?.Bullet.Cache(obj);

        // Player bullets have their own pool, so a node taken here goes back through
        // PlayerBulletCache.
        public static Node? PlayerBulletGet(int id) => GameLogic.Release?.PlayerBullet.Get(id);

        public static void PlayerBulletCache(Node obj) => GameLogic.Release?.PlayerBullet.Cache(obj);
    }
}
