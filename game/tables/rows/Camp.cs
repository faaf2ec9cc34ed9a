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
    /// The camp id.
    public int Id { get; set; }
    /// Language text id of the camp's name.
    public string Name { get; set; } = "";
    /// Language text id of the player's rank name before the first promotion.
    public string beginPositionName { get; set; } = "";
    /// Unlock condition.
    public string UnLock { get; set; } = "";
    /// Names of the camp's function buttons, separated by ",".
    public string CampFunTion { get; set; } = "";
    /// Underscore records of the two donations, entry 0 paid with gold and entry 1 with diamonds: goodType the currency's name.
    public string Donate { get; set; } = "";
    /// Underscore records of the ranks after rank 0, in order.
    public string Position { get; set; } = "";
    public string Task { get; set; } = "";
    /// Underscore records of the exchange offers: goodType starts with "equip:" for equipment, "gem:" for a gem, otherwise it is the text id of a camp item.
    public string Exchange { get; set; } = "";
    /// Underscore records of the camp skills: goodType the skill's sprite name.
    public string Skill { get; set; } = "";
}

[Table(86, nameof(Id))]
public sealed partial class CampRole_camprole
{
    /// The role id.
    public int Id { get; set; }
    /// Language text id of the role's name.
    public string Name { get; set; } = "";
    /// Camp_camp id of the camp the role belongs to.
    public int CampType { get; set; }
    /// Minutes that must pass between two talks with the role.
    public float TalkCD { get; set; }
    /// Three decimal integers separated by ",".
    public string TalkCrit { get; set; } = "";
    /// Favour the role can gain per day.
    public int FavDayLimit { get; set; }
    /// Two numbers, min and max, separated by ",": a normal talk gives a favour drawn uniformly from min to max, both included.
    public string CommonTalkAdd { get; set; } = "";
    /// Language text ids of the favour levels 0 to 5, separated by ",".
    public string FavoriteName { get; set; } = "";
    /// Favour needed to leave each favour level, separated by ",", by level.
    public string FavoriteUpValue { get; set; } = "";
    /// Favour ceiling: favour no longer grows once it reaches this value.
    public int FavMaxValue { get; set; }
    /// The camp item the role likes: a gift of that item gives 40 favour per item, any other camp item 20.
    public int GiftType { get; set; }
    /// Icon names separated by ",".
    public string IconName { get; set; } = "";
    /// Language text id of the role's kind, shown under its name.
    public string Position { get; set; } = "";
    /// Language text id of the role's description.
    public string Describe { get; set; } = "";
    /// Language text id of the thank-you line after a gift: a format with the role's name and the reward text.
    public string GiftTalk { get; set; } = "";
    /// Names of the function buttons the role offers, separated by ",".
    public string Function { get; set; } = "";
    /// Chat lines separated by ",".
    public string Chat { get; set; } = "";
    /// The role's return gifts: entries of three numbers.
    public string Gift { get; set; } = "";
    /// Mail rewards separated by ",".
    public string MailGift { get; set; } = "";
}

[Table(87, nameof(ID))]
public sealed partial class CampTask_camptask
{
    /// The task id a task slot keeps.
    public int ID { get; set; }
    /// The task kind, which is also the slot it fills.
    public int Type { get; set; }
    /// Camp_camp id of the camp whose pool holds the task.
    public int CampID { get; set; }
    /// Language text id of the task's name.
    public string Name { get; set; } = "";
    /// Camp rank the player needs to accept the task.
    public int RoleType { get; set; }
    /// The target: type 1 a number of hours.
    public string Aims { get; set; } = "";
    /// Language text id of the description of a type 1 task: a format whose first placeholder takes the number of hours.
    public string Describtion { get; set; } = "";
    /// Rewards: entries of three numbers.
    public string Rewards { get; set; } = "";
}
