namespace Kilnheart;

/// <summary>What the battle adds to <see cref="GameLogic"/>: the run, and the ways into one.</summary>
public static partial class BattleLogic
{
    const int StartSound = 1000003;
    const int GuardActivity = 12103;
    const int IdleActivity = 12105;

    static ReleaseManager? release;

    static BattleLogic() =>
        Game.Resetting += static () =>
        {
            GameLogic.ForgetSkills();
            specialBulletId = 0;
            specialBulletNum = 0;
            attackDamageNum = 0;
            homingBulletId = 0;
            petBuffId = 0;
        };

    extension(GameLogic)
    {
        /// <summary>The owner of runs. Like the hub it is missing only in tools without a scene.</summary>
        public static ReleaseManager Release =>
            release.Exists() ? release : (release = World.Get<ReleaseManager>(inactiveToo: true))!;

        /// <summary>The hero; none outside of a run.</summary>
        public static EntityHero? Self => GameLogic.Release?.Self;

        public static EntityManager Entities => GameLogic.Release.Entity;
        public static MapCreator Map => GameLogic.Release.MapCreatorCtrl;

        /// <summary>The generator of the run's rooms; none before the first room.</summary>
        public static RoomGenerateBase? Room => GameLogic.Release?.Mode.RoomGenerate;

        public static void SetRelease(ReleaseManager owner) => release = owner;

        // ---- starting a run

        /// <summary>Starts the chosen chapter for its keys. The caller has checked that there are enough.</summary>
        public static void PlayBattle_Main()
        {
            GameLogic.BattleData.ActiveID = 0;
            ChooseMode(GameMode.eLevel, BattleSource.eWorld);
            OpenBattle(static () => LocalSave.Instance.Modify_Key(-GameConfig.GetModeLevelKey(), over: true));
        }

        /// <summary>Starts the guard fight.</summary>
        /// <param name="pay">Takes its price once it has begun.</param>
        public static void PlayBattleChallenge(Action? pay = null)
        {
            GameLogic.BattleData.ActiveID = GuardActivity;
            ChooseMode(GameMode.eChallenge103, BattleSource.eActivity);
            OpenBattle(pay);
        }

        /// <summary>Starts an activity or a challenge, which costs nothing.</summary>
        public static void PlayBattle_Activity(int id)
        {
            GameLogic.Sound?.PlayUI(StartSound);
            GameLogic.BattleData.Challenge_UpdateMode(id);
            OpenBattle();
        }

        /// <summary>
        /// Prepares the real idle battle, whatever the name says. Its page sets the run up without the battle window.
        /// </summary>
        public static void PlayBattleChallengeTest()
        {
            GameLogic.BattleData.ActiveID = IdleActivity;
            ChooseMode(GameMode.eChallengeHangUp, BattleSource.eActivity);
        }
    }

    static void ChooseMode(GameMode mode, BattleSource source)
    {
        GameLogic.Sound?.PlayUI(StartSound);
        GameLogic.BattleData.SetMode(mode, source);
    }

    /// <param name="pay">
    /// Takes the price in the same step in which the run writes its first record. Both are saved together: whoever closes
    /// the game has either not paid, or can take the run up.
    /// </param>
    static void OpenBattle(Action? pay = null) =>
        WindowUI.ShowLoading(
            () =>
            {
                if (LocalSave.Instance.BattleIn_GetIn())
                {
                    LocalSave.Instance.BattleIn_Check(); // it has been paid; who had to name himself first hasn't been asked
                    return;
                }
                WindowUI.ShowWindow(WindowID.WindowID_Battle);
                pay?.Invoke();
            },
            end1: null,
            end2: null,
            BattleLoadProxy.LoadingType.eFirstBattle
        );
}
