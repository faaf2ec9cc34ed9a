namespace Kilnheart;

/// <summary>
/// How a request is to be treated: whether it waits for the next connection, and whether the player has to wait for its
/// answer.
/// </summary>
public enum SendType
{
    eUDP,
    eCache,
    eCacheForce,
    eLoop,
    eForceLoop,
    eForceOnce,
}
