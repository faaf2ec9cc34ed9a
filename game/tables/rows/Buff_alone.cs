namespace TableTool;

[Table(nameof(BuffID))]
public sealed partial class Buff_alone
{
    /// <summary>Key: the number in the class BuffAlone + id, if it has one.</summary>
    public int BuffID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Effect while it lasts, or 0.</summary>
    public int FxId { get; set; }

    /// <summary>0 begins anew when it comes again; anything else adds up.</summary>
    public int OverType { get; set; }

    /// <summary>1 stuns, by DizzyChance.</summary>
    public int BuffType { get; set; }

    /// <summary>Chance in percent that it stuns.</summary>
    public int DizzyChance { get; set; }

    /// <summary>
    /// Its element: Att_Fire, Att_Ice, Att_Poison, Att_Thunder, Att_Slience, Att_Chaos, Att_Footban, or nothing.
    /// </summary>
    public string Attribute { get; set; } = "";

    /// <summary>Once, at its start: kind, sign and value, such as "HPRecover% + 10". Minus hurts.</summary>
    public string[] FirstEffects { get; set; } = [];

    /// <summary>Again and again: kind, sign and milliseconds/value, such as "Attack% - 500/20".</summary>
    public string[] Effects { get; set; } = [];

    /// <summary>Attribute texts while it lasts.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>What its class asks for.</summary>
    public float[] Args { get; set; } = [];
    public string ArgsContent { get; set; } = "";

    /// <summary>Milliseconds; 0 for ever.</summary>
    public int Time { get; set; }

    /// <summary>Seconds until it starts.</summary>
    public int Delay_time { get; set; }
}
