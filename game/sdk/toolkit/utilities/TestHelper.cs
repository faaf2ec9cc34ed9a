/*
 * Forwards calls to a tester's module by reflection, so the game needs no reference to it. Both
 * public methods go through Call, which finds the module, its type and that type's static
 * Instance, and invokes the method by name.
 */
using System.Reflection;

namespace Kilnheart;

public sealed class UServerTestConfig
{
    public int appId;
    public string channelId = "9000000";
    public string uid = "";
    public string version = "1";
}

/// <summary>Calls into a tester's module "UTestHelper", if one is loaded. The game comes without it: nothing happens.</summary>
public static class TestHelper
{
    const string Module = "UTestHelper";

    public static void setTestConfig(UServerTestConfig config) => Call("setConfig", [config]);

    public static void invoke(string tag, string platform, Dictionary<string, string> fields, Action<string> reply) =>
        Call("getFromServer_", [tag, platform, fields, reply]);

    /// <summary>
    /// Arguments are matched by position, so their order and types must fit the tester's method.
    /// </summary>
    static void Call(string method, object[] arguments)
    {
        var module = Array.Find(AppDomain.CurrentDomain.GetAssemblies(), loaded => loaded.GetName().Name == Module);
        // The name is borrowed from the game's own class, but it is looked up in the tester's
        // module, and without a namespace.
        var tester = module?.GetType(nameof(UServerTest));
        if (tester?.GetProperty("Instance", BindingFlags.Public | BindingFlags.Static)?.GetValue(null) is { } instance)
            tester.GetMethod(method)?.Invoke(instance, arguments);
    }
}
