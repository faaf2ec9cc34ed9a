using Engine.Physics;

namespace Kilnheart;

public static partial class BattleLogic
{
    extension(GameLogic)
    {
        /// <summary>
        /// Whether no wall stands between one actor's muzzle and another, once the first has turned toward the second. The
        /// answer is also recorded on the second.
        /// </summary>
        public static bool GetCanHit(EntityBase me, EntityBase? other)
        {
            if (me.Child == null || !other.Exists() || !other.GetMeshShow() || other.IsBurrowed)
                return false;
            float turn = Utils.getAngle(other.position - me.position) - me.Child.LocalAngles.Y;
            var toMuzzle = (me.m_Body.LeftBullet?.Position ?? me.position) - me.position;
            var muzzle = me.position + Vector3.Transform(toMuzzle, Node.TurnOf(new Vector3(0, turn, 0)));
            var way = (other.position - muzzle) with { Y = 0 };
            bool clear = !Space.Ray(muzzle with { Y = 0 }, way, way.Length(), LayerManager.StopsShots, out _);
            other.SetCanHit(clear);
            return clear;
        }
    }
}
