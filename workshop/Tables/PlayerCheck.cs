/*
 * Checks the tables around a player's progress and the shops, and reports each row that breaks a
 * rule. Look is the entry point: it handles levels, achievements, portraits and videos itself or
 * through small helpers, and leaves settings, beaten scores, shops and the mystic shop to a method
 * each. The helpers change no table and share only constant lists, so the blocks do not depend on
 * each other's order. A failed Need only reports and returns false; the code goes on unless it
 * tests that result, which is why later steps often repeat a condition.
 */
using TableTool;

namespace Workshop;

/// <summary>Settings, the player's levels, achievements, portraits, missions, and the shops.</summary>
public sealed class PlayerCheck : TableCheck
{
    static readonly int[] settings =
    [
        10,
        20,
        30,
        40,
        41,
        60,
        61,
        91,
        120,
        130,
        140,
        150,
        1001,
        1002,
        1003,
        1004,
        1023,
        1026,
        1029,
        1032,
        1033,
        1036,
        1039,
        1042,
        1043,
        2001,
        3001,
        3002,
        3003,
    ];
    /// <summary>
    /// Each id here also stands in settings, so a missing row is already reported there and the
    /// loop over this list can pass over it.
    /// </summary>
    static readonly int[] aboveZero = [140, 1001, 1002, 1003, 1004, 1033, 1036, 1043, 2001];
    const int Revives = 91;
    /// <summary>
    /// Beaten adds up the rooms of the tables Stage_Level_chapter1 to Stage_Level_chapter7; a
    /// further chapter table counts only once this number is raised.
    /// </summary>
    const int Last = 7;

    protected override void Look()
    {
        Settings();
        Gapless<Character_Level>(All<Character_Level>().Select(row => row.ID), 1, 1);
        foreach (var row in All<Character_Level>())
        {
            Need(row, row.Exp > 0, row.Exp, "a level takes some experience");
            foreach (var text in row.Rewards)
                Coins(row, text, ',', nameof(row.Rewards));
        }
        foreach (var row in All<Achieve_Achieve>())
            Achievement(row);
        // Only the first row in table order is tested, so moving rows in the table changes which
        // portrait has to be free.
        There(All<RoleIcon_RoleIcon>().FirstOrDefault());
        There(All<RoleKuang_RoleKuang>().FirstOrDefault());
        Gapless<Video_video>(All<Video_video>().Select(row => row.Id), 1, 6);
        foreach (var row in All<Video_video>())
            Reward(row, row.Data, ',', [1, 3, 7, 9]);
        Beaten();
        Shops();
        Mystic();
    }

    void Settings()
    {
        Fixed<Config_config>(settings);
        // The value of row 91 says how many rows must follow it: with 3, the rows 92, 93 and 94
        // are required. If row 91 is missing the count is 0 and nothing more is asked, as the line
        // above has reported it.
        for (int i = 1; i <= (Find<Config_config>(Revives)?.Value ?? 0); i++)
            Fixed<Config_config>(Revives + i);
        foreach (int id in aboveZero)
            if (Find<Config_config>(id) is { } row)
                Need(row, row.Value >= 1, row.Value, "this one must be 1 or more");
        // The upper bound is short.MaxValue, so 32767 passes and 32768 does not.
        if (Find<Config_config>(150) is { } credit)
            Need(
                credit,
                credit.Value is >= 0 and <= short.MaxValue,
                credit.Value,
                $"it must fit 0 to {short.MaxValue}"
            );
        // Equal values pass. The finding is put on row 3002, though changing either row can mend
        // it.
        if (Find<Config_config>(3001) is { } equipment && Find<Config_config>(3002) is { } materials)
            Need(
                materials,
                materials.Value >= equipment.Value,
                materials.Value,
                "materials do not drop before equipment does (3001)"
            );
    }

    /// <summary>
    /// Takes a reward of exactly three parts whose middle one is the currency: "1,2,50" passes,
    /// "1,4,50" and "1,2" do not. The caller hands over the separator and the column name, since
    /// text is only a loop variable there and would not tell which column is wrong.
    /// </summary>
    void Coins(LocalBean row, string text, char apart, string name)
    {
        Reward(row, text, apart, [1], name);
        Need(
            row,
            text.Split(apart) is [_, "1" or "2" or "3", _],
            text,
            "only gold 1, diamonds 2 and keys 3 are shown there",
            name
        );
    }

