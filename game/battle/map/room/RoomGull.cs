namespace Kilnheart;

/// <summary>
/// A gull that passes now and then. It crosses the room once the door is open; before, it keeps above the side walls,
/// where it hides nobody.
/// </summary>
public sealed class RoomGull : Component
{
    const float Height = 3;
    const float UnitsPerSecond = 4;

    /// <summary>Far enough from the middle of any room to be out of sight.</summary>
    const float SideEnd = 9;
    const float LengthEnd = 18;

    const float SideWall = 5.95f;
    const int ShortestRest = 8;
    const int LongestRest = 24;

    public Node Bird = null!;

    /// <summary>Its own dice: a passing bird must not change what a seed brings in the fight.</summary>
    readonly Random dice = new(1);
    Vector3 start;
    Vector3 bend;
    Vector3 end;
    float seconds;
    float restUntil;
    bool crosses;

    bool IsDoorOpen => Node.GetAbove<RoomControlBase>()?.IsDoorOpen() == true;
    float FlightSeconds => Vector3.Distance(start, end) / UnitsPerSecond;

    protected override void Created() => Rest();

    protected override void Frame()
    {
        seconds += Clock.Delta;
        if (seconds < restUntil)
            return;
        if (!Bird.Active)
            SetOff();
        float share = (seconds - restUntil) / FlightSeconds;
        Bird.Position = PlaceAt(share);
        Bird.LookAt(PlaceAt(share + .01f));
        bool isNextFightNear = crosses && !IsDoorOpen;
        if (share >= 1 || isNextFightNear)
            Rest();
    }

    void Rest()
    {
        Bird.Active = false;
        seconds = 0;
        restUntil = dice.Next(ShortestRest, LongestRest);
    }

    void SetOff()
    {
        Bird.Active = true;
        int side = dice.Next(2) * 2 - 1;
        int way = dice.Next(2) * 2 - 1;
        crosses = IsDoorOpen;
        if (crosses)
            Plan(new(SideEnd * side, -3 * way), new(0, 5 * way), new(-SideEnd * side, 2 * way));
        else
            Plan(
                new(SideWall * side, -LengthEnd * way),
                new(SideWall * side, 0),
                new(SideWall * side, LengthEnd * way)
            );
    }

    void Plan(Vector2 from, Vector2 via, Vector2 to)
    {
        start = new(from.X, Height, from.Y);
        bend = new(via.X, Height, via.Y);
        end = new(to.X, Height, to.Y);
    }

    Vector3 PlaceAt(float share) =>
        Vector3.Lerp(Vector3.Lerp(start, bend, share), Vector3.Lerp(bend, end, share), share);
}
