/*
 * Checks the tables behind the fighters: characters, soldiers, pets, weapons, effects, sounds,
 * curves and experience levels. Look is the entry; it walks the tables one after another and hands
 * the larger rows to Character, Soldier, Weapon and Curve. These state each rule through Need,
 * with the offending value and advice for whoever edits the table, and follow ids into other
 * tables through Row and Rows. Need also returns whether its rule held, which decides if steps
 * that rely on the value may go on.
 */
using System.Globalization;
using TableTool;

namespace Workshop;

/// <summary>Who fights, with what, and how it looks and sounds.</summary>
public sealed class ActorCheck : TableCheck
{
    /// <summary>
    /// The values that TypeID may take. The advice in Character spells out the same eight in words,
    /// so change both together; 21 and 31 have further rules there.
    /// </summary>
    static readonly int[] kinds = [1, 11, 12, 21, 31, 32, 33, 51];
    static readonly int[] curves =
    [
        100002,
        100003,
        100006,
        100007,
        100008,
        100010,
        100011,
        100012,
        100013,
        100014,
        100015,
        100016,
        100017,
        100018,
        100019,
        100020,
        100021,
        100022,
        100023,
        100024,
        100025,
        200001,
        200002,
    ];
    static readonly int[] sounds =
    [
        1001,
        1101,
        1000001,
        1000003,
        1000004,
        1000005,
        1000006,
        1000007,
        1000009,
        1000011,
        1000012,
        1000013,
        1000014,
        1100001,
        2003004,
        2005001,
        2301003,
        4100001,
        5000004,
        5000005,
        5000006,
        5000007,
        5000008,
        5000009,
        5000010,
        5000011,
        5000012,
        5000013,
        5100001,
        5100002,
        5100004,
        5100005,
        5100006,
        5100007,
    ];

    static readonly int[] effects =
    [
        1001004,
        1005015,
        1008001,
        1101003,
        1200001,
        1200002,
        1200003,
        1200004,
        1300001,
        1408003,
        3000012,
        3100008,
        3100009,
        3100010,
        3100012,
        3100013,
        3100014,
        3100015,
        3100018,
        3100020,
        3100021,
        3100022,
        3100023,
        3200001,
        3300001,
    ];

    protected override void Look()
    {
        Fixed<Fx_fx>(effects);
        foreach (var row in All<Character_Char>())
            Character(row);
        Fixed<Character_Char>(1001, 1002, 1003, 1004);
        foreach (var row in All<Soldier_soldier>())
            Soldier(row);
        // BabyID is text, so its character can be looked up only after it has parsed as a number.
        // Character checks the opposite direction, from a pet to its row here.
        foreach (var row in All<Character_Baby>())
            if (Need(row, int.TryParse(row.BabyID, out int id), row.BabyID, "write the pet's character id"))
                Row<Character_Char>(row, id, false, nameof(row.BabyID));
        foreach (var row in All<Weapon_weapon>())
            Weapon(row);
        foreach (var row in All<Fx_fx>())
        {
            Need(row, row.Path != "", row.Path, "write where its template lies, such as Effect/Battle/hit");
            // Both ends count: 0 passes as the given spot and 9 as the last place, while 10 or -1
            // is reported.
            Need(
                row,
                row.Node is >= 0 and <= 9,
                row.Node,
                "places on an actor have the numbers 1 to 9; 0 is the given spot"
            );
        }
        foreach (var row in All<Sound_sound>())
        {
            Need(row, row.Path != "", row.Path, "write the name of its clip");
            Need(row, row.Volumn is > 0 and <= 1, row.Volumn, "a volume is above 0 and at most 1");
        }
        Fixed<Sound_sound>(sounds);
        Fixed<Curve_curve>(curves);
        foreach (var row in All<Curve_curve>())
            Curve(row);
        Gapless<Exp_exp>(All<Exp_exp>().Select(row => row.LevelID), 1, 20);
        foreach (var row in All<Exp_exp>())
            Need(row, row.Exp > 0, row.Exp, "a level takes some experience");
    }

