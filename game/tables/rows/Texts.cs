namespace TableTool;

[Table(12, nameof(TID))]
public sealed partial class Language_lauguage
{
    /// Key. %s1 is filled where the text is looked up, {0} later.
    public string TID { get; set; } = "";
    /// Simplified Chinese.
    public string CN_s { get; set; } = "";
    /// Traditional Chinese.
    public string CN_t { get; set; } = "";
    /// English, and any language without a column.
    public string EN { get; set; } = "";
    /// French.
    public string FR { get; set; } = "";
    /// German.
    public string DE { get; set; } = "";
    /// Indonesian.
    public string ID { get; set; } = "";
    /// Japanese.
    public string JP { get; set; } = "";
    /// Korean.
    public string KR { get; set; } = "";
    /// Portuguese.
    public string PT_BR { get; set; } = "";
    /// Russian.
    public string RU { get; set; } = "";
    /// Spanish.
    public string ES_ES { get; set; } = "";
    /// Arabic.
    public string AB { get; set; } = "";
}

[Table(37, nameof(TypeId))]
public sealed partial class Test_AttrValue
{
    public string TypeId { get; set; } = "";
    public string Notes { get; set; } = "";
    public int DeltaValue { get; set; }
    public long Startlong { get; set; }
    public bool Test { get; set; }
    public float Testfloat { get; set; }
    public double Testdouble { get; set; }
    public short Testshort { get; set; }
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
    /// Key.
    public int Id { get; set; }
    /// Text id.
    public string Name { get; set; } = "";
    /// The reward's icon.
    public string IconName { get; set; } = "";
    /// The reward: type,id,count.
    public string Data { get; set; } = "";
}
