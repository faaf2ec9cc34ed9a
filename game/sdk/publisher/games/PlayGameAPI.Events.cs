/*
 * Static delegate fields let code follow room and account events without handing over a listener
 * object. A field is null until someone subscribes, so raising one needs a null check. Being
 * static, a field also keeps its subscribers reachable until they are taken off with -=.
 */
namespace Kilnheart;

// Subscribers hear the events of every room, before its listener does. The arguments are the listeners'.
public static partial class PlayGameAPI
{
    /// <summary>
    /// These are plain public fields, not C# events, so an assignment with = drops the earlier
    /// subscribers. Add with += to keep them.
    /// </summary>
    public static class GameDelegate
    {
        public static Action? OnNoLoginDelegate;
        public static Action? OnInRoomErrorDelegate;
        public static Action<string>? OnRoomCreatedDelegate;
        public static Action<string, List<string>>? OnPeerJoinedDelegate;
        public static Action<string>? OnRoomConnectingDelegate;
        public static Action<string>? OnConnectedToRoomDelegate;
        public static Action<string, List<string>>? OnPeersConnectedDelegate;
        public static Action<string>? OnRoomConnectedDelegate;
        public static Action? OnGameStartDelegate;
        public static Action<string>? OnLeftRoomDelegate;
        public static Action<string>? OnDisconnectedFromRoomDelegate;
        public static Action<string, List<string>>? OnPeerLeftDelegate;
        public static Action<string, List<string>>? OnPeersDisconnectedDelegate;
        public static Action<string>? OnJoinedRoomDelegate;
        public static Action<string>? OnErrorDelegate;
        public static Action<string, string, string>? OnMessageDelegate;
    }

    public static class GlobalDelegate
    {
        /// <summary>
        /// The user can be null, so check it before reading a name from it.
        /// </summary>
        public static Action<string, string, PlayGameUserInfo?>? OnGetPlayerIdDelegate;
        public static Action<string, string>? OnInvitationReceivedDelegate;
        public static Action<string>? OnInvitationRemovedDelegate;
    }
}
