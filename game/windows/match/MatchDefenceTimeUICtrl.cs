/*
 * Embed makes the panel from a template below the given page and calls Init itself. What a tap on
 * the match button does depends on the socket's state: closed starts a search, connected ends it,
 * and any other state ignores the tap. StartMatch and StopMatch change only what is shown, so
 * their callers open or close the socket beside them.
 */
using Engine.Assets;
using Engine.Interface;
using static Kilnheart.MatchDefenceTimeSocketCtrl;

namespace Kilnheart;

/// <summary>Where the player looks for an opponent. It lies over the menu's battle page; leaving it ends the search.</summary>
public sealed class MatchDefenceTimeUICtrl : MediatorCtrlBase
{
    const float ButtonHeightShare = .23f;
    const float FadeSeconds = .15f;

    public ButtonCtrl Button_Match = null!;
    public ButtonCtrl Button_Close = null!;
    public Label Text_Match = null!;
    public Label Text_Name = null!;

    /// <summary>Shown during the search.</summary>
    public Node match_obj = null!;

    MatchDefenceTimeSocketCtrl socket = null!;

    public static MatchDefenceTimeUICtrl Embed(Node page)
    {
        var panel = Template.Make("UIPanel/MatchDefenceTimeUIPanel", page)!.Get<MatchDefenceTimeUICtrl>()!;
        panel.Init();
        return panel;
    }

    public override void OnInitBefore() => bInitSize = false;

    public override void OnInit()
    {
        socket = MatchDefenceTimeSocketCtrl.Instance!;
        socket.Lost += OnLost;
        Button_Match.onClick = OnClickMatch;
        // Places the button's parent by the screen's height: at a height of 1000 it stands at 230.
        Button_Match.Node.Parent!.MakeRect().Place = new(0, GameLogic.Height * ButtonHeightShare);
        Button_Close.onClick = () =>
        {
            socket.Close();
            // Close has to wait for the fade to end, because OnClose deactivates the node.
            Node.FadeTo(0, FadeSeconds).Unscaled().OnEnded(Close);
        };
    }

    public override void OnOpen()
    {
        Node.Active = true;
        // A fade-out may still be running when the panel opens again; left alive, it would close
        // the panel at its end.
        Tweens.Kill(Node);
        Node.FadeTo(1, FadeSeconds).From(0f).Unscaled();
        Text_Name.Text = LocalSave.Instance.GetUserName();
        StopMatch();
    }

    public override void OnClose() => Node.Active = false;

    public override void OnLanguageChange() { }

    public void StartMatch()
    {
        match_obj.Active = true;
        Text_Match.Text = Say("取消匹配");
    }

    public void StopMatch()
    {
        match_obj.Active = false;
        Text_Match.Text = Say("匹配");
    }

    /// <summary>
    /// The subscription lasts from OnInit until here, not just while the panel is open. The socket
    /// is null if OnInit never ran.
    /// </summary>
    protected override void Destroyed() => socket?.Lost -= OnLost;

    void OnClickMatch()
    {
        switch (socket.State)
        {
            case ConnectState.eClose:
                StartMatch();
                socket.Connect();
                break;
            case ConnectState.eConnected:
                StopMatch();
                socket.Close();
                break;
        }
    }

    void OnLost()
    {
        // A connection lost while no search is in sight needs no tip.
        if (!match_obj.ActiveInTree)
            return;
        StopMatch();
        socket.Close();
        TipsUIManager.Instance.Show(ETips.Tips_NetError);
    }
}
