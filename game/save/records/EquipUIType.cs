namespace Kilnheart;

/// <summary>The pages of the forge.</summary>
public enum EquipUIType
{
    UpLV,
    Combine,
    Mosaic,
}
