namespace Kilnheart;

/// <summary>The movement of the player's hero: it shows the arrow at its feet and tells the hero's listeners.</summary>
public sealed class MoveControlHero : MoveControl
{
    /// <summary>Layout units of the stick that move the arrow one world unit from the hero.</summary>
    const float StickPerUnit = 60;
    const float FarthestArrow = 1.1f;

    EntityHero hero = null!;
    Node? footDirection;

    public override void UpdateProgress()
    {
        ScrollCircle.RaiseHeldInput(bTouchMove);
        base.UpdateProgress();
    }

    protected override void OnInit()
    {
        hero = (EntityHero)m_Entity;
        footDirection = hero.FootDirection?.Find("Direction");
        footDirection?.Active = false;
    }

    protected override void MoveStartVirtual()
    {
        GameLogic.Room?.PlayerMove();
        hero.DoMoveStart();
    }

    protected override void MovingVirtual(JoyData data)
    {
        if (footDirection != null)
        {
            var onScreen = data.direction with { Z = data.direction.Z / Utils.DepthStretch };
            var offset = onScreen * Math.Min(data.length / StickPerUnit, FarthestArrow);
            footDirection.Active = data.length > 0;
            footDirection.LocalPosition = offset with { Y = footDirection.LocalPosition.Y };
            footDirection.LocalAngles = new Vector3(0, data.angle, 0);
        }
        hero.DoMoving(data);
    }

    protected override void MoveEndVirtual()
    {
        footDirection?.Active = false;
        hero.DoMoveEnd();
    }
}