    void Character(Character_Char row)
    {
        Need(
            row,
            kinds.Contains(row.TypeID),
            row.TypeID,
            "write 1 hero, 11 soldier, 12 elite, 21 boss, 31 pet, 32 part-body, 33 tower or 51 ornament"
        );
        // The number alone makes a monster: 3000 to 5999, of which 5000 up are bosses. So 5003
        // must have TypeID 21, while 3001 only needs one of the known kinds.
        bool monster = row.CharID is >= 3000 and < 6000;
        if (row.CharID is >= 5000 and < 6000)
            Need(row, row.TypeID == 21, row.TypeID, "this is a boss: write 21, or it drops nothing of a boss's");
        Need(row, row.ModelID != "", row.ModelID, "write the name of its body");
        Need(row, row.BodyScale > 0, row.BodyScale, "write a scale above 0");
        // The position in the array decides which action a factor belongs to, in the order that
        // the advice lists, so nine factors fail even if all are above 0.
        Need(
            row,
            row.ActionSpeed.Length == 10 && row.ActionSpeed.All(speed => speed > 0),
            row.ActionSpeed,
            "write ten factors above 0: Idle, Run, Hitted, AttackPrev, AttackEnd, Dead, Call, Skill, Continuous, Dizzy"
        );
        Need(row, !monster || row.HP > 0, row.HP, "a monster needs some health");
        Need(row, row.Attackrangetype is >= 0 and <= 2, row.Attackrangetype, "write 1 near, 2 far, or 0 for neither");
        Row<Weapon_weapon>(row, row.WeaponID, true);
        // An Attack of 0 marks a friend's weapon. The pattern does not match null, so a weapon
        // that is not found passes here and is left to the Row check above.
        Need(
            row,
            !monster || Find<Weapon_weapon>(row.WeaponID) is not { Attack: 0 },
            row.WeaponID,
            "this is a friend's weapon, which hurts nobody in a monster's hands: take one whose bullets are a foe's"
        );
        Rows<Skill_skill>(row, row.Skills);
        // One number is the key into two tables: the effect of a hit and its sound share
        // HittedEffectID, so a new id has to be considered in both.
        Row<Fx_fx>(row, row.HittedEffectID, true);
        Row<Sound_sound>(row, row.HittedEffectID, true);
        Row<Sound_sound>(row, row.DeadSoundID, true);
        // Soldier looks from its row back to the character, so the two tables are held together
        // from both sides for monsters.
        if (monster)
            Row<Soldier_soldier>(row, row.CharID);
        // Only pets get past this point; a rule for other characters has to stand above it.
        if (row.TypeID != 31)
            return;
        Need(row, row.WeaponID > 0, row.WeaponID, "a pet without a weapon never fights");
        Need(row, row.Speed > 0, row.Speed, "a pet must follow its hero");
        // Asked only if the book has that table. Its key is text, hence the number is written out
        // in the invariant culture.
        if (Book.Has<Character_Baby>())
            Need(
                row,
                Find<Character_Baby>(row.CharID.ToString(CultureInfo.InvariantCulture)) != null,
                row.CharID,
                "a pet needs its row in Character_Baby too"
            );
    }

    void Soldier(Soldier_soldier row)
    {
        Row<Character_Char>(row, row.CharID);
        Row<Drop_Gold>(row, row.GoldDropLevel, true);
        Row<Drop_Gold>(row, row.GoldDropGold1, true);
        Row<Drop_Gold>(row, row.GoldDropGold2, true);
        Row<Sound_sound>(row, row.BodyHitSoundID, true);
        Need(row, row.EquipRate >= 0, row.EquipRate, "a rate is 0 or more");
        Need(row, row.Exp >= 0, row.Exp, "experience is 0 or more");
        // The name travels with the value because the loop variable no longer tells which column
        // it came from. Each chance is judged alone, with 0 and 100 allowed.
        foreach (
            var (name, chance) in new[]
            {
                (nameof(row.HPDrop1), row.HPDrop1),
                (nameof(row.HPDrop2), row.HPDrop2),
                (nameof(row.HPDrop3), row.HPDrop3),
            }
        )
            Need(row, chance is >= 0 and <= 100, chance, "it is a chance in percent", name);
    }

