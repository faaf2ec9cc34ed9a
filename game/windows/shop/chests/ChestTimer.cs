namespace Kilnheart;

/// <summary>Banks a chest's free opens as time passes.</summary>
public static class ChestTimer
{
    const int MostNormalOpensADay = 5;

    /// <summary>Catches up with the clock, and gives the seconds to the next free opening; 0 while the chest is full.</summary>
    public static long Advance(DiamondChest chest)
    {
        var save = LocalSave.Instance;
        if (save.IsTimeBoxMax(chest.Type))
            return 0;
        save.CheckTime();
        long now = Utils.GetTimeStamp();
        if (save.GetTimeBoxData()!.list[chest.Type].watchTime >= MostNormalOpensADay)
            return LocalSave.SecondsToMidnight;
        long start = save.GetTimeBoxTime(chest.Type);
        long period = chest.SecondsPerFreeOpen;
        long periods = (now - start) / period;
        if (periods > 0)
        {
            start += periods * period;
            save.Modify_TimeBoxCount(chest.Type, (int)periods, over: false);
            save.SetTimeBoxTime(chest.Type, start);
        }
        return save.IsTimeBoxMax(chest.Type) ? 0 : start + period - now;
    }
}
