/*
 * Makes a mastery from each argument at install and hands it the actor and its text; a bad entry
 * is reported and the loop goes on.
 */
namespace Kilnheart;

/// <summary>Masteries. Args: texts such as "101:data".</summary>
public sealed class SkillAlone1069 : SkillAloneBase
{
    const int NumberLength = 3;

    protected override void OnInstall()
    {
        for (int i = 0; i < m_SkillData.Args.Length; i++)
        {
            string entry = m_SkillData.Args[i];
            // "101:data" makes SkillMastery101 and passes it "data"; "101:" is too short and gives
            // null.
            var mastery =
                entry.Length > NumberLength + 1
                    ? Names.Make<SkillMasteryBase>("SkillMastery" + entry[..NumberLength])
                    : null;
            if (mastery == null)
                SdkManager.Bugly_Report(ClassName, $"SkillID:{m_SkillData.SkillID} args[{i}]:{entry} is invalid.");
            else
                mastery.Init(m_Entity, entry[(NumberLength + 1)..]);
        }
    }
}
