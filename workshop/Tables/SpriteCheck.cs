/*
 * Looks up each picture named by a row in the list of names of its atlas, and reports those that
 * are not there. Look goes through the tables, picks the atlas for each column and builds the full
 * name where a row holds only a part of it; Camps does the same for the camp tables. Both end in
 * Sprite, the one place where names are compared and findings written.
 */
using System.Runtime.CompilerServices;
using Engine.Interface;
using TableTool;

namespace Workshop;

/// <summary>Every picture that a row names is in the atlas where the game will look for it.</summary>
public sealed class SpriteCheck : TableCheck
{
    protected override void Look()
    {
        foreach (var row in All<Skill_skill>())
            if (row.SkillIcon != 0)
                Sprite(row, "skillicon", row.SkillIcon);
        foreach (var row in All<Skill_super>())
            Sprite(row, "supericon", row.SkillID);
        foreach (var row in All<Skill_slotout>())
            Sprite(row, "cardui", row.GroupID);
        foreach (var row in All<Equip_equip>())
            Sprite(row, "equips", row.EquipIcon);
        foreach (var row in All<Gem_gem>())
            Sprite(row, "gems", row.GemIcon);
        // The name is built from the id, so the column is given by hand; otherwise the report
        // would get the whole expression.
        foreach (var row in All<Shop_item>())
            Sprite(row, "battleuis", "ShopStart_" + row.ItemID, nameof(row.ItemID));
        foreach (var row in All<RoleIcon_RoleIcon>())
            Sprite(row, "roleicon", row.icon_name);
        foreach (var row in All<RoleKuang_RoleKuang>())
            Sprite(row, "rolekuangicon", row.icon_name);
        foreach (var row in All<StageDrop_StageDrop>())
        {
            foreach (var name in List(row.icon_name))
                Sprite(row, "stagedropicon", name, nameof(row.icon_name));
            foreach (var name in List(row.iconHard_name))
                Sprite(row, "stagedropicon", name, nameof(row.iconHard_name));
            foreach (var name in List(row.bg_name))
                Sprite(row, "charui", "CharUI_Quality" + name, nameof(row.bg_name));
            foreach (var name in List(row.bgHard_name))
                Sprite(row, "charui", "CharUI_Quality" + name, nameof(row.bgHard_name));
        }
        // The first number in Data is the kind of reward and decides the atlas: "3,..." looks in
        // equips, "7,..." in gems, others in charui.
        foreach (var row in All<Video_video>())
            Sprite(
                row,
                row.Data.Split(',')[0] switch
                {
                    "3" => "equips",
                    "7" => "gems",
                    _ => "charui",
                },
                row.IconName
            );
        // The names in map0101 are the model: each style that a chapter uses needs an atlas with
        // all of them. A name added to map0101 is thus demanded of the other styles too.
        foreach (var row in All<Stage_Level_stagechapter>())
        foreach (var style in row.StyleSequence)
        foreach (var name in Kit.NamesIn("map0101")!.Keys)
            Sprite(row, "map" + style, name, nameof(row.StyleSequence));
        Camps();
    }

    void Camps()
    {
        foreach (var row in All<Camp_camp>())
        {
            foreach (var name in List(row.CampFunTion))
                Sprite(row, "charui", "Char_Camp1_" + name, nameof(row.CampFunTion));
            // Only the part before the first "_" is a picture.
            foreach (var skill in List(row.Skill))
                Sprite(row, "charui", skill.Split('_')[0], nameof(row.Skill));
            foreach (var offer in List(row.Exchange).Select(offer => offer.Split('_')))
            {
                // An offer is split at "_". With "A_B" both parts are pictures; with "1:5_B" the
                // first holds a colon, so only B is looked up.
                if (!offer[0].Contains(':'))
                    Sprite(row, "charui", offer[0], nameof(row.Exchange));
                // An offer without a second part asks for an empty name instead of failing on the
                // index.
                Sprite(row, "charui", offer.ElementAtOrDefault(1) ?? "", nameof(row.Exchange));
            }
        }
        foreach (var row in All<CampRole_camprole>())
            Sprite(row, "charui", "Camp_" + row.IconName.Split(',')[0], nameof(row.IconName));
        foreach (var row in All<MercenarySkill_MercenarySkill>())
        {
            Sprite(row, "charui", row.icon);
            Sprite(row, "charui", row.Name);
        }
        foreach (var row in All<Treasure_Treasure>())
            Sprite(row, "charui", row.icon_Name);
        foreach (var row in All<TreasureCurrency_TreasureCurrency>())
            Sprite(row, "charui", row.Icon_Name);
    }

    /// <summary>
    /// The name is an object so that numbers and texts both fit; it is compared as text.
    /// </summary>
    void Sprite(LocalBean row, string atlas, object name, [CallerArgumentExpression(nameof(name))] string column = "")
    {
        // Comparing with true covers two cases at once: the atlas has no list, which gives null,
        // or the list lacks the name.
        if (Kit.NamesIn(atlas)?.ContainsKey(name.ToString()!) != true)
            Book.Wrong(
                row,
                Column(column),
                $"content/atlases/{atlas}.txt has no sprite \"{name}\"; draw one, or name another."
            );
    }
}
