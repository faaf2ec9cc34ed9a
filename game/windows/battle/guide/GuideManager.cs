using Engine.Assets;
using Engine.Platform;
using Engine.Text;

namespace Kilnheart;

/// <summary>Decides whether the first run begins with the tutorial rooms, places their hints, and owns the menus' tutorials.</summary>
public sealed partial class GuideManager
{
    const string PlayedKey = "guide_battle";
    const int HintCount = 3;

    /// <summary>How the first-battle tutorial ended, as the save keeps it.</summary>
    enum Outcome
    {
        Played = 1,
        Skipped = 2,
    }

    bool bBattleNeedGuide = true;
    Node? currentobj;

    public GuideCard mCard { get; } = new();
    public GuideEquip mEquip { get; } = new();
    public GuideMercenary mMercenary { get; } = new();
    public GuideCamps mCamps { get; } = new();
    public GuideGameSkill mGameSkill { get; } = new();

    /// <summary>The player has never used a treasure's skill.</summary>
    public bool bSkillNeedGuide
    {
        get => PlayerPrefsEncrypt.GetBool(nameof(bSkillNeedGuide), true);
        set => PlayerPrefsEncrypt.SetBool(nameof(bSkillNeedGuide), value);
    }

    /// <summary>Works out from the save which tutorials are still due. Runs at the start, and again after a login.</summary>
    public void Init()
    {
        if (bBattleNeedGuide && HasPlayedBefore())
            EndBattleGuide(Outcome.Skipped);
        mCard.OnInit();
        mEquip.OnInit();
        mMercenary.OnInit();
        mCamps.OnInit();
        mGameSkill.OnInit();
    }

    /// <summary>Shows a tutorial that a window has kept waiting, if the menu is free now.</summary>
    public void ShowWaiting()
    {
        mCamps.ShowIfWaiting();
        mMercenary.ShowIfWaiting();
        mEquip.ShowIfWaiting();
    }

    /// <summary>Whether the tutorial rooms are still to be played.</summary>
    public bool GetNeedGuide() => bBattleNeedGuide;

    /// <summary>Whether the run begins with the tutorial rooms. Other runs than a chapter's leave them for later.</summary>
    public bool IsTutorialRun() => bBattleNeedGuide && GameLogic.BattleData.GetMode() == GameMode.eLevel;

    /// <summary>Plants hold their fire in the tutorial rooms.</summary>
    public bool GetFlowerAttack() => GameLogic.Room is not RoomGenerateLevelGuide;

    /// <summary>Puts its hint into the tutorial room that is being set up. The last one ends the tutorial.</summary>
    /// <param name="room">Counted from 0.</param>
    public void GuideBattleNext(int room)
    {
        if (GameLogic.Room is not RoomGenerateLevelGuide)
            return;
        if (currentobj.Exists())
            currentobj.Destroy();
        int hint = room + 1;
        currentobj = GetGuideObj(hint);
        if (currentobj != null)
            GameLogic.Room?.AddGuildToMap(currentobj);
        if (hint < HintCount)
            return;
        PlayerPrefsEncrypt.SetBool(PlayedKey, true);
        EndBattleGuide(Outcome.Played);
    }

    public Node? GetGuideObj(int index)
    {
        var hint = ResourceManager.Load<Template>($"Game/Map/Guide/Guide{index}")?.Make();
        if (hint?.Find("text_content")?.Get<TextView>() is { } text)
            text.Text = index == 1 ? Say("新手引导_1", WalkKeys()) : Say($"新手引导_{index}");
        return hint;
    }

    /// <summary>Keys are read by where they lie, so their names depend on the keyboard.</summary>
    static string WalkKeys() =>
        KeyLabels.Of("WASD") is { } labels ? string.Join(' ', labels.ToCharArray()) : Say("Guide_WalkKeys");

    /// <summary>
    /// Goes by what somebody has played, not by what he owns: gifts and the income at home reach newcomers too, before they
    /// have learnt to walk. Only talents come from nowhere but play.
    /// </summary>
    static bool HasPlayedBefore()
    {
        var save = LocalSave.Instance;
        return save.SaveExtra.guidebattleProcess > 0
            || save.mStage.MaxLevel > 0
            || HasRunBehindTutorial(save)
            || !save.GetNoCard()
            || PlayerPrefsEncrypt.GetBool(PlayedKey);
    }

    /// <summary>A closed run has been in, or comes to, a room of its chapter. The rest of the save may be older.</summary>
    static bool HasRunBehindTutorial(LocalSave save) =>
        save.BattleIn_GetRoomID() > 0 && !RoomGenerateLevelGuide.IsMapOf(save.BattleIn_GetTmxID())
        || save.BattleIn_GetNextMap() is { } next && !RoomGenerateLevelGuide.IsMapOf(next);

    static bool OwnsSecondEquip() => LocalSave.Instance.GetHaveEquips(haveWear: true).Count > 1;

    void EndBattleGuide(Outcome outcome)
    {
        bBattleNeedGuide = false;
        LocalSave.Instance.SaveExtra.SetGuideBattleProcess((int)outcome);
    }
}
