/*
 * Shows one person of a camp and runs the chat with them. OnEnter clears away what the last visit
 * left, InitUI fills in the texts and buttons, and OnClickFunction sends a tap to a talk, the gift
 * panel or another window. Talks and gifts both end in Answer, which adds a line, repaints through
 * InitUI and moves the favour bar. Person and Camp are what all of this works on, and the favour
 * itself is reckoned in CampFavour.
 */
using Engine.Assets;
using Engine.Interface;

namespace Kilnheart;

public sealed class CampRoleMediator() : MediatorBase("CampRolePanel")
{
    /// <summary>
    /// Has to name what OnHandleNotification tests for.
    /// </summary>
    protected override List<string> OnListNotificationInterests() => [NotifyConst.CampUI.UpdateGiftBadge];
}

/// <summary>One of a camp's people: who they are, how much they like the player, a chat and gifts.</summary>
public sealed partial class CampRoleDetailUICtrl() : CampWindowCtrl(WindowID.WindowID_CampRoleDetail)
{
    const int MostLines = 10;
    const int TutorialButton = 2;
    const float BarSeconds = .5f;

    public Node Scenery = null!;
    public Image Image_Face = null!;
    public Label Text_Name = null!;
    public Label Text_Kind = null!;
    public Label Text_Describe = null!;
    public Label Text_Favour = null!;
    public Label Text_FavourValue = null!;
    public Progress FavourBar = null!;
    public CampChat Chat = null!;

    /// <summary>Invites to a chat, or says why there is none to be had now.</summary>
    public Label Text_Silence = null!;
    public CampFunctionCtrl[] Function = [];

    /// <summary>
    /// The talk of this visit; OnEnter empties it, and the camp's own log is kept apart.
    /// </summary>
    readonly List<CampLine> lines = [];
    Node? yard;
    Tween? barMove;

    /// <summary>
    /// The cast keeps the fraction: 30 of 120 gives .25, where whole numbers would give 0. At the
    /// highest favour the bar is full without a division.
    /// </summary>
    float FavourShare => Person.isFavorMax ? 1 : Math.Min(1, Person.Favorability / (float)Person.FavoriteUpValue);

    public override void OnInit()
    {
        base.OnInit();
        InitGifts();
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.CampUI.UpdateGiftBadge)
            update_redcount();
    }

    protected override void OnEnter()
    {
        yard?.DestroyNow();
        yard = Template.Make($"UIPanel/CampUI/Scene{Camp.Id}", Scenery);
        lines.Clear();
        ShowGiftPanel(false);
        Chat.Show(lines);
        // A bar still moving for the person before would overwrite the value set next. On
        // entering, the bar jumps to its place instead of gliding.
        barMove?.Kill();
        FavourBar.Value = FavourShare;
    }

    protected override void InitUI()
    {
        Text_Title.Text = Say("角色介绍");
        Image_Face.Sprite = CampLine.FaceOf(Person);
        Text_Name.Text = Say(Person.Name);
        Text_Kind.Text = Say(Person.RoleType);
        Text_Describe.Text = Say(Person.Describe);
        Text_Favour.Text = Say(Person.FavoriteName);
        Text_FavourValue.Text = Person.isFavorMax
            ? Say("Filling_Enough")
            : $"{Person.Favorability}/{Person.FavoriteUpValue}";
        // No talk counted yet means that the next one is the day's first, which earns a reward, so
        // the invitation differs.
        bool paysTalk = Person.TodayTalkTime == 0;
        Text_Silence.Text = CampFavour.TalkRefusal(Person) ?? Say(paysTalk ? "Camp_SayHello" : "Camp_SayMore");
        Text_GiveOne.Text = Say("赠送{0}个", 1);
        CampFunctionCtrl.Fill(Function, Person.haveFunction, OnClickFunction);
        // Comes after Fill, since the badges depend on the functions that the buttons have just
        // been given.
        update_redcount();
        // Fill shows this third button just for people with at least three functions, and the
        // tutorial points at it only then.
        if (Function[TutorialButton].Node.Active)
            Camps.Tutorial.GoNext(1, Function[TutorialButton].Node);
    }

    void OnClickFunction(CampFunctionType function)
    {
        switch (function)
        {
            case CampFunctionType.CampFunTalk:
                Talk();
                break;
            case CampFunctionType.CampFunGift:
                CheckGift();
                break;
            // WindowOf must know a window for each of these four, or reading its value throws.
            case CampFunctionType.CampFunDonate
            or CampFunctionType.CampFunExchange
            or CampFunctionType.CampFunPromotion
            or CampFunctionType.CampFunLearn:
                Camps.Open(Camps.WindowOf(function)!.Value, Camp, Person);
                break;
        }
    }

    /// <summary>Talks and wins favour, or tells why the person won't talk now.</summary>
    bool CheckFav()
    {
        if (CampFavour.TalkRefusal(Person) is { } refusal)
        {
            TipsUIManager.Instance.Show(refusal);
            return false;
        }
        CampFavour.Talk(Person);
        return true;
    }

    void Talk()
    {
        if (!CheckFav())
            return;
        // RandomChat is read once, so the camp's log and this window show the same words.
        string stored = $"{Person.Name}:{Person.RandomChat}";
        // Stored before TalkUpdate is sent, because the yard answers that by reading the log
        // again.
        Camp.SetChat(stored);
        Host.Nod();
        Answer(CampLine.Parse(stored));
        Facade.Instance.SendNotification(NotifyConst.CampUI.TalkUpdate);
        GetFirstTalkReward();
    }

    void GetFirstTalkReward()
    {
        // The talk has been counted by now, so the first one stands at 1.
        if (Person.TodayTalkTime == 1)
            Rewards.GrantAndShow([CampFavour.RollFirstTalkReward(Person)]);
    }

    /// <summary>Adds a line to the chat, and shows the favour that was won.</summary>
    void Answer(CampLine line)
    {
        // At ten lines the oldest makes room, so an eleventh line leaves the second to the
        // eleventh.
        if (lines.Count == MostLines)
            lines.RemoveAt(0);
        lines.Add(line);
        ShowGiftPanel(false);
        Chat.Show(lines);
        InitUI();
        // The new movement starts from wherever the bar stands, even halfway through the last one.
        // It can run backwards when a gain passes a rank and the count towards the next one
        // begins.
        barMove?.Kill();
        barMove = Tweens
            .To(() => FavourBar.Value, value => FavourBar.Value = value, FavourShare, BarSeconds)
            .For(this)
            .Unscaled();
    }
}
