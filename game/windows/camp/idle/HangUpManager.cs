namespace Kilnheart;

/// <summary>The idle mode, in which the hero fights by itself.</summary>
// TODO: comes with the idle page. Until then it is never on.
public sealed class HangUpManager : CInstance<HangUpManager>
{
    public bool isHangUpModel { get; set; }
    public bool isHangUpChallengeModel { get; set; }
    public bool canCreateAssistHero { get; set; }
    public int chooseAssistRoleId { get; set; }
    public bool clickHangUpChallenge { get; set; }
    public int hangUpChallengeChapter { get; set; }

    public bool HaveAssistHero() => chooseAssistRoleId != 0;

    public bool GetResetAssistHero() => true;

    public void CreateAssitHero(int role) => GameLogic.Release.Mode.CreatePlayerForAssist(role);
}
