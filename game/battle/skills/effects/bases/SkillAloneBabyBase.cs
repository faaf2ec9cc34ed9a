namespace Kilnheart;

/// <summary>An effect that brings a pet, for as long as it is installed.</summary>
public abstract class SkillAloneBabyBase : SkillAloneBase
{
    protected EntityBabyBase? baby { get; private set; }

    /// <param name="args">The install arguments, with which a twin of this pet is made.</param>
    protected void BringBaby(int babyID, object[] args)
    {
        if (babyID == 0)
        {
            SdkManager.Bugly_Report(nameof(SkillAloneBabyBase), $"OnInstall SkillAlone {ClassID} baby is null");
            return;
        }
        baby = CreateBaby(babyID);
        if (baby == null)
            return;
        baby.SetParent(m_Entity);
        baby.Init(babyID);
        Data.AddBaby(baby);
        m_Entity.AddBabySkillID(m_SkillData.SkillID, args);
        baby.UpdateSkillIds();
    }

    protected override void OnUninstall()
    {
        if (baby == null)
            return;
        m_Entity.RemoveBabySkillID(m_SkillData.SkillID);
        Data.RemoveBaby(baby);
        if (baby.Exists())
            GameLogic.Entities.RemoveBaby(baby);
    }
}
