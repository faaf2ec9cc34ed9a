using System.Reflection;
using Kilnheart;

namespace Tests;

/// <summary>
/// A publisher's library that lives in this process and contacts nobody. It answers as a phone's would, and fails
/// where it is told to. The shipped game does not register it.
/// </summary>
public sealed class LocalLibrary : IJavaLibrary, IDisposable
{
    public readonly LocalAds Ads = new();
    public readonly LocalAccount Account = new();
    public readonly LocalPromotion Promotion = new();
    public readonly LocalRecords Records = new();
    public readonly LocalAnalytics Analytics = new();
    public readonly LocalGamesService Games = new();

    /// <summary>Every call so far, as "method(first, second)".</summary>
    public readonly List<string> Calls = [];

    /// <summary>Names of methods that throw.</summary>
    public readonly HashSet<string> Failing = [];

    /// <summary>Remove a class to play a library that lacks it.</summary>
    public readonly Dictionary<string, object> Classes;

    public LocalLibrary() =>
        Classes = new()
        {
            [PlatGP.ClassName] = Ads,
            [User_GP.ClassName] = Account,
            [Push_GP.ClassName] = Promotion,
            [Log_GP.ClassName] = Records,
            [Analy_GP.ClassName] = Analytics,
            [PlayGameAPI.ClassName] = Games,
        };

    public object CurrentActivity { get; } = new();

    /// <summary>Makes this process a phone until the library is disposed. Call it before the game starts.</summary>
    public LocalLibrary Register()
    {
        JavaBridge.Library = this;
        VyrControl.Forget();
        return this;
    }

    public void Dispose()
    {
        JavaBridge.Library = null;
        VyrControl.Forget();
    }

    public bool HasClass(string className) => Classes.ContainsKey(className);

    /// <summary>As on a phone, a method is found by its name and the types of its arguments.</summary>
    public object? Call(string className, string method, object?[] arguments)
    {
        Calls.Add($"{method}({string.Join(", ", arguments)})");
        if (Failing.Contains(method))
            throw new JavaException($"{method} failed.");
        object target = Classes[className];
        Type[] types = Array.ConvertAll(arguments, argument => argument?.GetType() ?? typeof(string));

        // No JavaException, which callers may swallow: a call that fits no method is a fault of the game.
        var found = target.GetType().GetMethod(method, types) ?? throw new MissingMethodException(className, method);
        return found.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    public List<string> CallsOf(string method) => Calls.FindAll(call => call.StartsWith(method + "("));
}
