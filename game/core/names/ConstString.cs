namespace Kilnheart;

/// <summary>Fixed strings and ids that tables, per-id classes and play agree on.</summary>
public static partial class ConstString
{
    public const string MoveJoy = "MoveJoy",
        AttackJoy = "AttackJoy";

    /// <summary>Per-id classes are found by these and their number.</summary>
    public const string WeaponClass = "Weapon",
        BulletClass = "Bullet",
        BossMoveClass = "EntityMove";

    /// <summary>They send an attribute text to the pets, or to every level-up.</summary>
    public const string BabyAttribute = "Baby:",
        EquipBabyAttribute = "EquipBaby:",
        LevelUpAttribute = "LevelUp:";

    public static class Tags
    {
        public const string Map_Door = "Map_Door";
    }

    /// <summary>Rows of the effect table.</summary>
    public static class Effect
    {
        public const int CallID = 3100008,
            DivideID = 3100009,
            DefenceWave = 3100023;
    }
}
