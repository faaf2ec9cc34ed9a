using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Engine.Files;
using Engine.Platform;
using Engine.Steps;

namespace Engine.App;

/// <summary>What the game may know of the machine it runs on.</summary>
public static class Device
{
    static readonly List<Uri> opened = [];
    static readonly Lazy<SystemLanguage> language = new(() => Languages.Of(Languages.NamesOfSystem()));
    static readonly Lazy<string> model = new(() =>
        FirstLine("/sys/class/dmi/id/product_name") is { Length: > 0 } name
            ? name
            : $"{Platform} {RuntimeInformation.OSArchitecture}"
    );
    static readonly Lazy<int> speed = new(() =>
        int.TryParse(FirstLine("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq"), out int kilohertz)
            ? kilohertz / 1000
            : 2400
    );
    static double asked = double.MinValue;
    static bool online;

    /// <summary>What is found instead of this machine, in games without a window and in tests.</summary>
    internal static Conditions? Pretended
    {
        get;
        set
        {
            field = value;
            opened.Clear();
            asked = double.MinValue;
        }
    }

    internal static IReadOnlyList<Uri> Opened => opened;

    /// <summary>The picture in pixels; once the window is open its shape stays.</summary>
    public static int ScreenWidth => Pretended?.Width ?? Window.Frame.Width;
    public static int ScreenHeight => Pretended?.Height ?? Window.Frame.Height;

    public static SystemLanguage Language => Pretended?.Language ?? language.Value;

    /// <summary>"Linux", "Windows" or "macOS".</summary>
    public static string Platform =>
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "macOS"
        : "Linux";
    public static string Model => model.Value;

    /// <summary>In megabytes.</summary>
    public static int Memory => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static int Processors => Environment.ProcessorCount;

    /// <summary>In megahertz; a usual one where the system doesn't tell.</summary>
    public static int ProcessorSpeed => speed.Value;
    public static string GraphicsCard => Engine.Platform.GraphicsCard.Name;

    /// <summary>Random, made once for this installation: it tells nothing of the machine or the player.</summary>
    public static string InstallationId
    {
        get
        {
            const string file = "installation.txt";
            if (DataFolder.ReadText(file)?.Trim() is { Length: 32 } known)
                return known;
            var id = Guid.NewGuid().ToString("N");
            if (!DataFolder.IsLocked(file)) // by another program, for a moment
                DataFolder.Write(file, id);
            return id;
        }
    }

    /// <summary>Whether there is a network at all; looked up anew every few seconds.</summary>
    public static bool Online
    {
        get
        {
            if (Pretended != null)
                return Pretended.Online;
            if (Clock.RealSeconds - asked < 5)
                return online;
            asked = Clock.RealSeconds;
            try
            {
                return online = NetworkInterface.GetIsNetworkAvailable();
            }
            catch (NetworkInformationException)
            {
                return online = false;
            }
        }
    }

    /// <summary>
    /// Shows a page in the player's browser. Only web addresses are taken, and no shell ever sees them.
    /// </summary>
    public static bool OpenAddress(string address)
    {
        if (
            !Uri.TryCreate(address, UriKind.Absolute, out var uri)
            || uri.Scheme is not ("http" or "https")
            || uri.Host == ""
        )
        {
            Log.Warning($"\"{address}\" is no web address.");
            return false;
        }
        if (Pretended != null)
        {
            opened.Add(uri);
            return true;
        }
        var command = OperatingSystem.IsWindows()
            ? new ProcessStartInfo("rundll32.exe", ["url.dll,FileProtocolHandler", uri.AbsoluteUri])
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "/usr/bin/open" : "xdg-open", [uri.AbsoluteUri]);
        command.UseShellExecute = false;
        try
        {
            using var browser = Process.Start(command);
            return browser != null;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            Log.Warning($"No browser could be opened for {uri}.");
            return false;
        }
    }

    static string FirstLine(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadLines(file).FirstOrDefault("").Trim() : "";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }
}
