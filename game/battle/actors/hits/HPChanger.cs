/*
 * Animates one number above an actor. Init chooses curves, lifetime, style and text, and LateFrame
 * then places it each frame until its time is up or it has been pushed too far, when its node goes
 * to GameLogic.EffectCache. The static list shown, kept by Enabled and Disabled, lets MakeWay
 * compare a number with the newer ones. Created has to find the TextView before Init can run.
 */
using Engine.Animation;
using Engine.Drawing;
using Engine.Text;

namespace Kilnheart;

/// <summary>A number that jumps out of whoever is hit or healed, rises and goes. A new one pushes older ones up.</summary>
public sealed class HPChanger : Component
{
    const int DriftFrames = 14;
    const int RiseCurve = 100013;
    const int ScaleCurve = 100014;
    const int AlphaCurve = 100015;
    const int CritRiseCurve = 100016;
    const int HeadShotRiseCurve = 100017;
    const int MostKeptTexts = 4096;

    /// <summary>Nobody can read more at once: a further one ends the oldest.</summary>
    const int MostShown = 20;

    /// <summary>A giant's numbers start at its chest: over its head they would be out of sight.</summary>
    const float HighestStart = 3.2f;

    /// <summary>The size to which a number pops before it settles.</summary>
    const float PoppedScale = 1.3f;

    // In layout units.
    const float LineHeight = 29;
    const float LetterWidth = 17;
    const float PushPerStep = 12;
    const float MostPush = 4 * LineHeight;

    static readonly Dictionary<(long, HitType, string Language), string> texts = [];

    /// <summary>The oldest first.</summary>
    static readonly List<HPChanger> shown = [];

    TextView text = null!;
    EntityBase m_Entity = null!;
    Vector3 anchor;
    Vector2 drift;
    Curve rise = null!;
    Curve scale = null!;
    Curve alpha = null!;
    double starttime;
    float lifetime;
    int frames;
    float width;

    /// <summary>Where it stands in the picture, and how far newer numbers have pushed it up, in layout units.</summary>
    Vector2 place;
    float pushed;

    public void Init(EntityBase entity, in HitStruct hs)
    {
        if (shown.Count > MostShown)
            GameLogic.EffectCache(shown[0].Node);
        var curves = LocalModelManager.Instance.Curve_curve;
        rise = curves.GetCurve(
            hs.type switch
            {
                HitType.HeadShot => HeadShotRiseCurve,
                HitType.Crit => CritRiseCurve,
                _ => RiseCurve,
            }
        );
        scale = curves.GetCurve(ScaleCurve);
        alpha = curves.GetCurve(AlphaCurve);
        lifetime = hs.type switch
        {
            HitType.Crit => .83f,
            HitType.HeadShot or HitType.HPMaxChange => 1.33f,
            _ => .6f,
        };
        m_Entity = entity;
        anchor = StartOver(entity);
        starttime = Updater.AliveTime;
        // Both only grow while the number lives, so each Init must start them from 0.
        frames = 0;
        pushed = 0;
        drift = new Vector2(GameLogic.Random(-50f, 50f), GameLogic.Random(0f, 30f));
        text.Style = StyleOf(hs, entity);
        text.Text = TextOf(hs);
        // Measured at the popped size, so that KeepOnScreen leaves room for the number at its
        // largest.
        width = text.Width * PoppedScale;
        // Places it at once, or it would stand wherever its node was until the next LateFrame.
        LateFrame();
    }

    protected override void Created() => text = Get<TextView>()!;

    /// <summary>
    /// Appending keeps the list in order of age, on which Init and MakeWay rely.
    /// </summary>
    protected override void Enabled() => shown.Add(this);

    protected override void Disabled() => shown.Remove(this);

