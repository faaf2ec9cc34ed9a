using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Workshop;

public sealed class MatchVerb : Verb
{
    public override string Help =>
        "[--port 4443] [--certificate FILE.pem --key FILE.pem]: pairs players for matches until it is stopped; without a certificate only those on this machine";

    public override int Run(Arguments arguments)
    {
        if (!ushort.TryParse(arguments.Option("port", "4443"), out ushort port))
        {
            Console.Error.WriteLine("--port takes a number up to 65535.");
            return 2;
        }
        try
        {
            var certificate = arguments.Option("certificate") is { } file
                ? Listener.ReadCertificate(file, arguments.Option("key"))
                : null;
            using var relay = new MatchRelay(
                new(certificate == null ? IPAddress.Loopback : IPAddress.Any, port),
                certificate
            );
            string server =
                certificate == null
                    ? "ws://localhost"
                    : certificate.TargetCertificate.GetNameInfo(X509NameType.DnsName, forIssuer: false);
            Console.WriteLine($"Pairing players. Their MatchServer in game/settings.props: {server}:{relay.Port}");
            Thread.Sleep(Timeout.Infinite);
            return 0;
        }
        catch (Exception e)
            when (e
                    is SocketException
                        or CryptographicException
                        or IOException
                        or ArgumentException
                        or UnauthorizedAccessException
            )
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }
}
