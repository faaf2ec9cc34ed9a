/*
 * Declares three kinds of table rows that don't refer to each other: texts with a column for each
 * language, a row of mixed value types, and videos with their reward. Each class names its key
 * property in its Table attribute through nameof, so renaming the property in code carries the key
 * along. Texts and arrays start empty and not null, so a fresh row can be read before it is
 * filled.
 */
namespace TableTool;

[Table(12, nameof(TID))]
public sealed partial class Language_lauguage
{
    /// <summary>Key. %s1 is filled where the text is looked up, {0} later.</summary>
    public string TID { get; set; } = "";

    /// <summary>Simplified Chinese.</summary>
    public string CN_s { get; set; } = "";

    /// <summary>Traditional Chinese.</summary>
    public string CN_t { get; set; } = "";

    /// <summary>English, and any language without a column.</summary>
    public string EN { get; set; } = "";

    /// <summary>French.</summary>
    public string FR { get; set; } = "";

    /// <summary>German.</summary>
    public string DE { get; set; } = "";

    /// <summary>Indonesian.</summary>
    public string ID { get; set; } = "";

    /// <summary>Japanese.</summary>
    public string JP { get; set; } = "";

    /// <summary>Korean.</summary>
    public string KR { get; set; } = "";

    /// <summary>Portuguese.</summary>
    public string PT_BR { get; set; } = "";

    /// <summary>Russian.</summary>
    public string RU { get; set; } = "";

    /// <summary>Spanish.</summary>
    public string ES_ES { get; set; } = "";

    /// <summary>Arabic.</summary>
    public string AB { get; set; } = "";
}

[Table(37, nameof(TypeId))]
public sealed partial class Test_AttrValue
{
    /// <summary>
    /// Key, and a text here, unlike the int Id of Video_video.
    /// </summary>
    public string TypeId { get; set; } = "";
    public string Notes { get; set; } = "";
    public int DeltaValue { get; set; }
    /// <summary>
    /// 64 bits, so it holds values beyond the int range of DeltaValue, which ends at 2147483647.
    /// </summary>
    public long Startlong { get; set; }
    public bool Test { get; set; }
    public float Testfloat { get; set; }
    public double Testdouble { get; set; }
    /// <summary>
    /// 16 bits: -32768 to 32767.
    /// </summary>
    public short Testshort { get; set; }
    /// <summary>
    /// This array and those below start with length 0, so a loop over an unfilled one does nothing.
    /// </summary>
    public int[] Testarrayint { get; set; } = [];
    public float[] Testarrayfloat { get; set; } = [];
    public short[] Testarrayshort { get; set; } = [];
    public long[] Testarraylong { get; set; } = [];
    public double[] Testarraydouble { get; set; } = [];
    public bool[] Testarraybool { get; set; } = [];
    public string[] Testarraystring { get; set; } = [];
    public int Testint { get; set; }
}

[Table(88, nameof(Id))]
public sealed partial class Video_video
{
    /// <summary>Key.</summary>
    public int Id { get; set; }

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>The reward's icon.</summary>
    public string IconName { get; set; } = "";

    /// <summary>The reward: type,id,count.</summary>
    public string Data { get; set; } = "";
}
