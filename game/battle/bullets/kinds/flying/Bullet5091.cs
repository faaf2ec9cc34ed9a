/*
 * Times everything by the distance flown, which OnFrame compares with nextBurst: past it, Flash
 * spawns four beams, and shortly before it the aim lines show. Each frame then moves the beams
 * that are still flying to this bullet's position. They stay listed until OnDeInit, which ends
 * those left over.
 */
namespace Kilnheart;

/// <summary>
/// The Lighthouse: every few units it flashes a cross of beams, which it carries along; lines announce them.
/// </summary>
public sealed class Bullet5091 : BulletBase
{
    const int BeamBullet = 5092;
    const float Spacing = 7;
    const float WarningLength = 3.5f;

    public Node lines = null!;

    /// <summary>
    /// The flight number tells whether a beam is still on the flight started here, so a later
    /// flight of the same object is left alone.
    /// </summary>
    readonly List<(BulletBase Beam, int Flight)> beams = [];
    BulletRedLineCtrl[] warnings = [];
    float nextBurst;

    protected override void AwakeInit()
    {
        bFlyRotate = false;
        warnings = [.. lines.GetAllBelow<BulletRedLineCtrl>(inactiveToo: true)];
    }

    protected override void OnInit()
    {
        nextBurst = Spacing;
        Node.Rotation = Quaternion.Identity;
        lines.Active = false;
    }

    protected override void OnFrame()
    {
        if (CurrentDistance > nextBurst)
            Flash();
        // Flash has already moved nextBurst on, so the lines show from 3.5 to 7 units, then again
        // from 10.5 to 14.
        lines.Active = CurrentDistance > nextBurst - WarningLength;
        if (lines.Active)
            foreach (var warning in warnings)
                warning.UpdateLine(throughinsidewall: false, width: 0);
        foreach (var (beam, flight) in beams)
            if (beam.IsInFlight(flight))
                beam.Node.Position = Node.Position;
    }

    void Flash()
    {
        nextBurst += Spacing;
        for (int heading = 0; heading < 360; heading += 90)
            if (Spawn(BeamBullet, Node.Position, heading) is { } beam)
                beams.Add((beam, beam.FlightNumber));
    }

    protected override void OnDeInit()
    {
        foreach (var (beam, flight) in beams)
            if (beam.IsInFlight(flight))
                beam.Cache();
        beams.Clear();
    }
}
