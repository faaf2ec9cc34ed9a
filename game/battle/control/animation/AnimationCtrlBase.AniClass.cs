namespace Kilnheart;

public sealed partial class AnimationCtrlBase
{
    /// <summary>One state of the machine: its clip, its speed, the ways out of it and the timer of its end.</summary>
    sealed class AniClass(string name, float speedinit, string[] action_list)
    {
        const float SlowestSpeed = .01f;

        public readonly string name = name;

        /// <summary>The clip that it plays; empty for none.</summary>
        public string value = name;

        /// <summary>The clip plays backward.</summary>
        public bool revert;
        public float speed_out = 1;

        /// <summary>Bonuses add to this factor.</summary>
        public float speed_in = 1;
        public float Speed_Weapon = 1;

        /// <summary>Seconds until its completion step, while <see cref="timerRuns"/>.</summary>
        public float secondsLeft;
        public bool timerRuns;
        public long timerStartFrame;

        public float Speed => Math.Max(SlowestSpeed, speedinit * speed_out * speed_in * Speed_Weapon);

        /// <summary>Whether an ordinary event may lead from this state to that one.</summary>
        public bool HaveEvent(string next) => Array.IndexOf(action_list, next) >= 0;
    }
}
