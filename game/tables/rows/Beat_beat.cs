namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Beat_beat
{
    /// <summary>Key, from 0.</summary>
    public int ID { get; set; }

    /// <summary>Rooms passed, counted over all chapters.</summary>
    public int Score { get; set; }

    /// <summary>The share of players that it beats: 0.25 is 25 %.</summary>
    public float Rate { get; set; }
}
