namespace Kilnheart;

// Who waits for the hero in a room: a resumed run has the same figures again, without those that it had met.
public sealed partial class MapCreator
{
    readonly List<(Node Figure, LocalSave.RoomEventOne Record)> mEventList = [];

    /// <summary>Who comes when the door opens.</summary>
    readonly List<LocalSave.RoomEventOne> expectedEvents = [];

    public List<LocalSave.RoomEventOne> GetWaitingEvents() =>
        [
            .. mEventList
                .Where(static one =>
                    one.Figure.Exists() && one.Figure.Get<EventWindowCtrl>() is not { IsWaiting: false }
                )
                .Select(static one => one.Record),
            .. expectedEvents,
        ];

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
        if (CreateGoodNotTrap(goodsId, x, y) is { } figure)
            mEventList.Add(
                (
                    figure,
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
