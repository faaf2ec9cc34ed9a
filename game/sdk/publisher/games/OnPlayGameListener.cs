/*
 * Lists the events of a game room, from its creation through play to leaving, each with an empty
 * default body. OnPlayGameSDKCallback calls them with ids and texts already parsed, after the
 * delegates of PlayGameAPI have been told.
 */
namespace Kilnheart;

/// <summary>Hears what happens in one room. A listener implements the events that it cares about.</summary>
public interface OnPlayGameListener
{
    void OnNoLogin() { }

    void OnInRoomError() { }

    void OnRoomCreated(string roomId) { }

    void OnPeerJoined(string roomId, List<string> peerIds) { }

    void OnRoomConnecting(string roomId) { }

    void OnConnectedToRoom(string roomId) { }

    void OnPeersConnected(string roomId, List<string> peerIds) { }

    void OnRoomConnected(string roomId) { }

    void OnGameStart() { }

    void OnLeftRoom(string roomId) { }

    void OnDisconnectedFromRoom(string roomId) { }

    void OnPeerLeft(string roomId, List<string> peerIds) { }

    void OnPeersDisconnected(string roomId, List<string> peerIds) { }

    void OnJoinedRoom(string roomId) { }

    /// <summary>
    /// Gets the whole data of the library's message, not one named field of it.
    /// </summary>
    void OnError(string message) { }

    void OnMessage(string playerId, string playerName, string message) { }
}
