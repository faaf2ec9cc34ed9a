/*
 * Holds the one challenge of the current run in a static field and forwards the battle's calls to
 * it. Challenge_Init replaces it with an object made from the activity's first argument,
 * Challenge_Start sets it going, and Challenge_DeInit ends it. Events go in and questions come out
 * through BattleModuleData; with no challenge, events are dropped and questions get a default.
 */
namespace Kilnheart;

/// <summary>The challenge of the activity that is played. Without one the ordinary rules answer.</summary>
public static class RunChallenge
{
    static ChallengeModeBase? challenge;

    /// <summary>
    /// A game reset drops the reference without calling DeInit.
    /// </summary>
    static RunChallenge() => Game.Resetting += static () => challenge = null;

    public static bool Exists => challenge != null;

    extension(BattleModuleData run)
    {
        // ---- the challenge's life

        /// <summary>Ends the present challenge and builds that of the activity; 0 builds none.</summary>
        public void Challenge_Init(int id)
        {
            // The old challenge ends even when the id is 0, and in that case ActiveID keeps its
            // value.
            run.Challenge_DeInit();
            if (id == 0)
                return;
            run.ActiveID = id;
            if (run.ActiveData is not { } activity)
                return;
            if (activity.Args.Length == 0)
            {
                SdkManager.Bugly_Report(nameof(BattleModuleData), "InitChallengeData args length == 0.");
                return;
            }
            // "101:180" gives "ChallengeMode101"; the part behind the colon is read later, by
            // Init.
            string className = "ChallengeMode" + activity.Args[0].Split(':')[0];
            challenge = Names.Make<ChallengeModeBase>(className);
            if (challenge == null)
                SdkManager.Bugly_Report(
                    nameof(BattleModuleData),
                    $"Activity {id} asks for {className}, which does not exist."
                );
            // The field is set already, so Exists answers true while Init runs.
            challenge?.Init(activity);
        }

        public void Challenge_UpdateMode(int id, BattleSource source = BattleSource.eActivity)
        {
            // The challenge is built before the mode is set, and the mode is set even if no class
            // was found for it.
            run.Challenge_Init(id);
            if (run.ActiveData is { } activity)
                run.SetMode(activity.GetMode(), source);
        }

        public void Challenge_MainUpdateMode(int id) => run.Challenge_UpdateMode(id, BattleSource.eWorld);

        // The HUD node has to be set before this, because modes with texts look up their labels
        // under it as they start.
        public void Challenge_Start() => challenge?.Start();

        public void Challenge_DeInit()
        {
            // DeInit clears the conditions and timers before the reference goes. A second call
            // does nothing.
            challenge?.DeInit();
            challenge = null;
        }

        // ---- what the run tells it

        public void Challenge_SetUIParent(Node parent) => challenge?.SetUIParent(parent);

        public void Challenge_SendEvent(string name, object? body = null) => challenge?.SendEvent(name, body);

        public void Challenge_MonsterDead() => challenge?.MonsterDead();

        public void Challenge_WaveOver() => challenge?.WaveOver();

        public int Challenge_GetRewardGold() => challenge?.GetRewardGold() ?? 0;

        public void Challenge_GetRewards() => challenge?.GetRewards();

        // Passes on a saved run's time and wave, so it must follow Challenge_Init, which makes a
        // fresh object.
        public void SetChallengeCondition(int useTime, int curWave) =>
            challenge?.SetChallengeCondition(useTime, curWave);

        // ---- what the run asks it

        public object? Challenge_GetEvent(string name) => challenge?.GetEvent(name);

        public string Challenge_GetSuccessString() => challenge?.GetSuccessString() ?? "";

        // Goal was fixed at Init, whereas GetSuccessString may name the time that is left now.
        public string Challenge_GetGoal() => challenge?.Goal ?? "";

        public List<string> Challenge_GetConditions() => challenge?.GetConditions() ?? [];

        // The defaults here and below are the ordinary rules: healing, experience and attacks are
        // on, bomb fields are off and no monster is hidden.
        public bool Challenge_RecoverHP() => challenge?.RecoverHP ?? true;

        public bool Challenge_DropExp() => challenge?.DropExp ?? true;

        public bool Challenge_AttackEnable() => challenge?.AttackEnable ?? true;

        public int Challenge_UseTime() => challenge?.GetUseTime() ?? 0;

        public bool Challenge_BombFieldEnable() => challenge?.BombFieldEnable ?? false;

        public float Challenge_BombFieldTime() => challenge?.BombFieldTime ?? ChallengeModeBase.UsualBombSeconds;

        public bool Challenge_MonsterHide() => challenge?.GetMonsterHide() ?? false;

        // float.MaxValue means no limit, the same value by which GetMonsterHide tells that nothing
        // is hidden.
        public float Challenge_MonsterHideRange() => challenge?.GetMonsterHideRange() ?? float.MaxValue;
    }
}
