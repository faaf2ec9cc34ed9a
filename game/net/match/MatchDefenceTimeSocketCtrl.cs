using System.Text;
using Match = Kilnheart.NotifyConst.MatchDefenceTime;

namespace Kilnheart;

/// <summary>
/// The line to the match server: announces the player, starts the run when an opponent is found, and passes on what
/// each of the two does.
/// </summary>
public sealed class MatchDefenceTimeSocketCtrl : Singleton<MatchDefenceTimeSocketCtrl>
{
    public enum ConnectState
    {
        eConnecting,
        eConnected,
        eClose,
    }

    public const int MatchActivity = 13101;
    const int MostEventsPerFrame = 32;

    MessageSocket? webSocket;
    string otheruserid = "";
    string myname = "";

    /// <summary>The server can't be reached, or has hung up.</summary>
    public event Action? Lost;

    public ConnectState State { get; private set; } = ConnectState.eClose;
    public bool IsConnected => State == ConnectState.eConnected;

    static BattleModuleData Run => GameLogic.BattleData;

    public static byte[] getBytes(string message) => Encoding.Default.GetBytes(message);

    /// <summary>Without a match server in the build it does nothing.</summary>
    public void Connect()
    {
        if (webSocket != null || NetConfig.MatchAddress is not { } url)
            return;
        State = ConnectState.eConnecting;
        otheruserid = "";
        webSocket = new(url);
    }

    /// <summary>Says goodbye and hangs up. Nothing that is still on its way is heard.</summary>
    public void Close()
    {
        Send(MatchMessageType.eUserLeave, 0);
        Deinit();
        webSocket = null;
        State = ConnectState.eClose;
    }

    /// <summary>Hangs up without a goodbye, and leaves the state as it is.</summary>
    public void Deinit() => webSocket?.Close();

    /// <summary>Silent while no socket is open.</summary>
    public void Send(MatchMessageType msgtype, int arg)
    {
        if (webSocket is not { IsOpen: true })
            return;
        string userid = LocalSave.Instance.GetServerUserID().ToString();
        myname = LocalSave.Instance.GetUserName();
        if (myname == "")
            myname = userid;
        var message = new MatchMessage
        {
            nickname = myname,
            userid = userid,
            msgtype = msgtype,
            argint = arg,
        };
        Send(message.ToJson());
    }

    public void Send(string str) => webSocket?.Send(str);

    protected override void Frame()
    {
        for (int i = 0; i < MostEventsPerFrame && webSocket != null && webSocket.Events.TryRead(out var happened); i++)
            Handle(happened);
    }

    protected override void Destroyed()
    {
        Deinit();
        base.Destroyed();
    }

    void Handle(MessageSocket.Event happened)
    {
        switch (happened.Kind)
        {
            case MessageSocket.EventKind.Opened:
                Debugger.Log("connected");
                State = ConnectState.eConnected;
                Send(MatchMessageType.eUserComeIn, 0);
                break;
            case MessageSocket.EventKind.Text:
                OnMessageReceived(happened.Text);
                break;
            case MessageSocket.EventKind.Binary:
                Debugger.Log(MatchMessage.Plain(happened.Text));
                break;
            case MessageSocket.EventKind.Closed:
                OnLost("onclose " + MatchMessage.Plain(happened.Text));
                break;
            case MessageSocket.EventKind.Error:
                OnLost("OnError " + happened.Text);
                break;
        }
    }

    void OnLost(string reason)
    {
        Debugger.Log(reason);
        if (State == ConnectState.eConnecting)
            Close();
        Run.Challenge_SendEvent(Match.line_lost);
        Lost?.Invoke();
    }

    void OnMessageReceived(string text)
    {
        if (MatchMessage.Parse(text) is not { } message || !Accepts(message.userid))
            return;
        switch (message.msgtype)
        {
            case MatchMessageType.eGameStart when !WindowUI.IsWindowOpened(WindowID.WindowID_Battle):
                StartRun(message);
                break;
            case MatchMessageType.eLearnSkill when IsSkill(message.argint):
                Run.Challenge_SendEvent(Match.other_learn_skill, message.argint);
                break;
            case MatchMessageType.eDead:
                Run.Challenge_SendEvent(Match.other_dead);
                break;
            case MatchMessageType.eReborn:
                Run.Challenge_SendEvent(Match.other_reborn);
                break;
            case MatchMessageType.eGameEnd:
                Run.Challenge_SendEvent(Match.other_over);
                break;
            case MatchMessageType.eUserLeave:
                Run.Challenge_SendEvent(Match.other_left);
                break;
            case MatchMessageType.eScoreUpdate when message.argint >= 0:
                Run.Challenge_SendEvent(Match.other_updatescore, message.argint);
                break;
        }
    }

    /// <summary>The first who gives an id is the opponent. The server gives none.</summary>
    bool Accepts(string userid)
    {
        if (otheruserid == "")
            otheruserid = userid;
        return userid == "" || userid == otheruserid;
    }

    /// <summary>One that the card can show: those of monsters and of gear have no icon.</summary>
    static bool IsSkill(int id) =>
        LocalModelManager.Instance.Skill_skill.GetBeanDic().GetValueOrDefault(id) is { SkillIcon: > 0 };

    void StartRun(MatchMessage start)
    {
        Run.Challenge_UpdateMode(MatchActivity, BattleSource.eMatch);
        WindowUI.ShowWindow(WindowID.WindowID_Battle);
        // Only now: a run that begins makes its challenge anew.
        Run.Challenge_SendEvent(Match.set_random_seed, (long)start.argint);
        Run.Challenge_SendEvent(Match.me_updatename, myname);
        Run.Challenge_SendEvent(Match.other_updatename, start.nickname);
    }
}
