/*
 * Receives the games service's messages, parses their text with SDKMessage and tells two audiences
 * in a fixed order: first the delegates of PlayGameAPI, then one listener object. Room events go
 * to listener, sign-in and invitations to globalListener. TellOfRoom and TellOfPeers hold the
 * parsing for events that carry a room id, so their handlers only name the delegate and the
 * listener's method.
 */
using static Kilnheart.PlayGameAPI.GameDelegate;
using static Kilnheart.PlayGameAPI.GlobalDelegate;

namespace Kilnheart;

/// <summary>Passes the events of the games service to the subscribers, then to its own listener.</summary>
public sealed class OnPlayGameSDKCallback : MessageReceiver
{
    /// <summary>
    /// Both listeners may be null; then only the delegates hear an event.
    /// </summary>
    internal OnPlayGameListener? listener;
    internal OnPlayGameGlobalListener? globalListener;

    public void OnNoLogin()
    {
        // Subscribers run first and inside this call, so an exception from one of them keeps the
        // event from the listener.
        OnNoLoginDelegate?.Invoke();
        listener?.OnNoLogin();
    }

    public void OnInRoomError()
    {
        OnInRoomErrorDelegate?.Invoke();
        listener?.OnInRoomError();
    }

    /// <summary>
    /// The delegate is read now, but the lambda reads the listener field only when it runs, after
    /// the subscribers. A listener that a subscriber sets or clears therefore already counts for
    /// this event.
    /// </summary>
    public void OnRoomCreated(string text) =>
        TellOfRoom(text, OnRoomCreatedDelegate, room => listener?.OnRoomCreated(room));

    public void OnPeerJoined(string text) =>
        TellOfPeers(text, OnPeerJoinedDelegate, (room, peers) => listener?.OnPeerJoined(room, peers));

    public void OnRoomConnecting(string text) =>
        TellOfRoom(text, OnRoomConnectingDelegate, room => listener?.OnRoomConnecting(room));

    public void OnConnectedToRoom(string text) =>
        TellOfRoom(text, OnConnectedToRoomDelegate, room => listener?.OnConnectedToRoom(room));

    public void OnPeersConnected(string text) =>
        TellOfPeers(text, OnPeersConnectedDelegate, (room, peers) => listener?.OnPeersConnected(room, peers));

    public void OnRoomConnected(string text) =>
        TellOfRoom(text, OnRoomConnectedDelegate, room => listener?.OnRoomConnected(room));

    public void OnGameStart()
    {
        OnGameStartDelegate?.Invoke();
        listener?.OnGameStart();
    }

    public void OnLeftRoom(string text) => TellOfRoom(text, OnLeftRoomDelegate, room => listener?.OnLeftRoom(room));

    public void OnDisconnectedFromRoom(string text) =>
        TellOfRoom(text, OnDisconnectedFromRoomDelegate, room => listener?.OnDisconnectedFromRoom(room));

    public void OnPeerLeft(string text) =>
        TellOfPeers(text, OnPeerLeftDelegate, (room, peers) => listener?.OnPeerLeft(room, peers));

    public void OnPeersDisconnected(string text) =>
        TellOfPeers(text, OnPeersDisconnectedDelegate, (room, peers) => listener?.OnPeersDisconnected(room, peers));

    public void OnJoinedRoom(string text) =>
        TellOfRoom(text, OnJoinedRoomDelegate, room => listener?.OnJoinedRoom(room));

    public void OnError(string text)
    {
        var message = SDKMessage.Parse(text);
        // Takes the data as it is, where OnMessage picks named fields from it.
        string content = message.data;
        OnErrorDelegate?.Invoke(content);
        listener?.OnError(content);
    }

    public void OnMessage(string text)
    {
        var message = SDKMessage.Parse(text);
        string playerId = message.tryGet("id");
        string playerName = message.tryGet("name");
        string content = message.tryGet("message");
        OnMessageDelegate?.Invoke(playerId, playerName, content);
        listener?.OnMessage(playerId, playerName, content);
    }

    public void OnGetPlayerId(string text)
    {
        var message = SDKMessage.Parse(text);
        // The fields are "playerId" and "displayName" here, not the "id" and "name" of chat
        // messages and invitations.
        string playerId = message.tryGet("playerId");
        string playerName = message.tryGet("displayName");
        // Read from the same message, but apart from the two fields above: if it is null, id and
        // name are still delivered.
        var fullData = PlayGameUserInfo.Parse(message.data);
        OnGetPlayerIdDelegate?.Invoke(playerId, playerName, fullData);
        globalListener?.OnGetPlayerId(playerId, playerName, fullData);
    }

    public void OnInvitationReceived(string text)
    {
        var message = SDKMessage.Parse(text);
        string invitorId = message.tryGet("id");
        string invitorName = message.tryGet("name");
        OnInvitationReceivedDelegate?.Invoke(invitorId, invitorName);
        globalListener?.OnInvitationReceived(invitorId, invitorName);
    }

    public void OnInvitationRemoved(string text)
    {
        var message = SDKMessage.Parse(text);
        string playerId = message.tryGet("id");
        OnInvitationRemovedDelegate?.Invoke(playerId);
        globalListener?.OnInvitationRemoved(playerId);
    }

    /// <summary>
    /// Parses the text once and gives both audiences the same room id. The subscribers may be null
    /// and are then skipped; the listener action must not be null and does its own test of the
    /// field.
    /// </summary>
    static void TellOfRoom(string text, Action<string>? subscribers, Action<string> listener)
    {
        string roomId = SDKMessage.Parse(text).tryGet("roomId");
        subscribers?.Invoke(roomId);
        listener(roomId);
    }

    static void TellOfPeers(
        string text,
        Action<string, List<string>>? subscribers,
        Action<string, List<string>> listener
    )
    {
        var message = SDKMessage.Parse(text);
        string roomId = message.tryGet("roomId");
        // Subscribers and listener share this one list, so a change that a subscriber makes to it
        // is seen by those told later.
        var peerIds = message.ListOf("ids");
        subscribers?.Invoke(roomId, peerIds);
        listener(roomId, peerIds);
    }
}
