namespace Engine.App;

/// <summary>
/// Finds out how long a monitor's refresh takes, while pictures are handed over one after the other. A driver that holds
/// them back goes on a whole number of refreshes after it went on before.
/// </summary>
sealed class RefreshesFinder
{
    const int Samples = 12;
    const int MostSamples = 24;
    const int MostPictures = 120;
    const double ShortestPeriod = 1 / 400.0;
    const double LongestPeriod = 1 / 45.0;
    const int SamplesBetweenRepeats = 8;

    readonly Queue<double> times = new();
    int samples;
    int pictures;
    bool isSlow;

    /// <summary>Seconds between two refreshes; 0 until they are found.</summary>
    public double Period { get; private set; }

    /// <summary>When the last one that was noticed began.</summary>
    public double LastRefresh { get; private set; }

    /// <summary>So many pictures, and no refresh was found that a game could follow.</summary>
    public bool HasFailed => Period == 0 && (isSlow || pictures > MostPictures || samples > MostSamples);

    /// <summary>
    /// New pictures may all take so long that they miss every other refresh. The last one takes no time when it is shown again.
    /// </summary>
    public bool WantsRepeat => samples > 1 && samples % SamplesBetweenRepeats == 1;

    public void Start()
    {
        times.Clear();
        samples = 0;
        pictures = 0;
        isSlow = false;
        Period = 0;
    }

    /// <summary>To be told of each picture: when the driver went on.</summary>
    public void Add(double returned, bool wasHeldBack)
    {
        pictures++;
        if (!wasHeldBack)
            return;
        samples++;
        times.Enqueue(returned);
        if (times.Count > Samples)
            times.Dequeue();
        if (times.Count < 4)
            return;
        double[] gaps = [.. times.Zip(times.Skip(1), static (one, next) => next - one)];
        double shortest = gaps.Min();
        double period = gaps.Where(gap => gap < shortest * 1.5).Average();
        isSlow = period > LongestPeriod;
        bool isWhole = Array.TrueForAll(gaps, gap => Refreshes.AreWhole(gap / period));
        if (samples > Samples && isWhole && !isSlow && period > ShortestPeriod)
            Fit([.. times], [.. gaps.Select(gap => Math.Round(gap / period))]);
    }

    /// <summary>Medians: a program that was interrupted has noticed a refresh too late.</summary>
    void Fit(double[] times, double[] refreshesApart)
    {
        var numbers = new double[times.Length];
        for (int i = 1; i < times.Length; i++)
            numbers[i] = numbers[i - 1] + refreshesApart[i - 1];
        List<double> periods = [];
        for (int i = 0; i < times.Length; i++)
        for (int j = 0; j < i; j++)
            periods.Add((times[i] - times[j]) / (numbers[i] - numbers[j]));
        Period = Median(periods);
        LastRefresh = Median(times.Select((time, i) => time + (numbers[^1] - numbers[i]) * Period));
    }

    static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }
}
