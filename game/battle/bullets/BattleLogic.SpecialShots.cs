namespace Kilnheart;

// What skills add to the shots of the hero and his pets. The skills switch it on; weapons and bullets read it.
public static partial class BattleLogic
{
    static bool roleCanSpecial;
    static int attackNum;
    static bool roleCanCreatSpecial;
    static int specialBulletId;
    static int specialBulletNum;
    static int attackDamageNum;
    static bool firesHoming;
    static int homingBulletId;
    static float homingPairShare;
    static bool petCanSpecialBuff;
    static int petBuffId;

    extension(GameLogic)
    {
        public static int AttackAmountNum => 4;

        /// <summary>Every AttackAmountNum-th attack of the hero is special.</summary>
        public static bool RoleCanSpecial
        {
            get => roleCanSpecial;
            set => roleCanSpecial = value;
        }

        /// <summary>The hero's attacks since his last special one.</summary>
        public static int AttackNum
        {
            get => attackNum;
            set => attackNum = value;
        }

        /// <summary>What the hero fires now are special shots.</summary>
        public static bool RoleCanCreatSpecial
        {
            get => roleCanCreatSpecial;
            set => roleCanCreatSpecial = value;
        }

        public static int SpecialBulletId
        {
            get => specialBulletId;
            set => specialBulletId = value;
        }

        /// <summary>How many special bullets fly side by side in place of each normal one.</summary>
        public static int SpecialBulletNum
        {
            get => specialBulletNum;
            set => specialBulletNum = value;
        }

        /// <summary>The factor on the attack of the archer's special shot.</summary>
        public static int AttackDamageNum
        {
            get => attackDamageNum;
            set => attackDamageNum = value;
        }

        /// <summary>Each attack of the hero also fires two homing bullets of zhuiZongBulletId.</summary>
        public static bool canZhuiZong
        {
            get => firesHoming;
            set => firesHoming = value;
        }

        public static int zhuiZongBulletId
        {
            get => homingBulletId;
            set => homingBulletId = value;
        }

        /// <summary>What each of those two deals, as a share of the hero's attack.</summary>
        public static float HomingPairShare
        {
            get => homingPairShare;
            set => homingPairShare = value;
        }

        /// <summary>The next bullet of any pet carries the buff PetBuffId.</summary>
        public static bool PetCanSpecialBuff
        {
            get => petCanSpecialBuff;
            set => petCanSpecialBuff = value;
        }

        public static int PetBuffId
        {
            get => petBuffId;
            set => petBuffId = value;
        }
    }
}
