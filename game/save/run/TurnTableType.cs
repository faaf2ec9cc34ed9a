namespace Kilnheart;

/// <summary>What a slot of a prize wheel holds.</summary>
public enum TurnTableType
{
    eInvalid,
    ExpBig,
    ExpSmall,
    PlayerSkill,
    EventSkill,
    HPAdd,
    Empty,
    BigEquip,
    SmallEquip,
    Boss,
    Hitted,
    Gold,
    Diamond,

    /// <summary>A slot that has been won already.</summary>
    Get,
    Reward_Gold2,
    Reward_Gold3,
    Reward_Item2,
    Reward_Item3,
    Reward_All2,
    Reward_All3,
}
