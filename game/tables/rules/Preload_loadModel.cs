namespace TableTool;

public sealed partial class Preload_loadModel
{
    /// <summary>Far more than any room needs. Each one is made before the room begins.</summary>
    const int MostOfOne = 200;

    protected override bool IsSound(Preload_load row) =>
        row.PlayerBulletsPath.Concat(row.BulletsPath).All(IsBullet)
        && row.EffectsPath.Concat(row.MapEffectsPath).Concat(row.GoodsPath).All(IsEntry);

    static bool IsBullet(string entry) => IsEntry(entry) && int.TryParse(entry.Split(',')[0], out _);

    /// <summary>Whether it reads "thing,count".</summary>
    static bool IsEntry(string entry) =>
        entry.Split(',') is [_, var number] && int.TryParse(number, out int count) && count is >= 0 and <= MostOfOne;
}
