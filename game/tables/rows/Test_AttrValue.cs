/*
 * Holds one row keyed by the text TypeId, with a value of each of several number types, a bool,
 * and arrays of the same kinds and of strings. Unset numbers are 0, while texts and arrays start
 * empty instead of null.
 */
namespace TableTool;

[Table(nameof(TypeId))]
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
