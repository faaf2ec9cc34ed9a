/*
 * Shows a camp's skills and teaches them. InitUI fills the rows, a row's tap arrives in
 * OnClickSkill, which checks the rank, and Learn records the skill with both the camp and the
 * corps before it repaints.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class CampSkillLearnMediator() : MediatorBase("CampSkillPanel");

/// <summary>What a camp teaches, free of charge, to those of high enough rank. It becomes a skill of the corps.</summary>
public sealed class CampSkillUICtrl() : CampWindowCtrl(WindowID.WindowID_CampSkillLearn)
{
    const int LastTutorialStep = 2;

    public Label Text_Position = null!;
    public Label Text_Learnt = null!;
    public CampSkillItem[] Skill = [];

    protected override void InitUI()
    {
        Text_Title.Text = Say("阵营技能");
        Text_Position.Text = Camps.RankCaption(Camp);
        Text_Learnt.Text = Camps.Caption("Camp_HaveLearn", $"{Camp.LearnSkill.Count}/{Camp.Skill.Count}");
        // Rows without a skill are hidden; skills beyond the number of rows are not shown.
        foreach (var (index, row) in Skill.Index())
        {
            row.Node.Active = index < Camp.Skill.Count;
            if (row.Node.Active)
                row.Init(Camp, Camp.Skill[index], OnClickSkill);
        }
        if (Skill[0].Button_Learn.Running)
            Camps.Tutorial.GoNext(1, Skill[0].Button_Learn.Node);
    }

    void OnClickSkill(CampSkillItem skill)
    {
        if (!Camp.LearnSkill.Contains(skill.Key))
        {
            if (Camp.NowPoisition < skill.NeededPosition)
            {
                Camps.Tip("Camp_Learn_Low");
                return;
            }
            Learn(skill);
        }
        // Reached after a lesson or for a skill already learnt, but not after a refusal for low
        // rank.
        Camps.Tutorial.CurrentOver(LastTutorialStep);
    }

    void Learn(CampSkillItem skill)
    {
        // The camp's list must hold the key before InitUI, which counts it and marks the row as
        // learnt.
        Camp.SkillLearn(skill.Key);
        Save.GetMercenarySkillInfo().AddOne(skill.SkillId, 1);
        SoundUIType.eReward.Play();
        Host.Rejoice();
        InitUI();
        Facade.Instance.SendNotification(NotifyConst.MainUI.UpdateCamp);
    }
}
