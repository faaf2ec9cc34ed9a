using Engine.Input;

namespace Kilnheart;

// What the buttons of the treasures do. Their window has checked and taken the energy; a fallen hero does nothing.
public sealed partial class EntityHero
{
    const int BoonSound = 5000016;
    const float ProtectedSeconds = 1;
    const float LightBladeDelaySeconds = .2f;
    const float LightBladeSearchRange = 100;
    const float LightBladeHeight = 5;
    const float IceVolleySeconds = .1f;
    const int IceVolleys = 5;
    const int IceSpikesPerVolley = 2;
    const int Fighters = 2;
    const float FighterSeconds = 100;

    /// <summary>How far to the sides, and ahead or behind, a blade of light without a target may come down.</summary>
    public int rangX;
    public int rangZ;

    public void ShowHpSkillEffect(long add)
    {
        if (!DoSkillState())
            return;
        PlaySkillEffect("Effect/Getskill/XueLangYa_new");
        AddHp(add);
    }

    public void ShowMonestSkill()
    {
        if (!DoSkillState())
            return;
        GameLogic.Sound?.PlayBattleSpecial(BoonSound, position);
        SummonFighters(FighterSeconds);
    }

    /// <summary>They stand beside the hero, and fight for so many seconds.</summary>
    public void SummonFighters(float seconds)
    {
        for (int i = 0; i < Fighters; i++)
            CreatePartBody(EntityPartBodyBase.FighterId, position + Vector3.UnitX * i, seconds)
                ?.SetEntityType(EntityType.PartBody);
    }

    public void ShowLightSkillEffect()
    {
        if (!DoSkillState())
            return;
        PlaySkillEffect("Effect/Getskill/SkillLightBlade", LightBladeHeight);
        var opponents = GameLogic.Entities.GetRoundSelfEntities(this, LightBladeSearchRange, sameteam: false);
        var point = opponents.Count > 0 ? opponents[0].position : position;
        mAction.AddActionWaitDelegate(LightBladeDelaySeconds, () => m_Weapon?.DoLightBladeSkill(point, rangX, rangZ));
    }

    public void ShowIceSkillEffect()
    {
        if (!DoSkillState())
            return;
        PlaySkillEffect("Effect/Getskill/SkillIceEffect");
        foreach (int volley in Enumerable.Range(0, IceVolleys))
            mAction.AddActionWaitDelegate(IceVolleySeconds, () => FireIceVolley(volley));
    }

    public void ShowFightSkillEffect()
    {
        if (!DoSkillState())
            return;
        PlaySkillEffect("Effect/Getskill/SkillFightEffect");
        m_Weapon?.DoSkillFight();
    }

    public void ShowRoleSkillEffect()
    {
        if (GetIsDead())
            return;
        PlaySkillEffect("Effect/Getskill/AddHp");
        GameLogic.Sound?.PlayBattleSpecial(BoonSound, position);
    }

    /// <summary>Each volley knows its row, so that a second use cannot run the count past the body's points.</summary>
    void FireIceVolley(int volley)
    {
        m_Weapon?.posZnum = volley;
        m_Weapon?.DoSKillSpecial(IceVolleys, IceSpikesPerVolley, m_Body.tran_points);
    }

    /// <summary>Strikes a pose, and is safe for a moment. False for a fallen hero.</summary>
    bool DoSkillState()
    {
        if (GetIsDead())
            return false;
        m_AniCtrl.SendEvent(AnimationCtrlBase.Skill, force: true);
        m_EntityData.Modify_Invincible(true);
        Tweens.Sequence(this).Unscaled().Wait(ProtectedSeconds).Call(() => m_EntityData.Modify_Invincible(false));
        return true;
    }

    /// <summary>The effect stays where it was played.</summary>
    void PlaySkillEffect(string path, float height = 0)
    {
        var effect = GameLogic.PlayEffect(path, m_Body.FootMask.Position + Vector3.UnitY * height);
        effect?.Angles = new Vector3(0, GameLogic.Random(0f, 360f), 0);
    }

#if DEBUG
    partial void UpdateTestKeys()
    {
        if (Controls.Down(Keys.D1))
            ShowLightSkillEffect();
        if (Controls.Down(Keys.D2))
            ShowIceSkillEffect();
        if (Controls.Down(Keys.D3))
            ShowFightSkillEffect();
        if (Controls.Down(Keys.D4))
            ShowMonestSkill();
        if (Controls.Down(Keys.D0))
            CloseAttack = !CloseAttack;
    }
#endif
}
