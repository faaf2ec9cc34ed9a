namespace Kilnheart;

/// <summary>The name over a camp good that lies in the room, in the colour of its quality.</summary>
public sealed class CampNameCtrl : EquipNameCtrl;
