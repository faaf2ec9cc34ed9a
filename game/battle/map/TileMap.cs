using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Kilnheart;

/// <summary>A room's map as its text has it: layers of tile numbers, by column and row.</summary>
public sealed class TileMap
{
    public sealed record Layer(string Id, string Name, int[,] Tiles);

    const int MostCharacters = 1_000_000;
    const int MostLayers = 200;

    /// <summary>Of tags within tags. A map has three; reading it takes the square of it.</summary>
    const int MostDepth = 10;

    /// <summary>No room has walls around more than this.</summary>
    const int MostRows = 21;

    TileMap(XElement map)
    {
        if (map.Name != "map")
            throw new FormatException("The text is no map.");
        Width = Number((string?)map.Attribute("width"));
        Height = Number((string?)map.Attribute("height"));
        if (Width is < 1 or > RoomPlan.Width || Height is < 1 or > MostRows)
            throw new FormatException($"No room holds {Width} by {Height} cells.");
        Layers = [.. map.Elements("layer").Take(MostLayers).Select(ReadLayer)];
        if (Layers.Count == 0)
            throw new FormatException("The map has no layer.");
    }

    public int Width { get; }
    public int Height { get; }
    public IReadOnlyList<Layer> Layers { get; }

    /// <summary>None for a broken text.</summary>
    public static TileMap? Parse(string text)
    {
        try
        {
            return new(ReadXml(text));
        }
        catch (Exception error) when (error is XmlException or FormatException or OverflowException)
        {
            return null;
        }
    }

    /// <summary>Maps may be downloaded, so a document can neither define entities nor refer to other files.</summary>
    public static XElement ReadXml(string text)
    {
        var settings = new XmlReaderSettings
        {
            DtdProcessing = DtdProcessing.Prohibit,
            XmlResolver = null,
            MaxCharactersInDocument = MostCharacters,
        };
        text = text.TrimStart('\uFEFF');
        using (var tags = XmlReader.Create(new StringReader(text), settings))
            while (tags.Read())
                if (tags.Depth > MostDepth)
                    throw new FormatException("The tags are nested too deeply.");
        using var reader = XmlReader.Create(new StringReader(text), settings);
        return XElement.Load(reader);
    }

    Layer ReadLayer(XElement layer)
    {
        // The first and the last piece are what stands on the lines of the tags.
        string[] lines = string.Concat(layer.Element("data")?.Nodes().OfType<XText>().Select(t => t.Value) ?? [])
            .Split('\n');
        int rows = lines.Length - 2;
        if (rows > Height)
            throw new FormatException("A layer has more rows than its map.");
        var tiles = new int[Width, Height];
        for (int y = 0; y < rows; y++)
        {
            string[] fields = lines[y + 1].Split(',');
            if (fields.Length < Width)
                throw new FormatException("A row is shorter than its map is wide.");
            for (int x = 0; x < Width; x++)
                tiles[x, y] = Math.Max(0, Number(fields[x]));
        }
        return new((string?)layer.Attribute("id") ?? "", (string?)layer.Attribute("name") ?? "", tiles);
    }

    static int Number(string? text) => int.Parse(text ?? "", CultureInfo.InvariantCulture);
}
