namespace Kilnheart;

// TODO: each of these belongs to the match's HUD and socket, whose owner deletes it here.

public sealed partial class BattleMatchDefenceTime_ConditionCtrl : Component
{
    public bool isWin => false;

    public void SetTime(int seconds) { }

    public void SetMeName(string name) { }

    public void SetOtherName(string name) { }

    public void SetMeScore(int score) { }

    public void SetOtherScore(int score) { }

    public void ShowInfo(string eventname, object? body) { }
}

public enum MatchMessageType
{
    eGameEnd = 11,
}

public sealed partial class MatchDefenceTimeSocketCtrl : CInstance<MatchDefenceTimeSocketCtrl>
{
    public void Send(MatchMessageType type, int argument) { }

    public void Close() { }
}
