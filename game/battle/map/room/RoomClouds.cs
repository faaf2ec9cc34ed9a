namespace Kilnheart;

/// <summary>Two clouds that drift over a room from right to left, a quick and a slow one, never in one lane.</summary>
public sealed class RoomClouds : Component
{
    const float Edge = 15;
    const float CloudMinDistance = 4;
    const int MostDraws = 30;

    public Node cloud01 = null!;
    public Node cloud02 = null!;

    /// <summary>How far from the middle of the room a lane may lie.</summary>
    float randomheight;
    float mCloud01MoveTime;
    float mCloud02MoveTime;

    bool Started => randomheight > 0;

    /// <summary>Only the first call counts: a room that is shown again keeps its clouds.</summary>
    public void InitCloud(int rows)
    {
        if (Started)
            return;
        randomheight = rows / 2.2f;
        mCloud01MoveTime = GameLogic.Random(70f, 90f);
        mCloud02MoveTime = GameLogic.Random(120f, 140f);
        if (GameLogic.Roll(.5f))
            (mCloud01MoveTime, mCloud02MoveTime) = (mCloud02MoveTime, mCloud01MoveTime);
        cloud01.LocalPosition = new(Edge, 0, GameLogic.Random(-randomheight, randomheight));
        cloud02.LocalPosition = new(GameLogic.Random(-5f, 5f), 0, DrawLane(cloud01));
    }

    protected override void Frame()
    {
        if (!Started)
            return;
        Drift(cloud01, mCloud01MoveTime, cloud02);
        Drift(cloud02, mCloud02MoveTime, cloud01);
    }

    void Drift(Node cloud, float crossingSeconds, Node other)
    {
        cloud.LocalPosition -= new Vector3(2 * Edge * Clock.Delta / crossingSeconds, 0, 0);
        if (cloud.LocalPosition.X <= -Edge)
            cloud.LocalPosition = new(Edge, 0, DrawLane(other));
    }

    float DrawLane(Node other)
    {
        float lane = other.LocalPosition.Z;
        for (int draws = 0; draws < MostDraws && Math.Abs(lane - other.LocalPosition.Z) < CloudMinDistance; draws++)
            lane = GameLogic.Random(-randomheight, randomheight);
        return lane;
    }
}
