namespace Kilnheart;

public sealed class ChooseSkillProxy(ChooseSkillProxy.Transfer data) : Proxy(nameof(ChooseSkillProxy), data)
{
    public enum ChooseSkillType
    {
        /// <summary>After a level-up.</summary>
        eLevel,

        /// <summary>At the start of a run.</summary>
        eFirst,

        /// <summary>
        /// For a skill that the hero has thrown into the wishing pool. It is like a level-up's, but takes the place of none that
        /// is still due.
        /// </summary>
        eWish,
    }

    public sealed class Transfer
    {
        public ChooseSkillType type;
    }

    /// <summary>Opens the skill choice.</summary>
    public static void Open(ChooseSkillType type)
    {
        Kilnheart.Facade.Instance.RegisterProxy(new ChooseSkillProxy(new() { type = type }));
        WindowUI.ShowWindow(WindowID.WindowID_ChooseSkill);
    }
}
