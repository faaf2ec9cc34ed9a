namespace Kilnheart;

// Who waits for the hero in a room: a resumed run has the same figures again, without those whose offer was answered.
public sealed partial class MapCreator
{
    /// <summary>A hero who is nearer to the middle of a figure touches it.</summary>
    const float EventReach = 1.5f;

    /// <summary>With the window that each opens once; none for those who stay.</summary>
    readonly List<(WindowID? OpensOnce, LocalSave.RoomEventOne Record)> mEventList = [];

    /// <summary>Who comes when the door opens.</summary>
    readonly List<LocalSave.RoomEventOne> expectedEvents = [];

    public List<LocalSave.RoomEventOne> GetWaitingEvents() =>
        [.. mEventList.Select(static one => one.Record), .. expectedEvents];

    /// <summary>Whether a hero at this place would touch somebody who waits.</summary>
    public bool IsEventAt(Vector3 place) =>
        mEventList.Exists(one =>
            Ballistics.GroundDistance(GetWorldPosition(one.Record.x, one.Record.y), place) < EventReach
        );

    /// <summary>Whoever has opened this window does not come into the room again, also when it is played again.</summary>
    public void AnswerEvent(WindowID window)
    {
        foreach (var (opensOnce, record) in mEventList)
            if (opensOnce == window)
                LocalSave.Instance.BattleIn_AnswerEvent(RoomID, record.id);
    }

    public void ExpectEvent(int goodsId, int x, int y) =>
        expectedEvents.Add(
            new()
            {
                id = goodsId,
                x = x,
                y = y,
            }
        );

    public void BringExpectedEvents()
    {
        foreach (var expected in expectedEvents)
            CreateEvent(expected.id, expected.x, expected.y);
        expectedEvents.Clear();
    }

    /// <summary>Puts the figures of a saved run back into its room.</summary>
    public void RestoreEvents()
    {
        foreach (var saved in LocalSave.Instance.BattleIn_GetEvents())
            CreateEvent(saved.id, saved.x, saved.y);
    }

    void CreateEvent(int goodsId, int x, int y)
    {
        if (LocalSave.Instance.BattleIn_IsAnswered(RoomID, goodsId))
            return;
        if (CreateGoodNotTrap(goodsId, x, y) is { } figure)
            mEventList.Add(
                (
                    figure.Get<EventWindowCtrl>()?.windowID,
                    new()
                    {
                        id = goodsId,
                        x = x,
                        y = y,
                    }
                )
            );
    }
}
