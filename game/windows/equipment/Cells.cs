namespace Kilnheart;

// The small widgets that many windows show: a piece of equipment, a gem, an item, a reward, and the mark of what is worn.
public partial class EquipOneCtrl : Component;

public partial class GemOneCtrl : Component;

public partial class ItemOneCtrl : Component;

public partial class PropOneEquip : Component;

public partial class EquipWearCtrl : Component;