    /// <summary>
    /// The type of the condition decides how many arguments it has. An unknown type gives 0 and
    /// ends the method, so everything after the first Need can count on a type from 1001 to 1006
    /// and at least one argument being wanted.
    /// </summary>
    void Achievement(Achieve_Achieve row)
    {
        int count = row.CondType switch
        {
            1001 => 3,
            1002 or 1005 or 1006 => 2,
            1003 or 1004 => 1,
            _ => 0,
        };
        if (!Need(row, count > 0, row.CondType, "conditions have the numbers 1001 to 1006"))
            return;
        // The order matters: the length test makes sure that entry 0 exists, and the TryParse test
        // that it is a number, before int.Parse reads it.
        Need(
            row,
            row.CondTypeArgs.Length == count
                && row.CondTypeArgs.All(arg => int.TryParse(arg, out _))
                && int.Parse(row.CondTypeArgs[0]) >= 1,
            row.CondTypeArgs,
            $"condition {row.CondType} takes {count} whole numbers, the first 1 or more"
        );
        // This leaves the types 1005 and 1006, whose second argument is the id of a character.
        // Length and number are tested again because the Need above reports a bad row but does not
        // stop it from getting here.
        if (count == 2 && row.CondType != 1002 && row.CondTypeArgs is [_, var actor] && int.TryParse(actor, out int id))
            Row<Character_Char>(row, id, false, nameof(row.CondTypeArgs));
        if (row.GlobalType != 1)
            Need(
                row,
                row.CondType <= 1002,
                row.CondType,
                "challenges of a run are of type 1001 or 1002; write GlobalType 1 for others"
            );
        // Rewards are written here without the leading type and with colons. Putting "1:" in front
        // turns "2:50" into "1:2:50", the three parts that Coins expects.
        foreach (var text in row.Rewards)
            Coins(row, "1:" + text, ':', nameof(row.Rewards));
    }

    /// <summary>
    /// An empty table gives null and is passed over. The row's own IsUnlocked decides; unlockLevel
    /// is merely the value shown in the report.
    /// </summary>
    void There(ProfilePicture? first)
    {
        if (first != null)
            Need(
                first,
                first.IsUnlocked(1, 1, 0),
                first.unlockLevel,
                "the first one is there from the start: unlockLevel 1, unlockStage 1, unlockStageLevel 0"
            );
    }

    void Beaten()
    {
        Gapless<Beat_beat>(All<Beat_beat>().Select(row => row.ID), 0, 1);
        Beat_beat? last = null;
        // Sorting by ID makes the comparison independent of the order in the file. Each score must
        // be truly higher than the one before, so equal scores fail, and after the loop last holds
        // the row with the highest ID.
        foreach (var row in All<Beat_beat>().OrderBy(row => row.ID))
        {
            Need(
                row,
                last == null || row.Score > last.Score,
                row.Score,
                $"scores rise; row {last?.ID} has {last?.Score}"
            );
            Need(row, row.Rate is >= 0 and <= 1, row.Rate, "it is a share: 0.25 is 25 %");
            last = row;
        }
        // Each chapter has a row type of its own, so the type is looked up by table name and the
        // rows are only counted.
        int rooms = Enumerable
            .Range(1, Last)
            .Sum(chapter => Book.All(LocalModelManager.RowTypes["Stage_Level_chapter" + chapter]).Count);
        if (last != null)
            Need(
                last,
                last.Score >= rooms,
                last.Score,
                $"the last score covers all rooms of all chapters, {rooms}; else more than 100 % are beaten"
            );
    }

    void Shops()
    {
        Fixed<Shop_Shop>(101, 102, 103);
        foreach (var row in All<Shop_Shop>())
            Need(row, row.Price > 0 && row.Price == MathF.Truncate(row.Price), row.Price, "write whole diamonds");
        // Pack 102 is compared with 101, and 103 with 102. A missing pack is skipped, as Fixed has
        // named it already.
        for (int id = 102; id <= 103; id++)
            if (Find<Shop_Shop>(id) is { } pack && Find<Shop_Shop>(id - 1) is { } smaller)
                Need(
                    pack,
                    pack.Price > smaller.Price,
                    pack.Price,
                    $"a larger pack costs more than {id - 1}, which costs {smaller.Price}"
                );
        // Starting at -1 lets the first row have Level 0. The level is taken over even from a row
        // that failed, so Levels 1, 5, 3, 4 give one finding, for the 3.
        int level = -1;
        foreach (var row in All<Shop_Gold>())
        {
            Need(row, row.Level > level, row.Level, "rows stand in rising order of Level");
            Need(row, row.Price > 0, row.Price, "write the gold that a diamond buys");
            level = row.Level;
        }
        foreach (var row in All<Shop_item>())
            Potion(row);
        foreach (var row in All<Shop_ReadyShop>())
        {
            Row<Shop_item>(row, row.ProductId);
            Need(row, row.PriceType is 1 or 2, row.PriceType, "write 1 gold or 2 diamonds");
            Need(row, row.Price is > 0 and < 65536, row.Price, "write a price from 1 to 65535");
        }
        if (Book.Has<Shop_ReadyShop>() && All<Shop_ReadyShop>().Count() < 2)
            Book.Wrong<Shop_ReadyShop>("The shop shows two offers; write two rows at least.");
        foreach (var row in All<BlackShop_BlackShop>())
        {
            int count = row.EquipId.Length;
            Need(
                row,
                row.Weight.Length == count && row.CostType.Length == count && row.CostNum.Length == count,
                row.EquipId,
                "EquipId, Weight, CostType and CostNum need as many entries as each other"
            );
            // Entries belong together by position. Pieces without a weight drop out and repeated
            // ones count once: ids 7, 7, 8 with weights 5, 5, 0 leave one piece, which is too few.
            // Zip ends with the shorter list, so unequal lengths do not break this step.
            Need(
                row,
                row.EquipId.Zip(row.Weight)
                    .Where(offer => offer.Second > 0)
                    .Select(offer => offer.First)
                    .Distinct()
                    .Count() >= 2,
                row.Weight,
                "two different pieces at least need a weight"
            );
            Rows<Equip_equip>(row, row.EquipId);
        }
    }

