namespace Kilnheart;

/// <summary>Evenly spaced places on a circle that turns around an actor, one for each follower.</summary>
public sealed class RotateFollowData
{
    const float DegreesPerFrame = 3;
    const float Radius = 3;

    readonly EntityBase owner;
    readonly List<EntityBase> followers = [];
    float angle;

    public RotateFollowData(EntityBase owner)
    {
        this.owner = owner;
        Updater.AddUpdate(nameof(RotateFollowData), Turn);
    }

    public void DeInit() => Updater.RemoveUpdate(nameof(RotateFollowData), Turn);

    public void Add(EntityBase follower)
    {
        if (!followers.Contains(follower))
            followers.Add(follower);
    }

    public void Remove(EntityBase follower) => followers.Remove(follower);

    public Vector3 GetPosition(EntityBase follower)
    {
        int index = followers.IndexOf(follower);
        float offset = index > 0 ? 360f / followers.Count * index : 0;
        return owner.position + Utils.GetDirection(angle + offset) * Radius;
    }

    void Turn(float delta)
    {
        if (delta > 0)
            angle = (angle + DegreesPerFrame) % 360;
    }
}
