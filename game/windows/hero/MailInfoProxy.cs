namespace Kilnheart;

/// The mail that the window shows.
public sealed class MailInfoProxy(MailInfoProxy.Transfer data) : Proxy("MailInfoProxy", data)
{
    /// eMain: it popped up by itself.
    public enum EMailPopType { eNormal, eMain }
    public sealed partial class Transfer { public GameProtocol.CMailInfo? data; public EMailPopType poptype; }
}
