/*
 * Runs web requests as routines on components of one shared node. The static methods add a new
 * component per request, while the Start methods can put several on the same one. Each request
 * loops in Ask, and the calls list holds those under way, which decides when the component may go.
 */
namespace Kilnheart;

/// <summary>
/// Asks an address until it answers in time, and hands over the text of the answer, whatever its status. The component
/// goes when all its requests are answered.
/// </summary>
public sealed class HTTPGetClient : Component
{
    const float TimeoutSeconds = 10;

    static Node? _HTTPGetObject;

    readonly List<HttpCall> calls = [];

    public sealed class HTTPGetData
    {
        public string header = "";
        public string body = "";
    }

    /// <summary>The node that carries the clients.</summary>
    public static Node HTTPGetObject =>
        _HTTPGetObject.Exists() ? _HTTPGetObject : _HTTPGetObject = new(nameof(HTTPGetClient));

    /// <summary>
    /// Looks at the newest call only; false when none is under way.
    /// </summary>
    public bool isTimeOut => calls is [.., { IsTimeOut: true }];

    public static void SendGet(string uri, Action<string> callback) =>
        HTTPGetObject.Add<HTTPGetClient>().StartSendGet(uri, callback);

    public static void SendPost(string uri, Dictionary<string, string> form, Action<string> callback) =>
        HTTPGetObject.Add<HTTPGetClient>().StartSendPost(uri, form, callback);

    public void StartSendGet(string uri, Action<string> callback) =>
        this.Run(Ask(() => new(HttpMethod.Get, uri, body: null, TimeoutSeconds), callback));

    /// <summary>
    /// The lambda builds a new call and body for each try, as the last call is disposed. It reads
    /// the form again each time, so the caller must leave the dictionary unchanged.
    /// </summary>
    public void StartSendPost(string uri, Dictionary<string, string> form, Action<string> callback) =>
        this.Run(Ask(() => new(HttpMethod.Post, uri, new FormUrlEncodedContent(form), TimeoutSeconds), callback));

    /// <summary>
    /// Reaches the calls still waiting when the component goes early; answered ones have left the
    /// list.
    /// </summary>
    protected override void Destroyed() => calls.ForEach(static call => call.Dispose());

    IEnumerator<Wait> Ask(Func<HttpCall> send, Action<string> callback)
    {
        string? text = null;
        while (text == null)
        {
            var call = send();
            calls.Add(call);
            yield return Wait.Until(() => call.IsOver);
            if (!call.IsTimeOut)
                text = call.Text;
            call.Dispose();
            calls.Remove(call);
        }
        Debugger.Log($"length = {text.Length} text = {text}");
        try
        {
            callback(text);
        }
        finally
        {
            // Stands in finally so that a throwing callback can't keep the component alive.
            // Another call under way does keep it.
            if (calls.Count == 0)
                Destroy();
        }
    }
}
