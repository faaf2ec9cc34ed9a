/*
 * Checks the drop tables and the chests that draw from them. Look first tests each drop by itself
 * through Rule and Entry, then the rules that depend on how a drop is used: Picks for those drawn
 * several at a time, Chains for those reached step by step through Drop_FakeDrop, and Chests for
 * what boxes may hold. Gives reduces a drop to pairs of type and id, on which Chains and Chests
 * rest. It skips entries it cannot split, since Entry is the place that reports them.
 */
using TableTool;

namespace Workshop;

/// <summary>What falls, and the chests that hold it.</summary>
public sealed class DropCheck : TableCheck
{
    /// <summary>
    /// The types a chest's drops may give; Single holds both the single and the tenfold drop to
    /// them.
    /// </summary>
    static readonly int[] things = [3, 7, 9];
    static readonly int[] everything = [1, 3, 5, 7, 9]; // 5: a talent card
    /// <summary>
    /// The step in Drop_FakeDrop at which the chain of talent draws begins.
    /// </summary>
    const int Talents = 1001;
    /// <summary>
    /// Harvest refuses this id among the things earned in idle time.
    /// </summary>
    const int StarterBow = 1010101;

    protected override void Look()
    {
        foreach (var row in All<Drop_Drop>())
            Rule(row);
        Picks();
        foreach (var row in All<Drop_FakeDrop>())
        {
            Row<Drop_Drop>(row, row.DropID);
            Row<Drop_FakeDrop>(row, row.JumpDrop);
            Need(row, row.RandNum >= 1, row.RandNum, "a step serves one draw at least");
        }
        Chains();
        foreach (var row in All<Drop_Gold>())
        {
            Need(row, row.GoldDropLevel.Length > 0, row.GoldDropLevel, "write one pile at least: count,weight,min,max");
            // The range test runs only when the text yields four numbers. "2,100,10,20" passes;
            // "2,0,10,20" fails for its weight and "2,100,20,10" for its order.
            foreach (var pile in row.GoldDropLevel)
                if (Whole(row, pile, ',', 4) is [var count, var weight, var min, var max])
                    Need(
                        row,
                        count >= 0 && weight > 0 && min >= 0 && min <= max,
                        pile,
                        "it is count,weight,min,max with a weight above 0 and min not above max",
                        nameof(row.GoldDropLevel)
                    );
        }
        foreach (var row in All<Drop_harvest>())
            Harvest(row);
        foreach (var row in All<StageDrop_StageDrop>())
        {
            Need(row, row.id == row.stageID, row.id, "id and stageID are both the chapter");
            int count = List(row.icon_name).Length;
            Need(
                row,
                count > 0 && List(row.equipStar).Length == count && List(row.bg_name).Length == count,
                row.icon_name,
                "equipStar, icon_name and bg_name need as many entries as each other"
            );
            // Both hard lists may be empty together, whereas the normal ones above need at least
            // one entry.
            Need(
                row,
                List(row.iconHard_name).Length == List(row.bgHard_name).Length,
                row.iconHard_name,
                "iconHard_name and bgHard_name need as many entries as each other"
            );
        }
        Chests();
    }

    /// <summary>
    /// A slot counts only if Prob has a chance for it: with two chances, the first two slots are
    /// read and the rest are left out, here and in Gives.
    /// </summary>
    static IEnumerable<string[]> Slots(Drop_Drop row) => row.Slots.Take(row.Prob.Length);

