namespace TableTool;

[Table(nameof(Id))]
public sealed partial class Camp_camp
{
    /// <summary>Key: 1 knights, 2 mercenaries, 3 war, 4 mages, 5 wanderers.</summary>
    public int Id { get; set; }

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>Text id of the rank before the first promotion.</summary>
    public string beginPositionName { get; set; } = "";

    /// <summary>chapter_level: opens beyond that chapter, from that level of the player on.</summary>
    public string UnLock { get; set; } = "";

    /// <summary>Its buttons, apart by ",", such as CampFunDonate,CampFunExchange; or empty.</summary>
    public string CampFunTion { get; set; } = "";

    /// <summary>Two: 金币_price_prestige_perDay,钻石_price_prestige_perDay.</summary>
    public string Donate { get; set; } = "";

    /// <summary>The ranks above the first: nameText_cost_1,nameText_cost_2 ...</summary>
    public string Position { get; set; } = "";
    public string Task { get; set; } = "";

    /// <summary>
    /// Offers: good_priceIcon_price_perDay_id. The good is equip:id, gem:id or the text id of a camp item.
    /// </summary>
    public string Exchange { get; set; } = "";

    /// <summary>
    /// One for each rank from 0 on: icon_kindText_roleText_rank_skill, the skill being one of the corps.
    /// </summary>
    public string Skill { get; set; } = "";
}
