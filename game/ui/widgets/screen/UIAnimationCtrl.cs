/*
 * Each enabling starts a coroutine that plays FirstShow, rests in Idle for waitLength seconds,
 * then goes on with a show picked at random. Enabled and PlayShowAni store the length of their
 * clip in needTime, and the coroutine waits that long before the next rest. The effects class only
 * switches nodes on and off by index, and starts with all of them off.
 */
using Engine.Animation;

namespace Kilnheart;

/// <summary>A hero in a window: shows off, stands a while, shows off in another way.</summary>
public sealed class UIAnimationCtrl : Component
{
    const string FirstShow = "UI_SHOW1";
    const string Idle = "UI_idle";
    static readonly string[] animationName = [FirstShow, "UI_zhanshi2", "UI_zhanshi3", "UI_zhanshi4"];

    ClipPlayer? animation;
    StatePlayer? animator;
    float needTime = 5;
    const float waitLength = 5;

    protected override void Created()
    {
        animation = Get<ClipPlayer>();
        animator = Get<StatePlayer>();
    }

    protected override void Enabled()
    {
        needTime = LengthOf(FirstShow);
        // If neither player gives a length above 0, the loop doesn't start.
        if (needTime > 0)
            this.Run(ShowAndRest());
    }

    IEnumerator<Wait> ShowAndRest()
    {
        yield return Wait.Frame; // the players beside this one are switched on by then
        Play(FirstShow);
        while (true)
        {
            // Read anew on each round, so the wait fits the show that PlayShowAni has just picked.
            yield return Wait.Seconds(needTime);
            ShowWeapon("RightWeapon");
            ShowWeapon("LeftWeapon");
            Play(Idle);
            yield return Wait.Seconds(waitLength);
            PlayShowAni();
        }
    }

    public void PlayShowAni()
    {
        var clip = animationName[GameLogic.Random(0, animationName.Length)];
        Play(clip);
        needTime = LengthOf(clip);
    }

    public void PlayIdleAni() { }

    void Play(string clip)
    {
        animation?.CrossFade(clip);
        if (animator?.Has(clip) == true)
            animator.Play(clip);
    }

    /// <summary>
    /// A missing clip player, or a length of 0 from it, falls through to the state player, and
    /// without that to 0.
    /// </summary>
    float LengthOf(string clip) =>
        animation?.LengthOf(clip) is > 0 and var length ? length : animator?.LengthOf(clip) ?? 0;

    // Some shows put the weapon away.
    void ShowWeapon(string hand)
    {
        // Takes the hand's first child only; a hand that is missing or empty is passed over.
        if (Node.FindBelow(hand) is { Children: [var weapon, ..] })
            weapon.Active = true;
    }
}

/// <summary>Effects that such a show may call for.</summary>
public sealed class UIAnimationEffectCtrl : Component
{
    public Node[] obj_Effects = [];

    protected override void Enabled() => CloseAll();

    public void PlayEffect(int id) => obj_Effects[id].Active = true;

    public void CloseCurrentEffect(int id) => obj_Effects[id].Active = false;

    public void CloseAll()
    {
        foreach (var effect in obj_Effects)
            effect.Active = false;
    }
}