    /// <summary>
    /// The type decides which columns matter: 2 reads Fixed alone, 1 reads Prob and the slots. With
    /// any other type there is nothing sensible to test, so the first failed Need ends the work on
    /// the row.
    /// </summary>
    void Rule(Drop_Drop row)
    {
        if (!Need(row, row.DropType is 1 or 2, row.DropType, "write 1 for slots drawn by chance, 2 for a fixed list"))
            return;
        if (row.DropType == 2)
        {
            Need(row, row.Fixed.Length > 0, row.Fixed, "write what it gives, such as 1,1,100");
            foreach (var text in row.Fixed)
                Entry(row, text, false, nameof(row.Fixed));
            return;
        }
        Need(row, row.Prob.Length is >= 1 and <= 5, row.Prob, "write a chance out of 10000 for each slot, one to five");
        // Each chance is tested by itself and no sum is taken, so several slots may have 10000 at
        // once.
        foreach (var chance in row.Prob)
            Need(
                row,
                int.TryParse(chance, out int of) && of is > 0 and <= 10000,
                chance,
                "a chance is a whole number from 1 to 10000, which is always",
                nameof(row.Prob)
            );
        // Counts from 1 to match the column names Rand1 to Rand5. After the loop it holds the
        // number of slots that were checked, which the last test uses to find the rest.
        int slot = 0;
        foreach (var entries in Slots(row))
        {
            slot++;
            Need(
                row,
                entries.Length > 0,
                entries,
                $"slot {slot} has a chance in Prob, but nothing to give",
                $"Rand{slot}"
            );
            foreach (var text in entries)
                Entry(row, text, true, $"Rand{slot}");
        }
        // A filled slot beyond the last chance is reported: with two entries in Prob, anything in
        // the third slot is one too many. With five slots checked none can be left over.
        if (slot < 5)
            Need(
                row,
                row.Slots.Skip(slot).All(rest => rest.Length == 0),
                row.Prob,
                "there are more slots than chances; add the missing ones"
            );
    }

    /// <summary>
    /// A fixed entry may have the short form of three parts, which Reward checks, or the long form
    /// of five. A drawn entry must have the long form, because its weight decides how often it
    /// comes.
    /// </summary>
    void Entry(Drop_Drop row, string text, bool drawn, string name)
    {
        if (!drawn && text.Split(',').Length == 3)
        {
            Reward(row, text, ',', everything, name);
            return;
        }
        if (Whole(row, text, ',', 5, name) is not [var type, var id, var min, var max, var weight])
            return;
        Thing(row, type, id, everything, text, name);
        // The lower bound may be 0 but the upper may not: 0 to 2 passes, 0 to 0 would never give
        // anything. The weight is tested only for drawn entries, as a fixed list draws nothing.
        Need(row, min >= 0 && min <= max && max > 0, text, "it is type,id,min,max,weight with min not above max", name);
        if (drawn)
            Need(row, weight > 0, text, "without a weight it never comes; write one, or take the entry out", name);
    }

    // Rolled several at a time: only slots are, and each slot gives one each time.
    void Picks()
    {
        if (!Book.Has<Drop_Drop>())
            return;
        // The first ids follow from the chapter: chapter 1 gives 4000101 and chapter 2 gives
        // 4000201. A new chapter counted by ChapterCheck.Count therefore needs its own drop row.
        int[] idle =
        [
            .. Enumerable.Range(1, ChapterCheck.Count).Select(chapter => 4000001 + chapter * 100),
            4000102,
            4000103,
            30001,
            30002,
            30003,
        ];
        Fixed<Drop_Drop>(idle);
        // Ids taken from boxes and offers join the fixed ones. Distinct keeps a shared drop from
        // being reported twice, and an id without a row is passed over here.
        foreach (
            int id in idle.Concat(All<Box_SilverBox>().Select(b => b.TenDrop))
                .Concat(All<Box_SilverNormalBox>().Select(b => b.TenDrop))
                .Concat(Exchanged())
                .Distinct()
        )
            if (Find<Drop_Drop>(id) is { } row)
                Need(
                    row,
                    row.DropType == 1 && row.Prob.Length == 1,
                    row.DropType,
                    "this one is drawn several at a time: it must be of type 1 and have one slot"
                );
    }

    /// <summary>
    /// Offers of the camp end their good at "_", those of AdTurn at ",". From "equip:4000101_5"
    /// this takes 4000101; goods of other kinds are left out, and an id that is no number becomes
    /// 0.
    /// </summary>
    IEnumerable<int> Exchanged() =>
        All<Camp_camp>()
            .SelectMany(camp => List(camp.Exchange))
            .Select(offer => offer.Split('_')[0])
            .Concat(All<Stage_Level_stagechapter>().SelectMany(row => row.AdTurn).Select(slot => slot.Split(',')[0]))
            .Where(good => good.StartsWith("equip:") || good.StartsWith("gem:"))
            .Select(good => int.TryParse(good.Split(':')[1], out int id) ? id : 0);