    /// <summary>
    /// EffectType decides how EffectArgs is read: as attributes for 1, as pairs "weight,potion" for
    /// 2. The Need in the else branch reports other types and also keeps their arguments from being
    /// read as pairs.
    /// </summary>
    void Potion(Shop_item row)
    {
        if (row.EffectType == 1)
            Attributes(row, row.EffectArgs);
        else if (
            Need(
                row,
                row.EffectType == 2,
                row.EffectType,
                "write 1 for a potion's own effects, 2 to draw another potion"
            )
        )
            foreach (var text in row.EffectArgs)
                if (Whole(row, text, ',', 2, nameof(row.EffectArgs)) is [var weight, var potion])
                {
                    Need(row, weight > 0, text, "it is written weight,potion", nameof(row.EffectArgs));
                    if (potion > 0)
                        Row<Shop_item>(row, potion, false, nameof(row.EffectArgs));
                    // A drawn potion of type 2 is refused, so a draw ends after one step. An id
                    // without a row passes here, because Find gives null; the Row call above deals
                    // with that.
                    Need(
                        row,
                        Find<Shop_item>(potion) is not { EffectType: 2 },
                        text,
                        "a drawn potion has effects of its own, and draws no other",
                        nameof(row.EffectArgs)
                    );
                }
    }

    // Every place of every shelf that can come up has something to offer.
    void Mystic()
    {
        foreach (var row in All<Shop_MysticShop>())
        {
            Row<Equip_equip>(row, row.ProductId);
            Need(row, row.ShopType is >= 1 and <= 5, row.ShopType, "shops have the types 1 to 5");
            Need(row, row.PriceType is 1 or 2, row.PriceType, "write 1 gold or 2 diamonds");
            Need(row, row.Price > 0 && row.ProductNum > 0, row.Price, "it needs a price and a ProductNum");
        }
        foreach (var row in All<Shop_MysticShopShow>())
        {
            Need(
                row,
                row.ShowProb is >= 0 and <= 10000 && row.AddProb >= 0,
                row.ShowProb,
                "it is a chance out of 10000"
            );
            Need(
                row,
                row.ShowRoom is [var first, var last] && first <= last,
                row.ShowRoom,
                "write exactly two rooms: the first and the last"
            );
            Need(
                row,
                row.ShopTypeProb.Length is >= 1 and <= 5 && row.ShopTypeProb.Sum() > 0,
                row.ShopTypeProb,
                "write the weights of the types 1 to 5"
            );
            // Without the table of offers, every place below would count as empty, so the search
            // is left out.
            if (!Book.Has<Shop_MysticShop>())
                continue;
            // Entry type - 1 holds the weight of a type, and a weight of 0 ends the inner loop at
            // once. With the weights 0 and 50, type 1 needs nothing, while type 2 needs an offer
            // with a weight in this chapter for each place up to GetSellCount(2). One offer may
            // serve several places.
            for (int type = 1; type <= row.ShopTypeProb.Length; type++)
            for (
                int place = 1;
                place <= Shop_MysticShopModel.GetSellCount(type) && row.ShopTypeProb[type - 1] > 0;
                place++
            )
                Need(
                    row,
                    All<Shop_MysticShop>()
                        .Any(offer =>
                            offer.ShopType == type
                            && offer.Weights > 0
                            && offer.Stage.Contains(row.ID)
                            && offer.Position.Contains(place)
                        ),
                    row.ID,
                    $"place {place} of shop type {type} has no offer in this chapter: add one to Shop_MysticShop, or give the type the weight 0"
                );
        }
    }
}
