namespace Kilnheart;

// Small sums that several parts of a run share.
public static partial class BattleLogic
{
    const int ExpPerBigPickup = 10;

    extension(GameLogic)
    {
        /// <summary>The place of a free cell within so many cells of an actor; the actor's own when none is free.</summary>
        public static void RandomItem(EntityBase entity, int range, out float x, out float z)
        {
            var cells = GameLogic.Map.GetRoundEmpty(entity.position, range);
            var place =
                cells.Count > 0
                    ? GameLogic.Map.GetWorldPosition(cells[GameLogic.Random(0, cells.Count)])
                    : entity.position;
            x = place.X;
            z = place.Z;
        }

        /// <summary>The pickups that an amount of experience falls into.</summary>
        public static List<BattleDropData> GetExpList(int exp)
        {
            var pickups = new List<BattleDropData>();
            for (int i = 0; i < exp / ExpPerBigPickup; i++)
                pickups.Add(new(FoodType.eExp, FoodOneType.eExp02, 0));
            for (int i = 0; i < exp % ExpPerBigPickup; i++)
                pickups.Add(new(FoodType.eExp, FoodOneType.eExp01, 0));
            return pickups;
        }

        /// <summary>The HP that a character would have as a monster of the current room.</summary>
        public static long GetMaxHP(int charId)
        {
            var attributes = new EntityAttributeBase(charId);
            foreach (string text in GameLogic.BattleData.mModeData.GetMonsterTmxAttributes())
                attributes.Excute(text);
            return attributes.HPValue.Value;
        }

        public static EElementType GetElement(string? name) =>
            name switch
            {
                "Att_Thunder" => EElementType.eThunder,
                "Att_Fire" => EElementType.eFire,
                "Att_Ice" => EElementType.eIce,
                "Att_Poison" => EElementType.ePoison,
                "Att_Slience" => EElementType.eSilence,
                "Att_Chaos" => EElementType.eChaos,
                "Att_Footban" => EElementType.eFootban,
                _ => EElementType.eNone,
            };
    }
}
