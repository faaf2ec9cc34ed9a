namespace Kilnheart;

// TODO: the toolkit's test hook.
public static partial class TestHelper
{
    public static void invoke(string tag, string platform, Dictionary<string, string> fields, Action<string> reply) { }
}
