namespace Kilnheart;

/// <summary>A piece of debris: no two fly alike.</summary>
public sealed class Bullet1046 : BulletBase
{
    protected override void OnInit()
    {
        Speed *= GameLogic.Random(.5f, 1.2f);
        Parabola_MaxHeight = GameLogic.Random(3f, 8f);
        SetPosFromTarget(GameLogic.Random(3f, 7f));
        Node.LocalScale = new(GameLogic.Random(.6f, 1f));
    }
}