    void Weapon(Weapon_weapon row)
    {
        Need(row, row.SpecialAttribute is >= 0 and <= 31, row.SpecialAttribute, "it is a sum of 1, 2, 4, 8 and 16");
        // Tests the lowest bit of the sum: 5 is 1 + 4, so the bullet stays in play and its speed
        // must be 0; 6 is 2 + 4 and leaves the speed free.
        if ((row.SpecialAttribute & 1) != 0)
            Need(
                row,
                row.Speed == 0,
                row.Speed,
                "a bullet that stays in play (1 in SpecialAttribute) stands still: write 0"
            );
        if (row.Speed > 0)
            Need(row, row.Distance > 0, row.Distance, "a bullet that flies needs a range");
        // A negative speed skips the range check above, which asks only about bullets that fly,
        // and is caught here.
        Need(row, row.Speed >= 0, row.Speed, "a speed is 0 or more");
        Need(
            row,
            row.AttackSpeed > 0,
            row.AttackSpeed,
            "it is a factor on the attack's clips: write 1 for their own speed"
        );
        if (row.ModelID != "")
            Need(row, row.ModelScale > 0, row.ModelScale, "a model needs a scale");
        Need(row, row.Ballistic is >= 0 and <= 3, row.Ballistic, "write 0 straight, 1 ray, 2 arc or 3 fall");
        Need(row, row.WeaponNode is >= 0 and <= 2, row.WeaponNode, "write 0 left hand, 1 right, 2 both");
        Need(row, row.DeadNode is >= 0 and <= 9, row.DeadNode, "places on an actor have the numbers 1 to 9");
        Attributes(row, row.Attributes);
        // Compares the start of the text, so "MissRate% + 30" is refused whatever its amount. A
        // weapon without attributes passes.
        Need(
            row,
            row.Attributes.All(text => !text.StartsWith("MissRate%")),
            row.Attributes,
            "a shot cannot dodge: take MissRate% away"
        );
        Row<Buff_alone>(row, row.DebuffID, true);
        Row<Fx_fx>(row, row.HittedEffectID, true);
        Row<Fx_fx>(row, row.DeadEffectID, true);
        Row<Sound_sound>(row, row.CreateSoundID, true);
        Row<Sound_sound>(row, row.DeadSoundID, true);
        Row<Sound_sound>(row, row.HitWallSoundID, true);
    }

    void Curve(Curve_curve row)
    {
        // Lower than any time that a key can have, so that a first key at 0 still counts as
        // rising.
        float last = float.NegativeInfinity;
        Need(row, row.Values.Length > 0, row.Values, "write its keys: time,value,in-slope,out-slope");
        foreach (var key in row.Values)
        {
            var parts = key.Split(',');
            bool good =
                parts.Length == 4
                && parts.All(part => float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out _));
            // An unreadable key is skipped before the parsing below could throw, and last stays at
            // the latest readable time.
            if (!Need(row, good, key, "a key is time,value,in-slope,out-slope", nameof(row.Values)))
                continue;
            float time = float.Parse(parts[0], CultureInfo.InvariantCulture);
            // Equal times fail too. As last moves on even after a failure, the times 0, 0.8, 0.3,
            // 0.5 give one complaint, at 0.3, and not a second at 0.5.
            Need(row, time > last && time is >= 0 and <= 1, key, "times rise from 0 to 1", nameof(row.Values));
            last = time;
        }
    }
}
