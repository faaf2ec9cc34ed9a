/*
 * UseCurrency and GetCurrency only send a notification; the open bar answers it by calling
 * UseAction with its own icon as the start or the end. UseAction bursts a few icons out and flies
 * them over in one sequence. The list of flying icons is also the busy mark: it fills at the
 * launch and is emptied on landing or by DeInit, which lets the next flight begin.
 */
using Engine.Interface;

namespace Kilnheart;

// Flights between the open currency bar and a point of the screen. They credit nothing.
public sealed partial class CurrencyFlyCtrl
{
    public readonly record struct CurrencyUseStruct(CurrencyType type, long count, Vector3 endpos, Action? callback);

    public readonly record struct CurrencyGetStruct(CurrencyType type, long count, Vector3 startpos);

    const int MostBarIcons = 10;
    const int FlightCurve = 100008;

    readonly List<Node> flying = [];
    Tween? flight;

    /// <param name="callback">Runs when all icons have landed.</param>
    public static void UseCurrency(CurrencyType type, long count, Vector3 endpos, Action? callback) =>
        Facade.Instance.SendNotification(
            NotifyConst.UI_Currency.UseCurrency,
            new CurrencyUseStruct(type, count, endpos, callback)
        );

    public static void GetCurrency(CurrencyType type, int count, Vector3 startpos) =>
        Facade.Instance.SendNotification(
            NotifyConst.UI_Currency.GetCurrency,
            new CurrencyGetStruct(type, count, startpos)
        );

    /// <summary>While one flight is under way, another is dropped together with its callback.</summary>
    public void UseAction(
        CurrencyType type,
        Node parent,
        Vector3 startpos,
        Vector3 endpos,
        long count,
        Action? callback
    )
    {
        if (flying.Count > 0 || TemplateOf(type) is not { } template)
            return;
        flight = Tweens.Sequence(parent);
        // A count of 3 makes 3 icons, 500 makes 10, and 0 still makes one.
        for (int i = 0; i < Math.Clamp(count, 1, MostBarIcons); i++)
        {
            var icon = MakeIcon(template, parent, startpos);
            flying.Add(icon);
            // All icons start at time 0 and differ only by their random durations, so the slowest
            // one sets the length.
            flight.At(0, BurstAndFly(icon, startpos, endpos));
        }
        flight.Call(() =>
        {
            // The icons are cleared before the callback runs, so a flight started from the
            // callback is not dropped.
            RemoveIcons();
            callback?.Invoke();
        });
    }

    public void DeInit()
    {
        // The tween moves these icons, so it is stopped before they are destroyed.
        flight?.Kill();
        RemoveIcons();
    }

    void RemoveIcons()
    {
        foreach (var icon in flying)
            icon.Destroy();
        flying.Clear();
    }

    static Tween BurstAndFly(Node icon, Vector3 start, Vector3 end)
    {
        const float BurstRange = 70;
        const float RestSeconds = .1f;
        const float FadeSeconds = .3f;
        var curve = LocalModelManager.Instance.Curve_curve.GetCurve(FlightCurve);
        var burst = Scatter(start, BurstRange);
        icon.Get<Group>()!.Opacity = 0;
        // Burst and rest together take .5 to .8 seconds and the flight .6 to .9, so an icon lands
        // after 1.1 to 1.7 seconds.
        return Move(start, burst, GameLogic.Random(.5f, .8f) - RestSeconds)
            .Wait(RestSeconds)
            .Then(Move(burst, end, GameLogic.Random(.6f, .9f)))
            .Call(() => icon.Active = false)
            .At(GameLogic.Random(0, .2f), icon.FadeTo(1, FadeSeconds));

        // The tween runs linearly from 0 to 1 because the curve already shapes the pace.
        Tween Move(Vector3 from, Vector3 to, float seconds) =>
            Tweens
                .To(static () => 0f, share => icon.Position = Vector3.Lerp(from, to, curve.At(share)), 1, seconds)
                .Ease(Ease.Linear);
    }
}
