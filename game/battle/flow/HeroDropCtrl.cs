namespace Kilnheart;

/// <summary>Lets the hero fall into the first room, then hands it to the player and makes the opening offer.</summary>
public sealed class HeroDropCtrl : Component
{
    /// <summary>From the set-up of the run until the player steers.</summary>
    public const float Seconds = HoverSeconds + FallSeconds + LandingSeconds;

    const float StartHeight = 32.5f;
    const float HoverSeconds = .2f;
    const float FallSeconds = .32f;
    const float LandingSeconds = .6f;
    const int FallCurve = 100007;
    const int LandingSound = 5000005;

    /// <summary>A newcomer who has walked this far has read how to.</summary>
    const float FirstSteps = 2;

    public void StartDrop(EntityHero hero) => this.Run(Drop(hero));

    IEnumerator<Wait> Drop(EntityHero hero)
    {
        var curve = LocalModelManager.Instance.Curve_curve.GetCurve(FallCurve);
        yield return Wait.Frame;
        Lift(hero, StartHeight);
        yield return Wait.Seconds(HoverSeconds);
        for (float seconds = 0; seconds < FallSeconds; seconds += Clock.Delta)
        {
            Lift(hero, StartHeight * curve.At(seconds / FallSeconds));
            yield return Wait.Frame;
        }
        Land(hero);
        yield return Wait.Seconds(LandingSeconds);

        GameLogic.Release.Game.ShowJoy(true);
        GameLogic.Release.Game.SetRunning();
        TakeUpRun(hero);
        if (hero.GetIsDead())
        {
            yield return Wait.Until(() => !hero.GetIsDead());
            RepeatChoice(); // only a standing hero's is written down
        }
        if (LocalSave.Instance.BattleIn_IsOpeningDue() && GameLogic.BattleData.GetMode() == GameMode.eLevel)
            MakeOffer(hero);

        if (LocalSave.Instance.BattleIn_IsFirstSkillOffered())
        {
            if (GameLogic.Hold.Guide.IsTutorialRun())
                yield return FirstStepsOf(hero);
            WindowUI.ShowWindow(WindowID.WindowID_FirstAd);
        }
        Destroy();
    }

    /// <summary>He need not stand: beyond the first door the offer would take him the steering in a fight.</summary>
    static Wait FirstStepsOf(EntityHero hero)
    {
        var start = hero.position;
        return Wait.Until(() => Vector3.Distance(hero.position, start) > FirstSteps);
    }

    static void TakeUpRun(EntityHero hero)
    {
        var save = LocalSave.Instance;
        if (!save.BattleIn_GetIn())
            return;
        save.BattleIn_RestoreBody();
        if (save.BattleIn_IsFallen())
            hero.FallAgain();
        if (hero.GetIsDead())
            return;
        RepeatChoice();
        save.BattleIn_UpdateIn();
        save.BattleIn_SetFallen(false); // something may have saved him this time
        GameLogic.BattleData.PickUpRest(hero);
        save.BattleIn_UpdatePickups([], []); // a wave that begins anew is not cleared, and records none by itself
    }

    static void Lift(EntityHero hero, float height) => hero.SetPosition(hero.position with { Y = height });

    static void Land(EntityHero hero)
    {
        Lift(hero, 0);
        GameLogic.EffectGet("Effect/Smoke/Smoke")?.Position = hero.position;
        GameLogic.EffectGet("Game/Player/wave")?.Position = hero.position;
        GameLogic.Sound?.PlayBattleSpecial(LandingSound, Vector3.Zero);
        GameNode.CameraShake(CameraShakeType.FirstDrop);
    }

    /// <summary>What the player was choosing when the run stopped.</summary>
    static void RepeatChoice()
    {
        var save = LocalSave.Instance;
        if (save.BattleIn_GetLevelUpSkills() != null)
            ChooseSkillProxy.Open((ChooseSkillProxy.ChooseSkillType)save.BattleIn_GetLevelUpType());
    }

    static void MakeOffer(EntityHero hero)
    {
        LocalSave.Instance.BattleIn_EndOpening();
        if (VideoPlace.FirstSkill.IsOffered())
            LocalSave.Instance.BattleIn_OfferFirstSkill(true);
        else if (hero.m_EntityData.attribute.ExtraSkill.Value > 0)
            ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eFirst);
    }
}
