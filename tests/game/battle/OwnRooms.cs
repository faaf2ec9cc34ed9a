using Engine.Assets;
using Kilnheart;

namespace Tests;

/// <summary>Rooms that only tests know: whoever draws the game's own changes nothing here.</summary>
static class OwnRooms
{
    /// <summary>In the first chapter.</summary>
    const string Folder = "Game/Map/Tiled/eLevel/Main1/";
    static readonly Dictionary<string, MapText> rooms = new(StringComparer.OrdinalIgnoreCase);

    static OwnRooms() => Resources.Source(rooms.GetValueOrDefault, static () => []);

    /// <summary>Two toadstools, a burr, and way enough around them.</summary>
    public static string Guarded { get; } =
        Add(
            "Level_M_guarded",
            """
            t 3003  // toadstool
            b 3002  // burr

            ...........
            ..t.....t..
            .%%.....%%.
            ...........
            .....b.....
            ...o...o...
            ...........
            ...........
            ..o.....o..
            ...........
            ...........
            """
        );

    static string Add(string name, string plan)
    {
        rooms.Add(Folder + name, new(MapText.Map(new RoomPlan(plan))));
        return name;
    }
}