    /// <summary>
    /// Both forms of an entry begin with type and id, so "3,1010102,1,1,50" becomes (3, 1010102).
    /// Entries with another number of parts are dropped, and a part that is no number becomes 0.
    /// </summary>
    internal static IEnumerable<(int Type, int Id)> Gives(Drop_Drop row) =>
        (row.DropType == 2 ? row.Fixed : Slots(row).SelectMany(s => s))
            .Select(text => text.Split(','))
            .Where(parts => parts.Length is 3 or 5)
            .Select(parts =>
                (int.TryParse(parts[0], out int type) ? type : 0, int.TryParse(parts[1], out int id) ? id : 0)
            );

    /// <summary>
    /// True as soon as one thing is no weapon: either not equipment at all, or equipment whose row
    /// has a Position other than 1. Equipment without a row does not count, and an empty drop gives
    /// false.
    /// </summary>
    bool NoWeapon(Drop_Drop drop) =>
        Gives(drop).Any(thing => thing.Type != 3 || Find<Equip_equip>(thing.Id) is { Position: not 1 });

    void Chains()
    {
        if (!Book.Has<Drop_FakeDrop>() || !Book.Has<Drop_Drop>())
            return;
        Fixed<Drop_FakeDrop>(Talents);
        // Only cards with a GroupID above 100 count as talents; the set holds each group once.
        var talents = All<Skill_slotout>().Where(card => card.GroupID > 100).Select(card => card.GroupID).ToHashSet();
        foreach (var step in Chain(Talents))
            if (Find<Drop_Drop>(step.DropID) is { } drop)
            {
                Need(
                    step,
                    drop is { DropType: 1, Prob: ["10000"] },
                    step.DropID,
                    "talents are drawn here: the drop needs one slot that always gives"
                );
                // Each drop along the chain must hold the whole set, not just the chain taken
                // together. Only the ids are compared, so further entries do no harm.
                Need(
                    step,
                    talents.IsSubsetOf(Gives(drop).Select(thing => thing.Id)),
                    step.DropID,
                    "every talent must be among its drops, or the last ones can never be reached"
                );
            }
        foreach (var chapter in All<Stage_Level_stagechapter>().Where(row => row.EquipDropID != 0))
        {
            // Steps whose drop has no row fall out here; Look has already passed each DropID to
            // Row.
            var drops = Chain(chapter.EquipDropID)
                .Select(step => Find<Drop_Drop>(step.DropID))
                .OfType<Drop_Drop>()
                .ToList();
            if (drops.Count == 0 || !Book.Has<Equip_equip>())
                continue;
            // One drop anywhere in the chain is enough for this rule, while the next one binds all
            // of them. PropType 0 keeps materials from counting as something to wear.
            Need(
                chapter,
                drops.Exists(drop =>
                    Gives(drop)
                        .Any(thing =>
                            thing.Type == 3 && Find<Equip_equip>(thing.Id) is { Position: not 1, PropType: 0 }
                        )
                ),
                chapter.EquipDropID,
                "these drops hold nothing to wear but weapons; a new player's first piece would never come"
            );
            foreach (var drop in drops)
                Need(
                    drop,
                    Gives(drop).All(thing => thing is { Type: 3 or 9 } or (1, Drop_DropModel.RunGold)),
                    drop.DropID,
                    "a boss drops it: only equipment (3), camp items (9) and a run's gold (1,2001) are picked up"
                );
        }
    }

    /// <summary>
    /// Follows JumpDrop until no row is found or a step comes up again. The set makes a loop end: 1
    /// to 2 and back to 1 yields two steps, and a step that jumps to itself is yielded once.
    /// </summary>
    IEnumerable<Drop_FakeDrop> Chain(int id)
    {
        var seen = new HashSet<int>();
        for (
            var step = Find<Drop_FakeDrop>(id);
            step != null && seen.Add(step.ID);
            step = Find<Drop_FakeDrop>(step.JumpDrop)
        )
            yield return step;
    }

