namespace Kilnheart;

/// <summary>What an entry of the equipment table is; eAll asks for both.</summary>
public enum EquipType
{
    eAll = -1,
    eEquip,
    eMaterial,
}
