/*
 * Plays one round of a fight in a room and shoots it at even distances in time, as one sheet. The
 * fight first runs up to --from without being filmed.
 */
namespace Workshop;

/// <summary>
/// "room-fight --room Level_M1_2_06 --round 2 --from 8": moments of the fight that "./kiln sweep rooms" watches in this
/// round. --seconds 4, --moments 6, --width 320, --columns 6.
/// </summary>
public sealed class RoomFights : Exhibit
{
    public const string Word = "room-fight";

    public override string Kind => "room fights";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        int moments = arguments.Whole("moments", 6);
        float seconds = arguments.Number("seconds", 4);
        string room = arguments.Option("room", "Level_M1_1_01");
        // The slashes make the whole last part of the path count: M1_2_06 alone doesn't find
        // Level_M1_2_06.
        string map =
            RoomFight.Maps.FirstOrDefault(map => $"/{map}".EndsWith($"/{room}"))
            ?? throw new WrongArgument($"--room {room}", "No room below content/rooms has this name.");
        using var film = new Film();
        using var fight = RoomFight.OfRound(map, arguments.Whole("round", 1));
        fight.Play(arguments.Number("from", 0));
        for (int i = 0; i < moments; i++)
        {
            // Each shot comes before its stretch of play: 4 seconds in 6 moments are seen from 0
            // to about 3.33 seconds after --from.
            film.Shoot();
            fight.Play(seconds / moments);
        }
        film.Save(file, arguments.Whole("columns", moments), arguments.Whole("width", 320));
    }
}
