namespace Kilnheart;

/// <summary>For the examples of the equipment windows: things to show, whoever the player is.</summary>
public abstract class EquipmentExample : WindowExample
{
    protected const int Hat = 1030204;
    protected const int Gem = 7103;
    protected const int Pouch = 9;

    /// <summary>A rare hat with extras, a suit and one gem. The player doesn't own it.</summary>
    protected static LocalSave.EquipOne SamplePiece =>
        new()
        {
            EquipID = Hat,
            Level = 14,
            mosaicaGem = { [0] = new() { GemID = Gem } },
        };
}
