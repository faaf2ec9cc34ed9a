namespace Kilnheart;

public sealed partial class EntityData
{
    /// <summary>How much all value shields of skills soak up while they are whole.</summary>
    internal long ShieldOfSkills;
}
