namespace TableTool;

[Table(nameof(ID))]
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
