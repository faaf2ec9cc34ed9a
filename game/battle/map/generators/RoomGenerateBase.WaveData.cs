using System.Globalization;

namespace Kilnheart;

public abstract partial class RoomGenerateBase
{
    /// <summary>A timer that releases a number of waves.</summary>
    public sealed class WaveData
    {
        /// <summary>After the last wave's warning, until its monsters surely stand.</summary>
        const float SettleSeconds = 1;

        public required Action OnCreateWave;

        /// <summary>For when <see cref="IsEnd"/> turns true.</summary>
        public Action? OnEnd;

        readonly float firstWaveTime;
        readonly int maxWave = 1;
        readonly float waveTime;
        Tween? s_wave;

        /// <param name="args">The number of waves and the seconds between them. Anything else means one wave.</param>
        public WaveData(float firstWaveTime, string[] args)
        {
            this.firstWaveTime = firstWaveTime;
            if (args is not [var waves, var seconds])
                return;
            _ = int.TryParse(waves, out maxWave);
            _ = float.TryParse(seconds, CultureInfo.InvariantCulture, out waveTime);
        }

        /// <summary>All waves stand in the room, or have stood there.</summary>
        public bool IsEnd { get; private set; }

        public void Start()
        {
            Stop();
            IsEnd = false;
            var timer = Tweens.Sequence();
            for (int wave = 0; wave < maxWave; wave++)
                timer.Wait(wave == 0 ? firstWaveTime : waveTime).Call(OnCreateWave);
            s_wave = timer.Wait(SettleSeconds).Call(End);
        }

        public void Stop() => s_wave?.Kill();

        void End()
        {
            IsEnd = true;
            OnEnd?.Invoke();
        }
    }
}
