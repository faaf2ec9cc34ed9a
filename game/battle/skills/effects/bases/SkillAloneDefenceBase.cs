namespace Kilnheart;

/// <summary>An object that defends the actor until it is spent. The next one comes some seconds later.</summary>
public abstract class SkillAloneDefenceBase : SkillAloneBase
{
    bool stands;
    int cd;
    int curCd;

    protected abstract bool IsSpent { get; }
    protected abstract void CreateDefence();
    protected abstract void RemoveDefence();

    /// <param name="seconds">Until the next one, from the second in which it is seen to be spent.</param>
    protected void StartDefending(int seconds)
    {
        cd = seconds;
        Renew();
        Every(1, Tick);
    }

    protected override void OnUninstall()
    {
        if (stands)
            RemoveDefence();
    }

    void Renew()
    {
        CreateDefence();
        stands = true;
        curCd = cd;
    }

    void Tick()
    {
        if (stands && IsSpent)
        {
            stands = false;
            RemoveDefence();
        }
        else if (!stands)
        {
            Debugger.Log($"{curCd}");
            if (--curCd <= 0)
                Renew();
        }
    }
}
