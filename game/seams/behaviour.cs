namespace Kilnheart;

// TODO: this belongs to another owner, who deletes it here.

public partial class SkillAloneAttrGoodBase : Component
{
    public static void Add(EntityBase entity, Node? o, bool bGotoRoomDeInit, params float[] args) { }

    public static void Return(Node? o) { }
}
