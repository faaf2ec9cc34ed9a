namespace Kilnheart;

/// <summary>Reach the last door, however long it takes.</summary>
public sealed class ChallengeMode104 : ChallengeModeBase
{
    public override string GetSuccessString() => Say("通关");
}
