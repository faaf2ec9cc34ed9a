namespace TableTool;

[Table(nameof(Id))]
public sealed partial class Gem_gem
{
    /// <summary>Key; three make the next.</summary>
    public int Id { get; set; }

    /// <summary>Its icon.</summary>
    public int GemIcon { get; set; }

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>1 to 6.</summary>
    public int Stage { get; set; }

    /// <summary>The attribute text that it adds to the piece it is set in.</summary>
    public string Attribution { get; set; } = "";
}
