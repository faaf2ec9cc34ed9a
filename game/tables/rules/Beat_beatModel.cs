using Kilnheart;

namespace TableTool;

public partial class Beat_beatModel
{
    /// <summary>The share of players that a score beats, as a text.</summary>
    public string GetBeat(int layer)
    {
        if (GetBeatOne(layer, 0, GetBeanKeyList().Count - 1) is not { } row)
            return Digits.Percent(Math.Clamp(layer, 0, 100));
        if (row.ID == 0)
            return Digits.Percent(.1);
        float rate = row.Rate;
        if (GetBeanById(row.ID - 1) is { } before && before.Score != row.Score)
            rate = (layer - before.Score) / (float)(row.Score - before.Score) * (row.Rate - before.Rate) + before.Rate;
        return Digits.Percent(Utils.GetFloat2(rate * 100));
    }

    /// <summary>The first of the rows start to end that reaches the score, or else the last.</summary>
    public Beat_beat? GetBeatOne(long score, int start, int end)
    {
        while (true)
        {
            int middle = start + (end - start) / 2;
            if (GetBeanById(middle) is not { } row || end == start)
                return GetBeanById(middle);
            if (row.Score < score)
                start = middle + 1;
            else
                end = middle;
        }
    }
}
