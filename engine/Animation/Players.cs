namespace Engine.Animation;

/// <summary>All that play clips, once a frame after the tweens.</summary>
public static class Players
{
    static readonly List<Player> all = [];

    internal static void Add(Player player)
    {
        if (player.Listed)
            return;
        player.Listed = true;
        all.Add(player);
    }

    internal static void Run()
    {
        int end = all.Count;
        for (int i = 0; i < end; i++)
            if (all[i].Running)
                all[i].Tick();
        foreach (var player in all)
            player.Listed = player.Running;
        all.RemoveAll(static player => !player.Listed);
    }
}
