/*
 * Chains line segments into one bent aim line, with one ray cast for each segment. Init takes the
 * segments and stores the owner, the angle offset and the wall mask; Update later aims anew at the
 * owner's living target, and both lay the chain through Lay. Dim changes only the look, and DeInit
 * gives the segments back to the effect cache.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>Shows the path of a coming shot: from the muzzle toward the target, and on from wall to wall.</summary>
public sealed class RedLineCtrl
{
    const float LongestSegment = 40;

    readonly List<BulletRedLineCtrl> segments = [];
    EntityBase m_Entity = null!;
    float offsetangle;
    int layerMask;

    /// <summary>throughwall: only the outer walls stop and turn the line.</summary>
    public void Init(EntityBase entity, bool throughwall, int ReboundCount, float offsetangle)
    {
        DeInit();
        m_Entity = entity;
        this.offsetangle = offsetangle;
        layerMask = 1 << LayerManager.MapOutWall | (throughwall ? 0 : 1 << LayerManager.Bullet2Map);
        bool isFriend = GameLogic.Self is { } hero && GameLogic.GetTeam(hero) == GameLogic.GetTeam(entity);
        string template = isFriend ? "Game/Bullet/FriendLine" : "Game/Bullet/Bullet1007_RedLine";
        // One segment more than there are rebounds: a ReboundCount of 2 gives 3 segments.
        for (int i = 0; i <= ReboundCount; i++)
        {
            var segment = BulletRedLineCtrl.Take(template);
            // DeInit gives segments back without undoing Dim, so one that is taken again has to be
            // brightened here.
            segment.line.Dimmed = false;
            segments.Add(segment);
        }
        var target = entity.m_HatredTarget;
        Lay(target.Exists() ? Utils.getAngle(target.position - entity.position) : entity.eulerAngles.Y);
    }

    /// <summary>Follows the target; without a living one the line stays as it is.</summary>
    public void Update()
    {
        if (m_Entity.Exists() && m_Entity.m_HatredTarget is { } target && target.IsAlive())
            Lay(Utils.getAngle(target.position - m_Entity.position));
    }

    void Lay(float aim)
    {
        float heading = aim + offsetangle;
        var from = m_Entity.m_Body.LeftBullet.Position.AtHeight(BulletRedLineCtrl.RayHeight);
        for (int i = 0; i < segments.Count; i++)
        {
            bool metWall = Space.Ray(from, Utils.GetDirection(heading), LongestSegment, layerMask, out var wall);
            segments[i].Place(from, heading);
            segments[i].SetLine(i == segments.Count - 1, metWall ? wall.Distance : LongestSegment);
            // Without a wall, from and heading keep their values, so the remaining segments repeat
            // this ray and lie on the same 40 units.
            if (!metWall)
                continue;
            from = wall.Point;
            heading = Utils.ExcuteReboundWall(heading, wall);
        }
    }

    public void Dim()
    {
        foreach (var segment in segments)
            segment.line.Dimmed = true;
    }

    public void DeInit()
    {
        foreach (var segment in segments)
            GameLogic.EffectCache(segment.Node);
        segments.Clear();
    }
}
