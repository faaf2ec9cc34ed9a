using System.Diagnostics;
using TableTool;

namespace Workshop;

/// <summary>What all tables together cost a game that has just started, and what a look-up costs.</summary>
public sealed class Tables : Measurement
{
    const int Lookups = 1000;

    public override void Run()
    {
        // In a process of its own: this one must not have read a table yet.
        using (var ahead = Process.Start(Program.Command("build"))!)
        {
            ahead.WaitForExit();
            if (ahead.ExitCode != 0)
                throw new InvalidOperationException("The tables could not be made ahead.");
        }
        long before = GC.GetTotalMemory(true);
        Say("tables-load-ms", Stopwatches.Milliseconds(static () => _ = LocalModelManager.Instance.All.ToList()), "ms");
        Say("tables-memory-mb", (GC.GetTotalMemory(true) - before) / 1048576.0, "MB");

        LookUp(0);
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Lookups; i++)
            LookUp(i);
        Say(
            "table-lookup-allocated-bytes",
            (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)Lookups,
            "bytes"
        );
    }

    static void LookUp(int id)
    {
        var all = LocalModelManager.Instance;
        all.Weapon_weapon.GetBeanById(id);
        all.Language_lauguage.GetBeanById("Attr_Attack");
        GameConfig.GetArrowEject();
        GameConfig.GetTrapHitBase();
    }
}
