/*
 * Runs one treasure button through a battle. Init binds a treasure, or locks the button, and takes
 * up a cooldown kept in the run's record. Frame counts that down and refreshes glow, ring and
 * number, while a tap goes through Onclick, which checks, takes the energy, saves the new cooldown
 * and lets DoSkill choose the effect. IsReady is the shared test for both glow and tap.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The button of one treasure: a tap spends energy and fires its skill, and then it cools down.</summary>
public sealed class BattelSkillUIItem : Component
{
    enum SkillType
    {
        /// <summary>
        /// Cast from the table's skillType, so the order matters: counting from 1, Lightning is 3.
        /// </summary>
        Heal = 1,
        Summon,
        Lightning,
        Ice,
        Fight,
    }

    const int TestAmount = 50;

    /// <summary>Of its answers: between the energy bar and the floor, where they hide nobody.</summary>
    const float AnswerHeight = 185;

    public ButtonCtrl btn_onclick = null!;
    public Node obj_lock = null!;
    public Node obj_unlock = null!;
    public Node obj_cdIng = null!;

    /// <summary>Shines while a tap would fire the skill.</summary>
    public Node Glow = null!;
    public Image img_icon = null!;
    public Image img_cd = null!;
    public Label txt_cd = null!;

    readonly HeroTreasureSkill heroSkill = new();
    Treasure_Treasure? curdata;
    Action? onUsed;
    float cooldownLeft;
    /// <summary>
    /// The whole second last written to txt_cd, so that the text changes once a second and not in
    /// each frame.
    /// </summary>
    int shownSeconds;

    /// <summary>
    /// Without a hero the energy is null, and the comparison with the cost yields false.
    /// </summary>
    public bool IsReady =>
        curdata != null && cooldownLeft <= 0 && GameLogic.Self?.m_EntityData.CurrentMp >= curdata.costEnery;

    public void Init(Treasure_Treasure? treasure, Action onUsed)
    {
        // A row with id 0 counts as an empty slot, just like null.
        curdata = treasure is { id: not 0 } ? treasure : null;
        this.onUsed = onUsed;
        btn_onclick.onClick = Onclick;
        obj_lock.Active = curdata == null;
        obj_unlock.Active = curdata != null;
        if (curdata == null)
            return;
        img_icon.Sprite = SpriteManager.GetCharUI(curdata.icon_Name);
        // The record holds the game second at which the treasure is ready again. Ready at 120 and
        // now at 112 leaves 8; a moment already past gives 0, and no wait exceeds the full
        // cooldown.
        int secondsLeft = LocalSave.Instance.BattleIn_GetTreasureReady(curdata.id) - GameLogic.BattleData.GetGameTime();
        cooldownLeft = Math.Clamp(secondsLeft, 0, curdata.cdTime);
    }

    /// <summary>Gives a set of attributes what the owned treasures grant the current hero, or takes it back.</summary>
    public static void InitRoleTreasure(EntityAttributeBase attribute, bool isAdd)
    {
        var treasures = LocalModelManager.Instance.MercenarySkill_MercenarySkillModel;
        // Adding and taking back differ only in the texts that isAdd selects; each is applied in
        // the same way.
        foreach (string text in treasures.GetRoleAttributes(LocalSave.Instance.CurRole, isAdd))
            attribute.Excute(text);
    }

    /// <summary>For testers.</summary>
    public static void Test() => GameLogic.BattleData.AddEnery(TestAmount);

    /// <summary>For testers.</summary>
    public static void TestAddHp() => GameLogic.Self?.AddHp(TestAmount);

    protected override void Frame()
    {
        cooldownLeft = Math.Max(0, cooldownLeft - Clock.Delta);
        Glow.Active = IsReady;
        obj_cdIng.Active = cooldownLeft > 0;
        if (!obj_cdIng.Active)
            return;
        img_cd.Amount = cooldownLeft / curdata!.cdTime;
        if ((int)cooldownLeft == shownSeconds)
            return;
        shownSeconds = (int)cooldownLeft;
        txt_cd.Text = shownSeconds.ToString();
    }

    void Onclick()
    {
        // While it cools down, or without a living hero, a tap gets no answer at all.
        if (cooldownLeft > 0 || GameLogic.Self is not { } hero || hero.GetIsDead())
            return;
        // Cooldown and missing hero are ruled out above, so once a treasure is there, not being
        // ready can only mean too little energy.
        if (curdata == null)
            TipsUIManager.Instance.Show(Say("未装备宝物"), AnswerHeight);
        else if (!IsReady)
            TipsUIManager.Instance.Show(Say("内力不足!需要{0}内力", curdata.costEnery), AnswerHeight);
        else
        {
            GameLogic.BattleData.AddEnery(-curdata.costEnery);
            cooldownLeft = curdata.cdTime;
            // Saved as a moment and not as a remainder, so Init can work out what is left from the
            // game time alone.
            int ready = GameLogic.BattleData.GetGameTime() + curdata.cdTime;
            LocalSave.Instance.BattleIn_UpdateTreasure(curdata.id, ready);
            DoSkill(hero, curdata);
            onUsed?.Invoke();
        }
    }

    void DoSkill(EntityHero hero, Treasure_Treasure treasure)
    {
        // A treasure tied to a role gives the hero's own skill, and its skillType isn't looked at.
        if (treasure.roleId > 0)
        {
            hero.ShowRoleSkillEffect();
            heroSkill.Give(hero);
            return;
        }
        switch ((SkillType)treasure.skillType)
        {
            case SkillType.Heal:
                // proptyNum is a share of the maximum health, and the cast drops the fraction:
                // 0.25 of 1001 heals 250.
                hero.ShowHpSkillEffect((long)(hero.m_EntityData.MaxHP * treasure.proptyNum));
                break;
            case SkillType.Summon:
                hero.ShowMonestSkill();
                break;
            case SkillType.Lightning:
                hero.ShowLightSkillEffect();
                break;
            case SkillType.Ice:
                hero.ShowIceSkillEffect();
                break;
            case SkillType.Fight:
                hero.ShowFightSkillEffect();
                break;
        }
    }
}
