namespace Kilnheart;

/// <summary>
/// If there is a pet at the install: now and then the next shot of any pet carries a debuff. Args: the debuff,
/// interval.
/// </summary>
public sealed class SkillAlone1099 : SkillAloneBase
{
    int BuffId;

    protected override void OnInstall()
    {
        BuffId = IntArg(0);
        if (GameLogic.Entities.GetBaby())
            Every(IntervalArg(1), Charge);
    }

    protected override void OnUninstall() => GameLogic.PetCanSpecialBuff = false;

    void Charge()
    {
        GameLogic.PetCanSpecialBuff = true;
        GameLogic.PetBuffId = BuffId;
    }
}
