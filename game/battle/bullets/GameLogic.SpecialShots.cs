namespace Kilnheart;

// What skills add to the shots of the hero and his pets. The skills switch it on; weapons and bullets read it.
public static partial class GameLogic
{
    /// <summary>With RoleCanSpecial, every so many attacks of the hero are special.</summary>
    public const int AttackAmountNum = 4;

    public static bool RoleCanSpecial;

    /// <summary>The hero's attacks since his last special one.</summary>
    public static int AttackNum;

    /// <summary>The hero's next bullet is the special one.</summary>
    public static bool RoleCanCreatSpecial;
    public static int SpecialBulletId;

    /// <summary>How many special bullets fly side by side; 0 for the shape of the normal volley.</summary>
    public static int SpecialBulletNum;

    /// <summary>The factor on the attack of the archer's special shot.</summary>
    public static int AttackDamageNum;

    /// <summary>Each attack of the hero also fires two homing bullets of zhuiZongBulletId.</summary>
    public static bool canZhuiZong;
    public static int zhuiZongBulletId;

    /// <summary>The next bullet of any pet carries the buff PetBuffId.</summary>
    public static bool PetCanSpecialBuff;
    public static int PetBuffId;
}
