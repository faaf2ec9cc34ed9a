namespace Kilnheart;

/// <summary>The mail that the window shows.</summary>
public sealed class MailInfoProxy(MailInfoProxy.Transfer data) : Proxy("MailInfoProxy", data)
{
    /// <summary>eMain: it popped up by itself.</summary>
    public enum EMailPopType
    {
        eNormal,
        eMain,
    }

    public sealed class Transfer
    {
        public GameProtocol.CMailInfo? data;
        public EMailPopType poptype;
    }
}
