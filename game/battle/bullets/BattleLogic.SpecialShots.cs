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

        /// <summary>The hero's next bullet is the special one.</summary>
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

        /// <summary>How many special bullets fly side by side; 0 for the shape of the normal volley.</summary>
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
