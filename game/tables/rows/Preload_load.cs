namespace TableTool;

[Table(nameof(RoomID))]
public sealed partial class Preload_load
{
    /// <summary>Key: the room; 0 is the start of a run.</summary>
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>id,count: bullets of the hero to have ready.</summary>
    public string[] PlayerBulletsPath { get; set; } = [];

    /// <summary>id,count: other bullets.</summary>
    public string[] BulletsPath { get; set; } = [];

    /// <summary>path,count: effects.</summary>
    public string[] EffectsPath { get; set; } = [];

    /// <summary>path,count: effects of the room.</summary>
    public string[] MapEffectsPath { get; set; } = [];

    /// <summary>id,count: pickups.</summary>
    public string[] GoodsPath { get; set; } = [];

    /// <summary>Sounds to load.</summary>
    public int[] SoundPath { get; set; } = [];
}
