namespace Kilnheart;

public sealed class GameTurnTableMediator() : MediatorBase("GameTurnTableUIPanel");

public sealed class GameTurnTableExample() : RunExample(WindowID.WindowID_GameTurnTable);

/// <summary>The wheel of fortune: one spin for experience or a skill. While the day has extra spins left, their wheel follows.</summary>
public sealed class GameTurnTableUICtrl() : WheelUICtrl(WindowID.WindowID_GameTurnTable)
{
    const int MostRedraws = 100;
    const float SlideSeconds = .5f;

    /// <summary>Skills with more shots are too strong to be given away.</summary>
    static readonly string[] extraShots =
    [
        "BulletForward",
        "BulletBackward",
        "BulletContinue",
        "BulletForSide",
        "BulletSide",
    ];

    /// <summary>Both wheels, side by side.</summary>
    public Node gameturnparent = null!;
    public AdTurnTableCtrl mAdTurnCtrl = null!;

    string ExtraOffer => $"{OfferName} extra";

    public override void OnInit()
    {
        base.OnInit();
        mAdTurnCtrl.onClickClose = Leave;
        mAdTurnCtrl.Done = Answer;
    }

    protected override bool Begin(EntityHero hero)
    {
        gameturnparent.MakeRect().Place = Vector2.Zero;
        mAdTurnCtrl.Node.Active = false;
        return base.Begin(hero);
    }

    protected override List<TurnTableData> DrawPrizes(EntityHero hero)
    {
        float levelExp = Tables.Exp_exp.GetBeanById(hero.m_EntityData.GetLevel())?.Exp ?? 0;
        TurnTableData Exp(TurnTableType size, float least, float most) =>
            new(size, (long)(levelExp * GameLogic.Random(least, most)));

        int eventId = GameLogic.Release.Form.GetRandomID(GameFormManager.GameTurntable);
        int eventSkill = Tables.Room_eventgameturn.GetBeanById(eventId)?.GetID ?? 0;
        return
        [
            Exp(TurnTableType.ExpBig, .4f, .6f),
            Exp(TurnTableType.ExpSmall, .1f, .3f),
            Exp(TurnTableType.ExpSmall, .1f, .3f),
            new(TurnTableType.HPAdd, EventAngelUICtrl.HealSkill),
            SkillPrize(TurnTableType.PlayerSkill, DrawSkill(hero, besides: eventSkill)),
            SkillPrize(TurnTableType.EventSkill, eventSkill),
        ];
    }

    protected override void Answer()
    {
        base.Answer();
        Save.BattleIn_EndOffer(ExtraOffer);
    }

    protected override void OnGranted()
    {
        if (!AdTurnTableCtrl.IsOffered(ExtraOffer))
            base.OnGranted();
    }

    protected override void OnTurnEnd()
    {
        if (!AdTurnTableCtrl.IsOffered(ExtraOffer))
        {
            Leave();
            return;
        }
        SdkManager.send_event_ad(ADSource.eTurntable, "SHOW", coins: 0, gems: 0, result: "", reason: "");
        mAdTurnCtrl.Open(ExtraOffer, Chapter);
        Tweens
            .Sequence(this)
            .Unscaled()
            .Wait(SlideSeconds)
            .Then(gameturnparent.PlaceXTo(-mAdTurnCtrl.Node.MakeRect().Place.X, SlideSeconds).Ease(Ease.BackOut))
            .Call(ShowCurrency)
            .Call(mAdTurnCtrl.Begin);
    }

    static TurnTableData SkillPrize(TurnTableType type, int skill) =>
        Tables.Skill_skill.GetBeanById(skill) == null ? TurnTableData.Empty : new(type, skill);

    /// <param name="besides">The wheel's other skill: a lucky hero may win both.</param>
    static int DrawSkill(EntityHero hero, int besides)
    {
        int skill = hero.GetRandomSkill();
        for (int redraws = 0; redraws < MostRedraws && (skill == besides || !SuitsWheel(skill)); redraws++)
            skill = hero.GetRandomSkill();
        return skill;
    }

    static bool SuitsWheel(int skill) =>
        !Tables.Skill_slotin.IsWeaponSkillID(skill)
        && Tables.Skill_skill.GetBeanById(skill) is { } row
        && !row.Attributes.Any(static text => extraShots.Contains(Goods_goods.GetGoodData(text).goodType));
}
