/*
 * Lays a warning line along the heading of AIMove1057 until the first sprint frame, and turns its
 * spiral at 440 degrees a second instead of 220.
 */
namespace Kilnheart;

/// <summary>A boss's spiral charge: denser, announced by a line, and no hit stops it.</summary>
public sealed class AIMove1047(EntityBase entity) : AIMove1057(entity)
{
    BulletRedLineCtrl? warning;

    protected override (float Seconds, float Degrees) BetweenShots => (.05f, 22);

    protected override void OnInitBase()
    {
        base.OnInitBase();
        SuperArmor = true;
        warning = BulletRedLineCtrl.Take();
        warning.Place(Position, Utils.getAngle(heading));
        warning.UpdateLine(throughinsidewall: false, width: 0);
    }

    protected override void OnSprintUpdate()
    {
        base.OnSprintUpdate();
        HideWarning();
    }

    /// <summary>
    /// Needed for a move that ends during the back-step, before a sprint frame has hidden the line.
    /// </summary>
    protected override void OnMoveEnd() => HideWarning();

    void HideWarning()
    {
        GameLogic.EffectCache(warning?.Node);
        warning = null;
    }
}
