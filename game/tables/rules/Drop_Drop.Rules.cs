namespace TableTool;

public sealed partial class Drop_Drop
{
    /// <summary>What each of the five slots draws from. Those beyond the entries of Prob are not used.</summary>
    public string[][] Slots => [Rand1, Rand2, Rand3, Rand4, Rand5];
}
