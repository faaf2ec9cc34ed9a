namespace Kilnheart;

/// <summary>
/// Asks a host now and then how long the way to it is. For testers: it stands in no scene of the game.
/// </summary>
public sealed class PingTest : Component
{
    const float Longest = 3;
    const float Pause = 1;
    const int Silence = 999;

    public string IP = "";

    /// <summary>In milliseconds; 999 while there is no answer.</summary>
    public float delayTime { get; private set; }

    protected override void FirstFrame() => this.Run(Ask());

    IEnumerator<Wait> Ask()
    {
        while (true)
        {
            var answer = VessaPing.Ask(IP, Longest);
            yield return Wait.Until(() => answer.IsCompleted);
            delayTime = answer.Result < 0 ? Silence : answer.Result;
            Debugger.Log(answer.Result < 0 ? "No network!" : "Network delay : " + delayTime + "ms");
            yield return Wait.RealSeconds(Pause);
        }
    }
}
