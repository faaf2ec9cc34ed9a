namespace Kilnheart;

/// <summary>Waits, then flies along one of the room's four axes.</summary>
public class BulletWaitMove4 : BulletWaitBase
{
    protected override void OnInit() => BoxEnable(false);

    protected override void OnUpdate()
    {
        if (!bBoxEnable)
        {
            BoxEnable(true);
            Head(90 * GameLogic.Random(0, 4));
        }
        base.OnUpdate();
    }
}
