namespace Kilnheart;

/// <summary>Independent shares, as floats: 0.2 and 0.5 make 0.6.</summary>
public sealed class AdditionAttribute
{
    readonly List<float> shares = [];

    public float Value { get; private set; }

    /// <summary>Adds a share; a negative one takes its like away.</summary>
    public void UpdateAttribute(float value)
    {
        if (value > 0)
            shares.Add(value);
        else
            shares.Remove(-value);
        Value = 1 - shares.Aggregate(1f, static (rest, share) => rest * (1 - share));
    }
}
