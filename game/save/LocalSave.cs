namespace Kilnheart;

/// Owns everything that the player has or has done.
public sealed partial class LocalSave
{
    static LocalSave? instance;
    public static LocalSave Instance => instance ??= new();

    /// Chests that open after a while.
    public enum TimeBoxType { BoxChoose_DiamondLarge = 1023, BoxChoose_DiamondNormal = 1026, BoxChoose_DiamondLargeTen = 1029, BoxChoose_DiamondNormalTen = 1032 }

    public static LocalSaveExtra SaveExtra { get; } = new();
    public Stage mStage { get; } = new();
    public static int CurRole { get; set; } = 1001;

    public partial class LocalSaveExtra { public int overopencount; }
    public partial class Stage { public (int stage, int layer) GetLayerBoxStageLayer(int MaxLevel) => (1, MaxLevel); }
}
