using Engine.Animation;
using Engine.Assets;
using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// Shows gains and spends. Callers change the real gold and diamonds themselves; the gain displays here credit the
/// numbers that the currency bar shows, and for energy the real count.
/// </summary>
public sealed partial class CurrencyFlyCtrl
{
    const int MostIcons = 20;

    /// <summary>Shows the gain in the reward pop-up and credits it at once.</summary>
    public static void PlayGet(CurrencyType type, long allcount, Action? onFinish = null)
    {
        WindowUI.ShowRewardSimple([new(PropType.eCurrency, (int)type, (int)Math.Min(allcount, int.MaxValue))]);
        Credit(type, allcount);
        onFinish?.Invoke();
    }

    /// <summary>Shows the gain as a flight, where a pop-up would be in the way.</summary>
    public static void PlayGet(
        CurrencyType type,
        long allcount,
        Vector3 startpos,
        Vector3 endpos,
        Action<long>? OnOverOne,
        Action? onFinish,
        bool mask
    ) => PlayFlyAnimation(type, allcount, startpos, endpos, OnOverOne, onFinish, mask);

    /// <summary>Icons burst out of the start and fly to the end; each credits its share when it lands.</summary>
    /// <param name="OnOverOne">Told of each share.</param>
    /// <param name="onFinish">Runs when the last icon has appeared, before the icons land.</param>
    /// <param name="mask">Keeps touches away until then.</param>
    public static void PlayFlyAnimation(
        CurrencyType type,
        long allcount,
        Vector3 startpos,
        Vector3 endpos,
        Action<long>? OnOverOne,
        Action? onFinish,
        bool mask
    )
    {
        const float SecondsApart = .03f;
        const float BurstSeconds = .2f;
        const float FadeSeconds = .4f;
        const float FlySeconds = .7f;
        if (allcount <= 0 || TemplateOf(type) is not { } template)
            return;
        if (mask)
            WindowUI.ShowMask(true);

        int icons = (int)Math.Min(allcount, MostIcons);
        var start = startpos with { Z = 0 };
        var end = endpos with { Z = 0 };
        for (int i = 0; i < icons; i++)
        {
            long share = allcount * (i + 1) / icons - allcount * i / icons;
            var icon = MakeIcon(template, GameNode.m_Front3, start);
            icon.Get<Group>()!.Opacity = 0;
            Tweens
                .Sequence(icon)
                .Unscaled()
                .Wait(i * SecondsApart)
                .Then(icon.FadeTo(1, FadeSeconds))
                .And(icon.MoveTo(Scatter(start, GameLogic.Width / 7f), BurstSeconds))
                .Then(icon.MoveTo(end, FlySeconds).Ease(Ease.BackIn))
                .Call(() =>
                {
                    icon.Destroy();
                    SoundUIType.eCoin.Play();
                    Credit(type, share);
                    OnOverOne?.Invoke(share);
                });
        }
        Tweens
            .Wait((icons - 1) * SecondsApart + FadeSeconds)
            .Unscaled()
            .Call(() =>
            {
                if (mask)
                    WindowUI.ShowMask(false);
                onFinish?.Invoke();
            });
    }

    /// <summary>One energy sign flies to what it pays for; touches wait until it is there.</summary>
    public static void PlayKeyUse(Vector3 startpos, Vector3 endpos, Action? onFinish)
    {
        const float Seconds = 1;
        WindowUI.ShowMask(true);
        var icon = MakeIcon(TemplateOf(CurrencyType.Key)!, GameNode.m_FrontEvent, startpos);
        icon.MoveTo(endpos, Seconds)
            .Unscaled()
            .Call(() =>
            {
                WindowUI.ShowMask(false);
                icon.Destroy();
                onFinish?.Invoke();
            });
    }

    static void Credit(CurrencyType type, long amount)
    {
        if (type == CurrencyType.Gold)
            LocalSave.Instance.Modify_ShowGold(amount);
        else if (type == CurrencyType.Diamond)
            LocalSave.Instance.Modify_ShowDiamond(amount);
        else if (type == CurrencyType.Key)
            LocalSave.Instance.Modify_Key(amount, over: true);
    }

    static string? TemplateOf(CurrencyType type) =>
        type switch
        {
            CurrencyType.Gold or CurrencyType.BattleGold => "UIPanel/CurrencyUI/CurrencyFly_Gold",
            CurrencyType.Diamond or CurrencyType.BattleDiamond => "UIPanel/CurrencyUI/CurrencyFly_Diamond",
            CurrencyType.Key => "UIPanel/CurrencyUI/CurrencyFly_Key",
            CurrencyType.LevelExp => "UIPanel/CurrencyUI/CurrencyFly_LevelExp",
            _ => null,
        };

    static Node MakeIcon(string template, Node parent, Vector3 position)
    {
        var icon = Template.Make(template, parent)!;
        icon.Position = position;
        if (icon.GetBelow<ClipPlayer>()?["CurrencyFlyRotate"] is { } spin)
            spin.Time = GameLogic.Random(0, spin.Length);
        return icon;
    }

    static Vector3 Scatter(Vector3 middle, float range) =>
        middle + new Vector3(GameLogic.Random(-range, range), GameLogic.Random(-range, range), 0);
}
