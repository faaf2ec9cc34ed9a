using System.Text;
using Engine.Assets;

namespace Kilnheart;

/// <summary>The text of a tile map, or of one of the three tile sets that say what its numbers stand for.</summary>
public sealed class MapText(string text)
{
    internal const string Folder = "Game/Map/Tiled";
    const string Rooms = "rooms";
    const string Ending = ".room";

    public string text { get; } = text;

    static MapText()
    {
        Resources.Reader<MapText>(Rooms, Ending, file => new(Map(RoomPlan.Read(file))), under: Folder);
        Resources.Source(Find, () => sets.Keys);
    }

    public static MapText? Load(string path) => ResourceManager.TryLoad(path, out MapText? found) ? found : null;

    /// <summary>Layers are called "layer1", "layer2" ...; the first is what a room of waves starts with.</summary>
    public static string Map(RoomPlan plan)
    {
        string size = $"width=\"{RoomPlan.Width}\" height=\"{plan.Height}\"";
        var xml = new StringBuilder($"<map {size}>\n");
        for (int i = 0; i < plan.Layers.Count; i++)
        {
            xml.Append($"<layer id=\"{i + 1}\" name=\"layer{i + 1}\" {size}><data encoding=\"csv\">\n");
            for (int y = 0; y < plan.Height; y++)
            {
                for (int x = 0; x < RoomPlan.Width; x++)
                    xml.Append(plan.Layers[i].Things[x, y] is > 0 and var id ? Tile(id) + 1 : 0).Append(',');
                if (y == plan.Height - 1)
                    xml.Length--;
                xml.Append('\n');
            }
            xml.Append("</data></layer>\n");
        }
        return xml.Append("</map>\n").ToString();
    }

    /// <summary>
    /// The number of a thing within its tile set; all numbers differ, whatever the set.
    /// What bombs meet needs the smallest numbers: they take them for the reach of a blast.
    /// </summary>
    internal static int Tile(int id) => id < 3000 ? id - 1001 : id;

    // The end of a rail is a mark on the map alone, so no table knows it.
    static readonly Dictionary<string, Func<IEnumerable<int>>> sets = new(StringComparer.OrdinalIgnoreCase)
    {
        [Folder + "/map_boss"] = () => Actors(id => id is >= 5000 and < 6000),
        [Folder + "/map_monster"] = () => Actors(id => id is >= 3000 and < 5000 or >= 8000 and < 9000),
        [Folder + "/map_good"] = () =>
            LocalModelManager
                .Instance.Goods_goods.GetAllBeans()
                .Select(row => row.GoodID)
                .Concat([2002, 2004, 2006, 2008])
                .Distinct(),
    };

    static IEnumerable<int> Actors(Func<int, bool> ofThisSet) =>
        LocalModelManager.Instance.Character_Char.GetAllBeans().Select(row => row.CharID).Where(ofThisSet);

    static MapText? Find(string path) => sets.TryGetValue(path, out var things) ? new(Set(things())) : Borrowed(path);

    static string Set(IEnumerable<int> things)
    {
        var xml = new StringBuilder("<tileset><terraintypes>\n");
        foreach (int id in things)
            xml.Append($"<terrain name=\"{id}\" tile=\"{Tile(id)}\"/>\n");
        return xml.Append("</terraintypes></tileset>\n").ToString();
    }

    /// <summary>
    /// Challenges look into folders of their own for the rooms of the chapter that they are played in. An activity's
    /// higher difficulties have the rooms of its first, unless they have their own.
    /// </summary>
    static MapText? Borrowed(string path)
    {
        if (path.Split('/') is [.., ("eGold1" or "eChest1") and var mode, not "1", var id])
            return Load($"{Folder}/{mode}/1/{id}");
        if (!path.StartsWith(Folder + "/eChallenge10", StringComparison.OrdinalIgnoreCase))
            return null;
        var name = path[path.LastIndexOf('/')..];
        return
            Resources
                .Paths<MapText>(Folder + "/eLevel")
                .FirstOrDefault(own => own.EndsWith(name, StringComparison.OrdinalIgnoreCase))
                is { } room
            ? Resources.Load<MapText>(room)
            : null;
    }
}