    protected override void LateFrame()
    {
        float share = Clock.Since(starttime) / lifetime;
        if (share >= 1 || pushed > MostPush)
        {
            GameLogic.EffectCache(Node);
            return;
        }
        // Once the actor is gone the last anchor stays, and the number finishes its flight there.
        if (m_Entity.Exists())
            anchor = StartOver(m_Entity);
        // The drift counts frames, not time, and stands still while delta is 0: a drift of 50 has
        // reached 25 after 7 of the 14 frames.
        if (Updater.delta > 0 && frames < DriftFrames)
            frames++;
        var offset = drift * frames / DriftFrames + new Vector2(0, rise.At(share) + pushed);
        var wanted = Utils.World2Screen(anchor) + new Vector3(offset, 0);
        place = Utils.KeepOnScreen(wanted, width).AsVector2();
        // Only the sideways correction moves the number; the vertical one affects just the place
        // that MakeWay compares. MakeWay runs after offset is built, so a push is seen from the
        // next frame on.
        offset.X += place.X - wanted.X;
        MakeWay();
        offset /= SpriteView.LayoutPerUnit;
        // The vertical offset goes into world Z, stretched by DepthStretch, not into Y.
        Node.Position = anchor + new Vector3(offset.X, 0, offset.Y * Utils.DepthStretch);

        // Outlined letters are costly to blend, so a number shrinks away where it would fade.
        Node.LocalScale = new Vector3(scale.At(share) * MathQel.Clamp01(alpha.At(share)));
    }

    void MakeWay()
    {
        if (Updater.delta <= 0)
            return;
        // The loop runs from the newest back to this one, so only older numbers yield. The largest
        // overlap counts, not the sum. Standing 10 above a newer number gives 29 - 10 = 19, of
        // which 12 are moved now and the rest in later frames.
        float overlap = 0;
        for (int i = shown.Count - 1; i >= 0 && shown[i] != this; i--)
        {
            var away = place - shown[i].place;
            // Half the joint width of both texts: 3 and 5 letters must be 68 units apart to pass
            // side by side.
            float width = (text.Text.Length + shown[i].text.Text.Length) * LetterWidth / 2;
            if (Math.Abs(away.X) < width && Math.Abs(away.Y) < LineHeight)
                overlap = Math.Max(overlap, LineHeight - away.Y);
        }
        pushed += Math.Min(overlap, PushPerStep);
    }

    static Vector3 StartOver(EntityBase entity) =>
        entity.BarPosition with
        {
            Y = Math.Min(entity.BarPosition.Y, entity.position.Y + HighestStart),
        };

    /// <summary>
    /// The first match wins, so an element hides the type: a burning crit is "damage-fire", not
    /// "crit". Elements without an arm of their own share "damage-thunder" with a plain miss.
    /// </summary>
    static string StyleOf(in HitStruct hs, EntityBase entity) =>
        (hs.element, hs.type) switch
        {
            (EElementType.eFire, _) => "damage-fire",
            (EElementType.eIce, _) => "damage-ice",
            (EElementType.ePoison, _) => "damage-poison",
            (not EElementType.eNone, _) or (_, HitType.Miss) => "damage-thunder",
            (_, HitType.Crit or HitType.HeadShot) => "crit",
            (_, HitType.Block) => "damage-blocked",
            _ when hs.real_hit > 0 => "heal",
            _ => entity.IsSelf ? "hurt" : "damage",
        };

    static string TextOf(in HitStruct hs)
    {
        switch (hs.type)
        {
            case HitType.Miss:
                return Say("Miss");
            case HitType.HeadShot:
                return Say("爆头");
            case HitType.HPMaxChange:
                string sign = MathQel.GetSymbolString(hs.real_hit);
                return $"{Say("Attr_HPMax")} {sign}{Digits.Grouped(Math.Abs(hs.real_hit))}";
        }
        // The type belongs to the key because the same amount is written differently: as a crit
        // with "!", as an Add with "+".
        var key = (hs.real_hit, hs.type, Texts.GetLanguageString());
        if (texts.TryGetValue(key, out string? known))
            return known;
        // Emptied whole when full, which bounds the memory; texts are simply built again when next
        // needed.
        if (texts.Count >= MostKeptTexts)
            texts.Clear();
        string format = hs.type switch
        {
            HitType.Crit => "{0}!",
            HitType.Add => "+{0}",
            _ => "{0}",
        };
        return texts[key] = Utils.FormatString(format, Digits.Grouped(hs.real_hit));
    }
}
