/*
 * Init takes one pooled line per angle and registers OnUpdate, which places and lengthens them
 * each frame; Deinit gives them back. The owner calls Deinit to end the display, and the actor's
 * death does so too.
 */
namespace Kilnheart;

/// <summary>Aim lines at fixed angles to an actor's facing, which grow to the walls together.</summary>
public sealed class BulletRedLineCtrls
{
    const float GrowSeconds = .5f;
    const float ShotWidth = 1;

    readonly List<BulletRedLineCtrl> list = [];
    EntityBase entity = null!;
    float[] angles = [];
    bool throughInsideWalls;
    float time;

    public bool IsShown => list.Count > 0;

    public void Init(EntityBase entity, float[] angles, bool throughInsideWalls = false)
    {
        // Lines left from an earlier Init would outnumber the new angles, and OnUpdate indexes
        // both together.
        Deinit();
        this.entity = entity;
        this.angles = angles;
        this.throughInsideWalls = throughInsideWalls;
        time = 0;
        foreach (float _ in angles)
            list.Add(BulletRedLineCtrl.Take());
        OnUpdate(0);
        Updater.AddUpdate("Weapon1066", OnUpdate);
    }

    void OnUpdate(float delta)
    {
        if (!entity.IsAlive())
        {
            Deinit();
            return;
        }
        time = MathF.Min(time + delta, GrowSeconds);
        for (int i = 0; i < list.Count; i++)
        {
            var line = list[i];
            line.Place(entity.position, entity.eulerAngles.Y + angles[i]);
            // The wall distance is measured anew each frame because the actor may move or turn; at
            // .25 seconds a line covers half of it.
            line.SetLine(true, line.DistanceToWall(throughInsideWalls, ShotWidth) * time / GrowSeconds);
        }
    }

    public void Deinit()
    {
        if (!IsShown)
            return;
        Updater.RemoveUpdate("Weapon1066", OnUpdate);
        foreach (var line in list)
            GameLogic.EffectCache(line.Node);
        list.Clear();
    }
}
