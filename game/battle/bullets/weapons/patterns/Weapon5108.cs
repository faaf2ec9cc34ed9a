namespace Kilnheart;

/// <summary>The Salt Cellar: three streams of rebounding bullets, each swung a little to a side.</summary>
public sealed class Weapon5108 : WeaponBase
{
    const float LargestSwing = 20;

    protected override void OnAttack()
    {
        PlayVolleySound(VolleySounds.Puff);
        float[] streams = Angles.Fan(3, degrees: 90);
        for (int i = 0; i < streams.Length; i++)
            streams[i] += Angles.Within(LargestSwing);
        QueueBurst(4, interval: .2f, _ => FireRound(streams));
    }

    void FireRound(float[] streams)
    {
        foreach (float angle in streams)
            FireOutward(angle, radius: 1)?.SetRebounds(2);
    }
}
