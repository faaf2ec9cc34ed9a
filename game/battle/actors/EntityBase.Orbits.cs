/*
 * Keeps what circles an actor: nodes in separate attribute, shield and sword rings, and follower
 * actors in one ring per ClassID. The first add makes a ring, which then stays even if it empties.
 * Without a ring, removals do nothing and a follower's place is the actor's own position.
 * DeInitLogic stops them all through StopRings.
 */
namespace Kilnheart;

public partial class EntityBase
{
    /// <summary>A ring of followers for each kind of follower.</summary>
    readonly Dictionary<int, RotateFollowData> mRotateFollowList = [];
    RotateClass? mRotateAttribute;
    RotateClass? mRotateShield;
    RotateClass? mRotateSword;

    public void AddNewRotateAttribute(Node o)
    {
        mRotateAttribute ??= new RotateBallClass(this, "RotateAttribute", degreesPerFrame: -5, radius: 3.5f);
        mRotateAttribute.Add(o);
    }

    /// <summary>Each kind of ball circles only once.</summary>
    public bool CanAddNewRotateAttribute(Node o) => mRotateAttribute?.Has(o.Name) != true;

    public void RemoveRotateAttribute(Node? o) => mRotateAttribute?.Remove(o);

    public void AddNewRotateShield(Node o)
    {
        mRotateShield ??= new RotateClass(this, "RotateShield", degreesPerFrame: 1, arc: 360);
        mRotateShield.Add(o);
    }

    public void RemoveRotateShield(Node? o) => mRotateShield?.Remove(o);

    public void AddNewRotateSword(Node o)
    {
        mRotateSword ??= new RotateBallClass(this, "RotateSword", degreesPerFrame: 4, radius: .3f);
        mRotateSword.Add(o);
    }

    public void RemoveRotateSword(Node? o) => mRotateSword?.Remove(o);

    public void AddRotateFollow(EntityBase follower)
    {
        // Removal and position look the ring up by ClassID again, so it must be set before this
        // call and not change while the actor follows.
        if (!mRotateFollowList.TryGetValue(follower.ClassID, out var ring))
        {
            ring = new RotateFollowData(this);
            mRotateFollowList.Add(follower.ClassID, ring);
        }
        ring.Add(follower);
    }

    public void RemoveRotateFollow(EntityBase follower) =>
        mRotateFollowList.GetValueOrDefault(follower.ClassID)?.Remove(follower);

    /// <summary>Where a follower belongs now.</summary>
    public Vector3 GetRotateFollowPosition(EntityBase follower) =>
        mRotateFollowList.GetValueOrDefault(follower.ClassID)?.GetPosition(follower) ?? position;

    /// <summary>
    /// Runs before the tear-down uninstalls the skills. The fields keep their stopped rings, so a
    /// later removal still reaches them, and a later add would not make a new one.
    /// </summary>
    void StopRings()
    {
        mRotateAttribute?.DeInit();
        mRotateShield?.DeInit();
        mRotateSword?.DeInit();
        foreach (var ring in mRotateFollowList.Values)
            ring.DeInit();
    }
}
