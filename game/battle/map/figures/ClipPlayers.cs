using Engine.Animation;

namespace Kilnheart;

public static class ClipPlayers
{
    /// <summary>Plays a clip from its start, or at a negative speed from its end.</summary>
    public static void PlayAt(this ClipPlayer player, string clip, float speed)
    {
        player[clip]?.Speed = speed;
        player.PlayAnew(clip);
    }
}
