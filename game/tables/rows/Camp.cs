namespace TableTool;

[Table(84, nameof(Id))]
public sealed partial class Campskill_campskill
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public int CampType { get; set; }
    public string SkillAttr { get; set; } = "";
    public float SkillUp { get; set; }
    public string CostMatData { get; set; } = "";
    public string LearnRole { get; set; } = "";
}

[Table(85, nameof(Id))]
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

[Table(86, nameof(Id))]
public sealed partial class CampRole_camprole
{
    /// <summary>Key.</summary>
    public int Id { get; set; }

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>The camp.</summary>
    public int CampType { get; set; }

    /// <summary>Minutes between two talks.</summary>
    public float TalkCD { get; set; }

    /// <summary>from,to,favour: after so many talks, "to" left out, one brings that much favour.</summary>
    public string TalkCrit { get; set; } = "";

    /// <summary>Favour that talks can bring in a day.</summary>
    public int FavDayLimit { get; set; }

    /// <summary>min,max: the favour of a usual talk.</summary>
    public string CommonTalkAdd { get; set; } = "";

    /// <summary>Text ids of the six levels of favour, apart by ",".</summary>
    public string FavoriteName { get; set; } = "";

    /// <summary>The favour that leaves each of the six levels, apart by ",".</summary>
    public string FavoriteUpValue { get; set; } = "";

    /// <summary>Favour grows no further from here on; keep it well above the steps.</summary>
    public int FavMaxValue { get; set; }

    /// <summary>The gift that counts double: 13 flower, 14 chicken leg, 15 beer.</summary>
    public int GiftType { get; set; }

    /// <summary>The first, behind "Camp_", is the sprite.</summary>
    public string IconName { get; set; } = "";

    /// <summary>Text id of the trade, shown below the name.</summary>
    public string Position { get; set; } = "";

    /// <summary>Text id.</summary>
    public string Describe { get; set; } = "";

    /// <summary>Text id of the thanks: {0} the name, {1} the reward.</summary>
    public string GiftTalk { get; set; } = "";

    /// <summary>Buttons, apart by ",", such as CampFunTalk,CampFunGift,CampFunLearn.</summary>
    public string Function { get; set; } = "";

    /// <summary>Lines, apart by ","; any one is said.</summary>
    public string Chat { get; set; } = "";

    /// <summary>What comes back for a gift, type_id_count apart by ","; one is drawn.</summary>
    public string Gift { get; set; } = "";

    /// <summary>The same for mail, or empty.</summary>
    public string MailGift { get; set; } = "";
}

[Table(87, nameof(ID))]
public sealed partial class CampTask_camptask
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>1 takes time, 2 takes kills, 3 takes a chapter. One of each is offered.</summary>
    public int Type { get; set; }

    /// <summary>The camp.</summary>
    public int CampID { get; set; }

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>The rank in the camp that it takes.</summary>
    public int RoleType { get; set; }

    /// <summary>By type: hours, 1 to 23; chapter_count; chapter.</summary>
    public string Aims { get; set; } = "";

    /// <summary>Text id, for type 1: {0} the hours.</summary>
    public string Describtion { get; set; } = "";

    /// <summary>type_id_count apart by ","; 9_10_50 is 50 prestige.</summary>
    public string Rewards { get; set; } = "";
}
