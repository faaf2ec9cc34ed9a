/*
 * Plays the sign-in and room service for a single player, with the test choosing the player and
 * the peers. doInit comes first, since it keeps the global receiver that gets invitations and the
 * player's id. Signing in sets IsSignedIn, without which Enter refuses a room. A successful Enter
 * keeps the room's receiver, and from then until doLeaveRoom that field marks the player as seated
 * and takes the echoes and departures. Replies pass through Send, which wraps them as a status and
 * data.
 */
using System.Text;
using System.Text.Json.Nodes;
using Kilnheart;

namespace Tests;

/// <summary>Signs one player in, and seats them in a room with peers who repeat whatever they are told.</summary>
public sealed class LocalGamesService
{
    const string RoomId = "room";

    /// <summary>None: signing in fails.</summary>
    public PlayGameUserInfo? Player = new("Player", "1", "player");
    /// <summary>
    /// Ids of the others in the room. They are also the supply of players: Enter compares their
    /// number with the fewest that the game accepts.
    /// </summary>
    public readonly List<string> Peers = [];
    public bool IsSignedIn;

    string globalReceiver = "";
    /// <summary>
    /// Null means that the player is in no room.
    /// </summary>
    string? roomReceiver;

    // ---- for the script

    public void Invite(string invitorId) =>
        Send(globalReceiver, "OnInvitationReceived", new JsonObject { ["id"] = invitorId, ["name"] = invitorId });

    public void DropPeer(string peerId)
    {
        // The peer leaves the list even when no room is open, which lowers the count for the next
        // Enter. The message names just the one who left.
        if (Peers.Remove(peerId) && roomReceiver != null)
            Send(roomReceiver, "OnPeerLeft", Room([peerId]));
    }

    // ---- what the game calls

    public void doInit(object activity, string globalReceiver, string signInReceiver)
    {
        this.globalReceiver = globalReceiver;
        // Does not sign anyone in: it succeeds only if the test has set IsSignedIn beforehand, and
        // otherwise reports failure.
        AnswerSignIn(signInReceiver);
    }

    public void doPlayGamesSignManual(string receiver)
    {
        IsSignedIn = Player != null;
        AnswerSignIn(receiver);
    }

    public void doPlayGamesLogout(string receiver)
    {
        // Success tells whether anyone was signed in, so it has to be read before the flag is
        // cleared. A second logout reports status 0.
        Send(receiver, "OnResult", "", success: IsSignedIn);
        IsSignedIn = false;
    }

    public void doQuickGame(int minOthers, int maxOthers, string receiver) =>
        Enter(receiver, "OnRoomCreated", minOthers);

    public void doInvite(int minOthers, int maxOthers, string receiver) => Enter(receiver, "OnRoomCreated", minOthers);

    public void doSeeInvites(string receiver) => Enter(receiver, "OnJoinedRoom", minOthers: 1);

    public void doAcceptInvites(string invitorId, string receiver) => Enter(receiver, "OnJoinedRoom", minOthers: 1);

    public void doLeaveRoom()
    {
        // The message needs the receiver, so the room is closed only after it is sent. Leaving
        // without a room does nothing.
        if (roomReceiver != null)
            Send(roomReceiver, "OnLeftRoom", Room(Peers));
        roomReceiver = null;
    }

    public void sendMessageToPlayer(string playerId, string message)
    {
        // The echo carries the peer's id, as if that peer had spoken. Outside a room, or for an id
        // that is not in Peers, nothing comes back.
        if (roomReceiver != null && Peers.Contains(playerId))
            Send(
                roomReceiver,
                "OnMessage",
                new JsonObject
                {
                    ["id"] = playerId,
                    ["name"] = playerId,
                    ["message"] = message,
                }
            );
    }

    public void sendMessageToPlayer(string playerId, byte[] message) =>
        sendMessageToPlayer(playerId, Encoding.UTF8.GetString(message));

    /// <summary>
    /// Each peer echoes separately: with peers a and b, one "hi" brings two OnMessage events.
    /// </summary>
    public void sendMessageToRoom(string message) => Peers.ForEach(peer => sendMessageToPlayer(peer, message));

    public void sendMessageToRoom(byte[] message) => sendMessageToRoom(Encoding.UTF8.GetString(message));

    void AnswerSignIn(string receiver)
    {
        if (!IsSignedIn || Player == null)
        {
            Send(receiver, "OnResult", "", success: false);
            return;
        }
        var player = new JsonObject
        {
            ["displayName"] = Player.displayName,
            ["playerId"] = Player.playerId,
            ["name"] = Player.name,
        };
        // The id goes to the global receiver before the sign-in itself is answered.
        Send(globalReceiver, "OnGetPlayerId", player);
        Send(receiver, "OnResult", player);
    }

    void Enter(string receiver, string firstEvent, int minOthers)
    {
        // The first obstacle decides the answer: no sign-in, then a room already open, then too
        // few peers. With one peer and minOthers 2 the game gets OnError, and no room is opened.
        if (!IsSignedIn)
            Send(receiver, "OnNoLogin", "", success: false);
        else if (roomReceiver != null)
            Send(receiver, "OnInRoomError", "", success: false);
        else if (Peers.Count < minOthers)
            Send(receiver, "OnError", "too few players", success: false);
        else
        {
            // Set ahead of the events, so a handler that sends a message or leaves in reply to one
            // of them finds the room open.
            roomReceiver = receiver;
            string[] events =
            [
                firstEvent,
                "OnRoomConnecting",
                "OnPeerJoined",
                "OnConnectedToRoom",
                "OnPeersConnected",
                "OnRoomConnected",
                "OnGameStart",
            ];
            foreach (string message in events)
                Send(receiver, message, Room(Peers));
        }
    }

    static JsonObject Room(List<string> peers) => new() { ["roomId"] = RoomId, ["ids"] = new JsonArray([.. peers]) };

    static void Send(string receiver, string message, JsonNode data, bool success = true)
    {
        // A JSON node can have only one parent. AnswerSignIn sends the same player twice, and
        // without the clone the second send would throw.
        var text = new JsonObject { ["status"] = success ? 1 : 0, ["data"] = data.DeepClone() };
        JavaBridge.SendMessage(receiver, message, text.ToJsonString());
    }
}
