namespace Kilnheart;

/// <summary>A speed that changes evenly within each of several phases.</summary>
/// <param name="onUpdate">Hears the phase, the speed and the step's seconds.</param>
public sealed class KeySpeedAnimation(List<KeySpeedAnimation.KeyInfo> keyList, Action<int, float, float>? onUpdate)
{
    public readonly record struct KeyInfo(float spdFrom, float spdTo, float time);

    int phaseIndex;
    float timeCount;

    public float speed { get; private set; }

    public void Reset()
    {
        phaseIndex = 0;
        timeCount = 0;
        speed = 0;
    }

    /// <summary>True once all phases are over. The step in which a phase ends reports no speed.</summary>
    public bool Update(float deltaTime)
    {
        if (phaseIndex >= keyList.Count)
            return true;
        var phase = keyList[phaseIndex];
        timeCount += deltaTime;
        if (timeCount < phase.time)
        {
            speed = float.Lerp(phase.spdFrom, phase.spdTo, timeCount / phase.time);
            onUpdate?.Invoke(phaseIndex, speed, deltaTime);
        }
        else
        {
            phaseIndex++;
            timeCount -= phase.time;
        }
        return false;
    }

    /// <summary>The distance that all phases cover.</summary>
    public float GetTotalLength() => keyList.Sum(phase => phase.time * (phase.spdFrom + phase.spdTo) / 2);
}
