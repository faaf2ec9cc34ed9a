using Engine.Drawing;

namespace Kilnheart;

public sealed partial class BodyMask
{
    /// <summary>A shine from the edges: at power 1 it colours the whole body.</summary>
    readonly record struct Glow(Colour Colour, float Power);

    const int GoldEffect = 3300001;

    /// <summary>A boss burns or freezes through most of its fight, and has to keep its own colours.</summary>
    const float BossGlowShare = .45f;

    /// <summary>Where several elements are at work, the first one shows.</summary>
    static readonly (EElementType Element, Glow Glow)[] elementGlows =
    [
        (EElementType.eFire, new(Colour.Parse("#ff3a00"), .6f)),
        (EElementType.eIce, new(Colour.Parse("#00b5ff"), .7f)),
        (EElementType.eSilence, new(Colour.Parse("#00b5ff"), .6f)),
        (EElementType.eChaos, new(Colour.Parse("#969696"), .7f)),
        (EElementType.eFootban, new(Colour.Parse("#969696"), .7f)),
    ];

    static readonly Glow eliteGlow = new(Colour.Parse("#9a3cff"), .4f);
    static readonly Glow goldGlow = new(Colour.Parse("#ffb81e"), .8f);

    /// <summary>A body that gathers for an attack heats up: from above it tells more than the pose.</summary>
    static readonly Glow windUpGlow = new(Colour.Parse("#ffc21e"), .8f);
    static readonly Colour strengthenedTint = Colour.Parse("#8c8c8c");

    readonly int[] elementCounts = new int[elementGlows.Length];
    Glow ownGlow;
    double? flashStartTime;
    double? windUpStartTime;
    float windUpSeconds;

    /// <summary>Starts the white flash, or starts it anew.</summary>
    public void Hitted()
    {
        flashStartTime = Updater.AliveTime;
        UpdateFlash();
    }

    /// <summary>A monster's body glows more and more until its attack comes after so many seconds.</summary>
    public void ShowWindUp(float seconds)
    {
        if (m_Entity is not EntityMonsterBase)
            return;
        windUpStartTime = Updater.AliveTime;
        windUpSeconds = seconds;
    }

    public void EndWindUp()
    {
        if (windUpStartTime == null)
            return;
        windUpStartTime = null;
        UpdateElement();
    }

    public void AddElement(EElementType type) => CountElement(type, 1);

    public void RemoveElement(EElementType type) => CountElement(type, -1);

    /// <summary>Dresses the clay in the colours of this name, a file beside the creatures' models.</summary>
    public void SetTexture(string value) => SetTextureWithoutInit(Clay, value);

    /// <summary>The same for clay that belongs to no actor.</summary>
    public static void SetTextureWithoutInit(Body clay, string value) =>
        clay.Colours = value == "" ? "" : "creatures/" + value;

    public void SetStrengh() => Clay.Colour = strengthenedTint;

    void InitLook(EntityBase entity)
    {
        if (entity.m_Data.TextureID != "")
            SetTexture(entity.m_Data.TextureID);
        bool isGold = entity is EntityMonsterBase && GameLogic.BattleData.GetMode() == GameMode.eGold1;
        if (isGold)
        {
            ownGlow = goldGlow;
            entity.PlayEffect(GoldEffect);
        }
        else
            ownGlow = entity.IsElite ? eliteGlow : default;
        UpdateElement();
    }

    void CountElement(EElementType type, int change)
    {
        for (int i = 0; i < elementGlows.Length; i++)
            if (elementGlows[i].Element == type)
                elementCounts[i] = Math.Max(0, elementCounts[i] + change);
        UpdateElement();
    }

    void ClearElements()
    {
        Array.Clear(elementCounts);
        UpdateElement();
    }

    void UpdateElement()
    {
        int shown = elementCounts.AsSpan().IndexOfAnyExcept(0);
        var glow = shown >= 0 ? elementGlows[shown].Glow : ownGlow;
        Clay.Rim = glow.Colour;
        Clay.RimPower = glow.Power * (shown >= 0 && m_Entity?.Type == EntityType.Boss ? BossGlowShare : 1);
    }

    void UpdateWindUp()
    {
        if (windUpStartTime is not { } start)
            return;
        float share = Clock.Since(start) / windUpSeconds;
        if (share >= 1)
        {
            EndWindUp();
            return;
        }
        Clay.Rim = windUpGlow.Colour;
        Clay.RimPower = windUpGlow.Power * share;
    }

    void UpdateFlash()
    {
        if (flashStartTime is not { } start || m_Entity?.m_HitEdit is not { } edit)
            return;
        float seconds = Clock.Since(start);
        bool over = edit.IsHittedWhiteEnd(seconds);
        Clay.Flash = over ? 0 : edit.GetHittedWhiteByTime(seconds);
        if (over)
            flashStartTime = null;
    }
}
