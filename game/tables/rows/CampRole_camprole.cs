namespace TableTool;

[Table(nameof(Id))]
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

    /// <summary>
    /// from,to,favour: which of the day's three talks brings that much favour, drawn between from and to with "to" left
    /// out.
    /// </summary>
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
