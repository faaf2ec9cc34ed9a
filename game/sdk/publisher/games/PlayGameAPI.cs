/*
 * Calls a Java class through JavaBridge to sign a player in or out and to run rooms. A request
 * that expects an answer first creates a receiver and passes its name to Java, which uses it to
 * address the reply. Sign-in and sign-out replies are parsed as SDKMessage, while room events go
 * to the listener set on an OnPlayGameSDKCallback. If the Java class isn't found, requests do
 * nothing and their callbacks stay silent.
 */
namespace Kilnheart;

/// <summary>The phone's games service: signing in, and rooms in which players exchange messages.</summary>
public static partial class PlayGameAPI
{
    public const string ClassName = "com.publisher.playgames.PlayGameAPI";

    /// <summary>
    /// Looked up on each use. Callers go through ?., which also skips the arguments when this is
    /// null, so no receiver is created for a call that can't be made.
    /// </summary>
    static JavaClass? Java => JavaBridge.FindClass(ClassName);

    public static void Init(OnPlayGameGlobalListener? listener, Action<bool>? slientLoginCallback)
    {
        if (Java is not { } java)
            return;
        // Both receivers must exist before doInit, which is given their names: this one for global
        // events, the next for the outcome of the silent sign-in.
        var events = Receivers.Create<OnPlayGameSDKCallback>(
            "GoogleGame_Init_Result_",
            one => one.globalListener = listener
        );
        string signIn = SignInReceiver("GoogleGame_SignSlient_Result_", slientLoginCallback);
        java.Call("doInit", JavaBridge.Library!.CurrentActivity, events.Node.Name, signIn);
    }

    /// <summary>
    /// Success is judged by the data alone: a reply with status 1 and empty data gives false, and
    /// any other data gives true.
    /// </summary>
    static string SignInReceiver(string prefix, Action<bool>? callback) =>
        Receivers.ForText(prefix, reply => callback?.Invoke(SDKMessage.Parse(reply).data != ""));

    public static class SignAPI
    {
        public static void loginPlayGame(Action<bool>? callback) =>
            Java?.Call("doPlayGamesSignManual", SignInReceiver("GoogleGame_Sign_Result_", callback));

        public static void logoutPlayGame(Action<bool, string>? callback)
        {
            Java?.Call("doPlayGamesLogout", Receivers.ForText("GoogleGame_Signout_Result_", OnReply));

            // Unlike signing in, signing out takes its success from the status, and passes the
            // data on as it came.
            void OnReply(string reply)
            {
                var message = SDKMessage.Parse(reply);
                callback?.Invoke(message.status == 1, message.data);
            }
        }
    }

    public static class RealGameAPI
    {
        public static void startQuickGame(int minOtherPlayer, int maxOtherPlayer, OnPlayGameListener? listener) =>
            Java?.Call(
                "doQuickGame",
                minOtherPlayer,
                maxOtherPlayer,
                RoomReceiver("GoogleGame_Quickgame_Result_", listener)
            );

        public static void startInvite(int minOtherPlayer, int maxOtherPlayer, OnPlayGameListener? listener) =>
            Java?.Call("doInvite", minOtherPlayer, maxOtherPlayer, RoomReceiver("GoogleGame_Invite_Result_", listener));

        public static void startSeeInvites(OnPlayGameListener? listener) =>
            Java?.Call("doSeeInvites", RoomReceiver("GoogleGame_SeeInvite_Result_", listener));

        public static void startAcceptInvites(string invitorId, OnPlayGameListener? listener) =>
            Java?.Call("doAcceptInvites", invitorId, RoomReceiver("GoogleGame_AcceptInvite_Result_", listener));

        public static void startLeaveRoom() => Java?.Call("doLeaveRoom");

        public static void sendMessageToPlayer(string playerId, string message) =>
            Java?.Call("sendMessageToPlayer", playerId, message);

        /// <summary>
        /// The byte is wrapped in an array of one, which selects the byte[] overload below.
        /// </summary>
        public static void sendMessageToPlayer(string playerId, byte message) =>
            sendMessageToPlayer(playerId, [message]);

        public static void sendMessageToPlayer(string playerId, byte[] message) =>
            Java?.Call("sendMessageToPlayer", playerId, message);

        public static void sendMessageToRoom(string message) => Java?.Call("sendMessageToRoom", message);

        public static void sendMessageToRoom(byte message) => sendMessageToRoom([message]);

        public static void sendMessageToRoom(byte[] message) => Java?.Call("sendMessageToRoom", message);

        /// <summary>
        /// A new receiver is made for each request, so two requests can have different listeners.
        /// Only the name of the node goes to Java.
        /// </summary>
        static string RoomReceiver(string prefix, OnPlayGameListener? listener) =>
            Receivers.Create<OnPlayGameSDKCallback>(prefix, receiver => receiver.listener = listener).Node.Name;
    }
}
