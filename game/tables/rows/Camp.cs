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
    /// Key: 1 knights, 2 mercenaries, 3 war, 4 mages, 5 wanderers.
    public int Id { get; set; }
    /// Text id.
    public string Name { get; set; } = "";
    /// Text id of the rank before the first promotion.
    public string beginPositionName { get; set; } = "";
    /// chapter_level: opens beyond that chapter, from that level of the player on.
    public string UnLock { get; set; } = "";
    /// Its buttons, apart by ",", such as CampFunDonate,CampFunExchange; or empty.
    public string CampFunTion { get; set; } = "";
    /// Two: 金币_price_prestige_perDay,钻石_price_prestige_perDay.
    public string Donate { get; set; } = "";
    /// The ranks above the first: nameText_cost_1,nameText_cost_2 ...
    public string Position { get; set; } = "";
    public string Task { get; set; } = "";
    /// Offers: good_priceIcon_price_perDay_id. The good is equip:id, gem:id or the text id of a camp item.
    public string Exchange { get; set; } = "";
    /// One for each rank from 0 on: icon_kindText_roleText_rank_skill, the skill being one of the corps.
    public string Skill { get; set; } = "";
}

[Table(86, nameof(Id))]
public sealed partial class CampRole_camprole
{
    /// Key.
    public int Id { get; set; }
    /// Text id.
    public string Name { get; set; } = "";
    /// The camp.
    public int CampType { get; set; }
    /// Minutes between two talks.
    public float TalkCD { get; set; }
    /// from,to,favour: after so many talks, "to" left out, one brings that much favour.
    public string TalkCrit { get; set; } = "";
    /// Favour that talks can bring in a day.
    public int FavDayLimit { get; set; }
    /// min,max: the favour of a usual talk.
    public string CommonTalkAdd { get; set; } = "";
    /// Text ids of the six levels of favour, apart by ",".
    public string FavoriteName { get; set; } = "";
    /// The favour that leaves each of the six levels, apart by ",".
    public string FavoriteUpValue { get; set; } = "";
    /// Favour grows no further from here on; keep it well above the steps.
    public int FavMaxValue { get; set; }
    /// The gift that counts double: 13 flower, 14 chicken leg, 15 beer.
    public int GiftType { get; set; }
    /// The first, behind "Camp_", is the sprite.
    public string IconName { get; set; } = "";
    /// Text id of the trade, shown below the name.
    public string Position { get; set; } = "";
    /// Text id.
    public string Describe { get; set; } = "";
    /// Text id of the thanks: {0} the name, {1} the reward.
    public string GiftTalk { get; set; } = "";
    /// Buttons, apart by ",", such as CampFunTalk,CampFunGift,CampFunLearn.
    public string Function { get; set; } = "";
    /// Lines, apart by ","; any one is said.
    public string Chat { get; set; } = "";
    /// What comes back for a gift, type_id_count apart by ","; one is drawn.
    public string Gift { get; set; } = "";
    /// The same for mail, or empty.
    public string MailGift { get; set; } = "";
}

[Table(87, nameof(ID))]
public sealed partial class CampTask_camptask
{
    /// Key.
    public int ID { get; set; }
    /// 1 takes time, 2 takes kills, 3 takes a chapter. One of each is offered.
    public int Type { get; set; }
    /// The camp.
    public int CampID { get; set; }
    /// Text id.
    public string Name { get; set; } = "";
    /// The rank in the camp that it takes.
    public int RoleType { get; set; }
    /// By type: hours, 1 to 23; chapter_count; chapter.
    public string Aims { get; set; } = "";
    /// Text id, for type 1: {0} the hours.
    public string Describtion { get; set; } = "";
    /// type_id_count apart by ","; 9_10_50 is 50 prestige.
    public string Rewards { get; set; } = "";
}
