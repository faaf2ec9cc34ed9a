using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The hero's experience bar. A level-up is announced when the bar has filled, not when the data changes.</summary>
public sealed class BattleExpCtrl : Component
{
    const float SecondsBeforeShown = .5f;
    const float ShakeUnits = 2;

    public Label Text_Level = null!;
    public ClipPlayer Ani_Exp = null!;
    public Progress Exp_BG = null!;

    int shownLevel;
    bool hasArrived;
    bool wanted = true;

    /// <summary>False in a challenge without experience: the bar then stays hidden.</summary>
    public bool bDropExp { get; private set; } = true;

    public void Init()
    {
        var hero = GameLogic.Self!.m_EntityData;
        SetLevel(hero.GetLevel());
        Exp_BG.Share = hero.GetCurrentExpPercent();
        this.After(SecondsBeforeShown, Arrive);
    }

    public void ExpUP(ProgressAniManager driver) => driver.SetUpdate(OnProgress);

    public void SetDropExp(bool drops) => bDropExp = drops;

    /// <summary>Moves the bar clear of a notch in the screen.</summary>
    public void SetFringe() => Ani_Exp.Node.MakeRect().Place += new Vector2(0, PlatformHelper.GetFringeHeight());

    public void Show(bool show)
    {
        wanted = show;
        bool visible = show && hasArrived && bDropExp;
        if (Ani_Exp.Node.Active == visible)
            return;
        Ani_Exp.Node.Active = visible;
        if (visible)
            Ani_Exp.PlayAnew("HeroExpShow");
    }

    public void OnLanguageChange()
    {
        bool isHighest = shownLevel == GameLogic.Self?.m_EntityData.MaxLevel;
        Text_Level.Text = isHighest ? Say("EquipUI_MaxLevel") : $"{Texts.Level} {shownLevel}";
    }

    void Arrive()
    {
        hasArrived = true;
        Show(wanted);
    }

    void SetLevel(int level)
    {
        if (level == shownLevel)
            return;
        shownLevel = level;
        LocalSave.Instance.nowLevel = level;
        OnLanguageChange();
    }

    void OnProgress(ProgressAniManager.ProgressTransfer step)
    {
        SetLevel(step.currentlevel);
        Exp_BG.Share = step.percent;
        Exp_BG.Node.MakeRect().Place = step.isend ? Vector2.Zero : new(Shake(), Shake());
        if (step.islevelup)
            Facade.Instance.SendNotification(NotifyConst.BATTLE_LEVEL_UP);
    }

    static float Shake() => MathQel.RandomSymbol() * ShakeUnits;
}
