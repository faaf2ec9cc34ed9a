namespace Kilnheart;

/// <summary>A piece that can be picked for sale.</summary>
public sealed class EquipSoldOne : BagOneCtrl
{
    public Node mChoose_First = null!;
}

public sealed class EquipSoldInfinity : InfinityBase<EquipSoldOne>;
