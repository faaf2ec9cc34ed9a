namespace TableTool;

[Table(12, nameof(TID))]
public sealed partial class Language_lauguage
{
    /// The text id that code and tables use.
    public string TID { get; set; } = "";
    /// The text in simplified Chinese.
    public string CN_s { get; set; } = "";
    /// The text in traditional Chinese.
    public string CN_t { get; set; } = "";
    /// The text in English.
    public string EN { get; set; } = "";
    /// The text in French.
    public string FR { get; set; } = "";
    /// The text in German.
    public string DE { get; set; } = "";
    /// The text in Indonesian.
    public string ID { get; set; } = "";
    /// The text in Japanese.
    public string JP { get; set; } = "";
    /// The text in Korean.
    public string KR { get; set; } = "";
    /// The text in Portuguese.
    public string PT_BR { get; set; } = "";
    /// The text in Russian.
    public string RU { get; set; } = "";
    /// The text in Spanish.
    public string ES_ES { get; set; } = "";
    /// The text in Arabic.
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
    /// The mission id.
    public int Id { get; set; }
    /// Text id of the mission's name.
    public string Name { get; set; } = "";
    /// Name of the reward's icon picture.
    public string IconName { get; set; } = "";
    /// The reward, in the reward text of the drop tables: its type, id and count.
    public string Data { get; set; } = "";
}