    void Harvest(Drop_harvest row)
    {
        Need(row, row.GoldDrop > 0, row.GoldDrop, "idle time must earn gold; packs of it are sold");
        Need(row, row.EquipExp is >= 0 and <= 10000, row.EquipExp, "it is a chance out of 10000");
        Need(row, row.EquipIdAndWeight.Length > 0, row.EquipIdAndWeight, "write one item at least: id_weight");
        foreach (var text in row.EquipIdAndWeight)
            if (Whole(row, text, '_', 2) is [var id, var weight])
            {
                Need(
                    row,
                    weight > 0 && id != StarterBow,
                    text,
                    "it is id_weight with a weight above 0, and never the starter bow",
                    nameof(row.EquipIdAndWeight)
                );
                // An id may name a camp item or a piece of equipment. The camp items are asked
                // first, so only an id unknown there has to be found in Equip_equip.
                if (Find<TreasureCurrency_TreasureCurrency>(id) == null)
                    Row<Equip_equip>(row, id, false, nameof(row.EquipIdAndWeight));
            }
    }

    void Chests()
    {
        foreach (var row in All<Box_SilverNormalBox>())
        {
            Prices(row, row.Price1);
            Prices(row, row.Price2);
            Need(row, row.Time >= 1, row.Time, "write the minutes until the next free opening");
            Single(row, row.SingleDrop, row.TenDrop);
            Range(row, row.NeedLevel);
        }
        foreach (var row in All<Box_SilverBox>())
        {
            Prices(row, row.Price1);
            Need(row, row.Price10 > 0, row.Price10, "write a price in diamonds");
            Need(row, row.Time >= 1, row.Time, "write the minutes until the next free opening");
            Single(row, row.SingleDrop, row.TenDrop);
            Range(row, row.NeedLevel);
        }
        foreach (var row in All<Box_TimeBox>())
            Row<Drop_Drop>(row, row.DropId);
        // These boxes list their rewards directly instead of naming a drop, so all types are
        // allowed and Single is not used.
        foreach (var row in All<Box_Activity>())
        foreach (var text in row.Reward)
            Reward(row, text, ',', everything, nameof(row.Reward));
    }

    /// <summary>
    /// The compiler fills name with the text of the caller's argument, such as "row.Price1", so
    /// that Need gets the column and not the word "prices". Prices may go up and down below the
    /// first: 100,60,80 passes, 80,100 does not.
    /// </summary>
    void Prices(
        LocalBean row,
        int[] prices,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(prices))] string name = ""
    ) =>
        Need(
            row,
            prices.Length > 0 && prices.All(price => price > 0 && price <= prices[0]),
            prices,
            "write one price in diamonds at least, and none above the first; the last one holds for all later openings",
            name
        );

    /// <summary>
    /// The word "empty" itself is accepted, not a blank cell. Otherwise exactly two whole numbers
    /// in rising or equal order are needed: 1,10 passes, 10,1 and 5 do not.
    /// </summary>
    void Range(LocalBean row, string NeedLevel) =>
        Need(
            row,
            NeedLevel == "empty"
                || NeedLevel.Split(',') is [var low, var high]
                    && int.TryParse(low, out int from)
                    && int.TryParse(high, out int to)
                    && from <= to,
            NeedLevel,
            "write the lowest and the highest level such as 1,10, or empty"
        );

    /// <summary>
    /// What a drop holds is reported on the drop's own row, since that is where it must be changed.
    /// </summary>
    void Single(LocalBean row, int SingleDrop, int TenDrop)
    {
        Row<Drop_Drop>(row, SingleDrop);
        Row<Drop_Drop>(row, TenDrop);
        foreach (int id in new[] { SingleDrop, TenDrop })
            if (Find<Drop_Drop>(id) is { } drop)
                Need(
                    drop,
                    Gives(drop).All(thing => things.Contains(thing.Type)),
                    drop.DropID,
                    "chests give equipment (3), gems (7) and camp items (9) only"
                );
        // Only the single drop must offer something besides weapons. Equip_equip is needed to
        // tell, because the position of a piece stands there and not in the drop.
        if (Find<Drop_Drop>(SingleDrop) is { } single && Book.Has<Equip_equip>())
            Need(row, NoWeapon(single), SingleDrop, "the first opening gives no weapon: something else must be in it");
    }
}
