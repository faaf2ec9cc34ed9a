/*
 * Figures keyed by Level: attack, health, and ratios for coins and experience.
 */
namespace TableTool;

[Table(nameof(Level))]
public sealed partial class Soldier_standard
{
    public int Level { get; set; }
    public int Integral_Up { get; set; }
    public int Integral_Down { get; set; }
    public int Standard_Attack { get; set; }
    public int Standard_HpMax { get; set; }
    public float Coins_Ratio { get; set; }
    public float Exp_Ratio { get; set; }
    /// <summary>
    /// Texts, not numbers, so each entry must be parsed before any arithmetic.
    /// </summary>
    public string[] ScrollRate { get; set; } = [];
    public string[] ScrollRateBoss { get; set; } = [];
}
