using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Lets the animator beside a toggle follow it: the flag "IsOn".</summary>
public sealed class ToggleCtrl : Component
{
    const string ISON_TRIGGER = "IsOn";

    bool m_UseAnimation = true;

    public Toggle? toggle => field ??= Get<Toggle>();
    public StatePlayer? animator => field ??= Get<StatePlayer>();

    [Stored]
    public bool useAnimation
    {
        get => m_UseAnimation;
        set
        {
            m_UseAnimation = value;
            if (animator != null)
                animator.On = value;
        }
    }

    protected override void Created()
    {
        if (animator != null)
            animator.Unscaled = true;
        if (toggle != null)
            toggle.Changed += Follow;
    }

    // Shown anew it stands as it is, instead of moving there.
    protected override void Enabled()
    {
        if (!m_UseAnimation || animator == null || toggle == null)
            return;
        if (!animator.Running)
        {
            animator.On = false;
            animator.On = true;
        } // it may come after this component
        animator.SetFlag(ISON_TRIGGER, toggle.IsOn);
        animator.Play(animator.State, 1);
    }

    void Follow(bool on)
    {
        if (m_UseAnimation)
            animator?.SetFlag(ISON_TRIGGER, on);
    }
}
