namespace Kilnheart;

// Random numbers, and small sums that several parts of a run share.
public static partial class GameLogic
{
    const int ExpPerBigPickup = 10;

    /// <summary>The upper end is left out.</summary>
    public static int Random(int min, int max) => Chance.Whole(min, max);

    public static long Random(long min, long max) => Random((int)min, (int)max);

    public static float Random(float min, float max) => Chance.Number(min, max);

    /// <summary>True with a chance from 0 to 1.</summary>
    public static bool Roll(float chance) => chance >= 1 || Random(0f, 1f) < chance;

    /// <summary>So many different numbers, in the order in which they were drawn; fewer where there are no more.</summary>
    public static int[] RandomIntArray(int count, int min, int max)
    {
        var left = Enumerable.Range(min, Math.Max(0, max - min)).ToList();
        var drawn = new int[Math.Clamp(count, 0, left.Count)];
        for (int i = 0; i < drawn.Length; i++)
        {
            int at = Random(0, left.Count);
            drawn[i] = left[at];
            left.RemoveAt(at);
        }
        return drawn;
    }

    /// <summary>The place of a free cell within so many cells of an actor; the actor's own when none is free.</summary>
    public static void RandomItem(EntityBase entity, int range, out float x, out float z)
    {
        var cells = Map.GetRoundEmpty(entity.position, range);
        var place = cells.Count > 0 ? Map.GetWorldPosition(cells[Random(0, cells.Count)]) : entity.position;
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
        foreach (string text in Hold.BattleData.mModeData.GetMonsterTmxAttributes())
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

    public static void ResetRectTransform(Node node)
    {
        var rect = node.MakeRect();
        rect.OffsetMin = Vector2.Zero;
        rect.OffsetMax = Vector2.Zero;
        node.LocalPosition = Vector3.Zero;
        node.LocalScale = Vector3.One;
    }
}
