namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public partial class DropManager
{
    public partial class DropData
    {
        public int EquipProb;
    }

    public void Reset() { }
}

public partial class DeadGoodMgr
{
    public void StartDrop(Vector3 position, List<BattleDropData> drops, int radius, Node parent) { }

    public void DeInit() { }
}
