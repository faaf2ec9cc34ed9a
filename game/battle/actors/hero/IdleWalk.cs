namespace Kilnheart;

/// <summary>Steers an actor as a restless player would: short curving legs, away from the walls, with a stop to shoot.</summary>
public sealed class IdleWalk
{
    readonly EntityBase actor;
    readonly bool waitsForShot;
    readonly int coveredRows;

    JoyData sample = JoyData.Move;
    Vector2Int cellBefore;
    float heading;
    double legEndTime;
    float degreesPerFrame;
    double turnEndTime;
    bool stoppedToAttack;

    /// <param name="waitsForShot">After a leg it stands until its weapon has fired, and not only for a frame.</param>
    /// <param name="coveredRows">How many of the nearest rows a page's buttons cover. It stays out of them.</param>
    public IdleWalk(EntityBase actor, bool waitsForShot, int coveredRows = 0)
    {
        this.actor = actor;
        this.waitsForShot = waitsForShot;
        this.coveredRows = coveredRows;
        RandomMove();
        actor.Event_OnAttack += OnAttackStartEnd;
    }

    // Asked anew each time: the hero is made before its room.
    static int LastColumn => GameLogic.Map.width - 1;
    int LastRow => GameLogic.Map.height - 1 - coveredRows;

    /// <summary>The headings that lead away from the walls that a cell touches. Row 0 is the far side.</summary>
    public static (float From, float To) OpenHeadings(Vector2Int cell, int lastColumn, int lastRow)
    {
        bool far = cell.y == 0;
        bool near = cell.y >= lastRow;
        if (cell.x == 0)
            return (far ? 90 : 0, near ? 90 : 180);
        if (cell.x == lastColumn)
            return (near ? 270 : 180, far ? 270 : 360);
        if (near)
            return (-90, 90);
        return far ? (90, 270) : (0, 360);
    }

    /// <summary>One frame of the walk.</summary>
    public void UpdateMove()
    {
        if (Updater.AliveTime <= legEndTime)
            Walk();
        else if (!stoppedToAttack)
        {
            stoppedToAttack = true;
            actor.m_MoveCtrl.OnMoveEnd();
        }
        else if (!waitsForShot)
        {
            stoppedToAttack = false;
            RandomMove();
            RandomJoyAngle();
        }
    }

    void Walk()
    {
        CheckBorderCell();
        RandomJoyAngle();
        heading += degreesPerFrame;
        sample.UpdateDirectionByAngle(heading);
        actor.m_MoveCtrl.OnMoving(sample);
    }

    void OnAttackStartEnd()
    {
        actor.m_MoveCtrl.OnMoveStart(sample);
        RandomMove();
        stoppedToAttack = false;
    }

    /// <summary>Takes a new heading, and starts a new leg if the last one is over.</summary>
    void RandomMove()
    {
        if (Updater.AliveTime >= legEndTime)
            legEndTime =
                Updater.AliveTime + (GameLogic.Roll(.8f) ? GameLogic.Random(.3f, .6f) : GameLogic.Random(.6f, 1f));
        var (from, to) = OpenHeadings(GameLogic.Map.GetRoomXY(actor.position), LastColumn, LastRow);
        heading = GameLogic.Random(from, to);
    }

    void CheckBorderCell()
    {
        var cell = GameLogic.Map.GetRoomXY(actor.position);
        if (ReachesBorder(cellBefore.x, cell.x, LastColumn) || ReachesBorder(cellBefore.y, cell.y, LastRow))
            RandomMove();
        cellBefore = cell;

        static bool ReachesBorder(int before, int now, int last) =>
            before > 0 && now == 0 || before < now && now >= last;
    }

    /// <summary>Mostly it walks straight; now and then it curves, gently or sharply.</summary>
    void RandomJoyAngle()
    {
        if (Updater.AliveTime <= turnEndTime)
            return;
        if (GameLogic.Roll(.7f))
            Curve(0, longestSeconds: .5f);
        else if (GameLogic.Roll(.6f))
            Curve(GameLogic.Random(.5f, 1.5f), longestSeconds: .2f);
        else
            Curve(GameLogic.Random(2f, 4f), longestSeconds: .15f);
    }

    void Curve(float rate, float longestSeconds)
    {
        degreesPerFrame = rate * MathQel.RandomSymbol();
        turnEndTime = Updater.AliveTime + GameLogic.Random(0f, longestSeconds);
    }
}
