using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>Follows each badge of the menu as a player would: by marked things only, up to what can be done there.</summary>
public sealed class BadgeTests : MenuPlayer
{
    const int MostTaps = 30;

    /// <summary>For what can be done on the page that a badge has led to.</summary>
    static readonly Sprite[] plates =
    [
        .. new[] { "green", "yellow", "blue" }
            .SelectMany(static colour => new[] { $"UI/button-{colour}", $"UI/small-button-{colour}" })
            .Select(static path => Resources.Load<Sprite>(path)!),
    ];

    const string StartOfRun = "btn_start";
    static readonly string[] waysBack = ["Button_Close", "Button_Sure", "Button_Shadow"];

    [Theory]
    [InlineData(MainPage.Shop, 2)]
    [InlineData(MainPage.Equip, 1)]
    [InlineData(MainPage.Battle, 6)]
    [InlineData(MainPage.Idle, 2)]
    [InlineData(MainPage.Mercenary, 1)]
    public void Each_badge_leads_to_what_waits_and_tells_when_it_is_done(MainPage page, int badges)
    {
        StartNamed(LetThingsWait);
        var followed = new HashSet<string>();
        while (Open(page).Find(badge => followed.Add(badge.Node.Path)) is { } badge)
        {
            Follow(badge);
            Start();
        }
        Assert.True(followed.Count >= badges, $"Only these were lit: {string.Join(", ", followed)}");
    }

    [Fact]
    public void Badges_hop_without_hiding_a_letter_or_being_cut_off()
    {
        StartNamed(static () =>
        {
            const int NextRank = 2;
            LetThingsWait();
            foreach (var camp in Save.mCampData.mList.Values)
                camp.ChangeRolePosition(NextRank);
            foreach (var piece in Save.mEquip.Worn(Save.CurRole).ToList())
                Save.EquipUnwear(piece.UniqueID); // the bag marks what fits an empty place
        });
        var findings = new SortedSet<string>();
        foreach (var page in Enum.GetValues<MainPage>().Except([MainPage.Idle]))
        {
            Tap(TabOf(page));
            if (page == MainPage.Camp)
                Tap("Camp0");
            Judge(Shown<MainUICtrl>().Node);
        }
        WindowExample.Open(WindowID.WindowID_HangUpChallenge);
        game.Play(.6f);
        Judge(WindowUI.PanelOf(WindowID.WindowID_HangUpChallenge)!);
        Assert.True(findings.Count == 0, string.Join("\n", findings));

        void Judge(Node panel)
        {
            foreach (string language in LanguageManager.languagedic.Keys)
            {
                GameLogic.Hold.Language.ChangeLanguage(language);
                game.Step();
                findings.UnionWith(WindowFindings.Of(panel).Where(static one => one.Contains(" hops")));
            }
        }
    }

    /// <summary>The badges that can be seen there, with those of the tabs that lead away.</summary>
    List<RedNodeCtrl> Open(MainPage page)
    {
        Tap(TabOf(page));
        game.Play(.6f);
        return [.. Finger.Reachable().SelectMany(BadgesOf).Where(static badge => Count(badge) > 0)];
    }

    void Follow(RedNodeCtrl badge)
    {
        int before = Count(badge);
        var start = Finger.Reachable().Find(button => BadgesOf(button).Contains(badge));
        var next = start;
        List<ButtonCtrl> way = [];
        HashSet<ButtonCtrl> seen = [];
        while (Count(badge) == before)
        {
            string names = string.Join(" > ", way.Select(static button => button.Node.Name));
            Assert.True(next != null && way.Count < MostTaps, $"{badge.Node.Path} leads to nothing: {names}");
            if (next == start)
                seen.Clear();
            seen.Add(next);
            way.Add(next);
            Tap(next);
            if (IsOpen(WindowID.WindowID_RewardSimple))
                CloseRewards();
            next = MarkedNext(badge, seen) ?? ToDo(seen) ?? WayBack(start!);
        }
    }

    static ButtonCtrl? MarkedNext(RedNodeCtrl badge, HashSet<ButtonCtrl> seen) =>
        Finger
            .Reachable()
            .Find(button =>
                !seen.Contains(button)
                && button.Node.GetAbove<MainDownCtrl>() == null
                && BadgesOf(button).Any(other => other != badge && Count(other) > 0)
            );

    static ButtonCtrl? ToDo(HashSet<ButtonCtrl> seen)
    {
        var bright = Finger.Reachable().FindAll(IsBright);
        return bright.Find(static button => !button.Navigates && button.Node.Name != StartOfRun)
            ?? bright.Find(button => !seen.Contains(button) && !plates.Contains(button.Get<Image>()?.Sprite));
    }

    static bool IsBright(ButtonCtrl button) =>
        !waysBack.Contains(button.Node.Name)
        && (
            button.Get<EquipCombineOne>() is { Shown: EquipCombineOne.State.Fitting }
            || button.Node.GetAllBelow<Image>().Exists(static image => !image.Grey && plates.Contains(image.Sprite))
        );

    /// <summary>Out of a window in which nothing is left, and in again. A reveal takes a few seconds.</summary>
    ButtonCtrl? WayBack(ButtonCtrl start)
    {
        ButtonCtrl? found = null;
        game.PlayUntil(
            () => (found = Finger.Find(one => one == start || waysBack.Contains(one.Node.Name))) != null,
            seconds: 8
        );
        return found;
    }

    static IEnumerable<RedNodeCtrl> BadgesOf(ButtonCtrl button)
    {
        var around = button.Node.GetAbove<RedNodeCtrl>();
        bool isOwn =
            around != null && around.Node.GetAbove<ButtonCtrl>() is var holder && (holder == null || holder == button);
        return isOwn ? [around!] : button.Node.GetAllBelow<RedNodeCtrl>();
    }

    /// <summary>A sign counts as one.</summary>
    static int Count(RedNodeCtrl badge) =>
        badge.Node.Find("child") is not { Active: true } shown ? 0
        : int.TryParse(shown.GetBelow<Label>()?.Text, out int count) ? count
        : 1;

    static void LetThingsWait()
    {
        const int MonthSeconds = 30 * 86400;
        SamplePlayer.Mid.Become();
        Save.SetNetTime(); // nothing grows before the sign-in
        Save.mHarvest.beforeexcutetime -= MonthSeconds;
        Save.mHarvest.startservertime -= MonthSeconds;
        Save.Mail.AddMail(
            new()
            {
                m_nMailID = "1",
                m_strTitle = "MonthCard Reward",
                m_strContent = "请领取你的奖励",
                m_nMailType = (int)GameProtocol.CMailInfo.eMailType.EReimburseMailType,
                m_i64PubTime = (ulong)Qel.Util.Utils.CurrentTime,
                m_nDiamond = 36,
            }
        );
        foreach (var achievement in LocalModelManager.Instance.Achieve_Achieve.GetAllBeans().Take(3))
            Save.Achieve_AddProgress(achievement.ID, int.MaxValue / 2);

        var home = HangUpManager.Instance;
        home.RefuseAssist();
        home.SetHangUpRewardTime();
        for (int level = 0; level < HangUpManager.LevelsPerChapter; level++)
            home.SetChallengeLevelState(1, level, ChallengeLevelState.Rewarded);
        home.hangUpChallengeChapter = 1;
        home.hangUpChallengeChapterLevel = HangUpManager.LevelsPerChapter - 1;
        home.WinChallengeLevel();
    }
}
