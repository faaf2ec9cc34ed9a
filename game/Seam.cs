// Stands in until engine/Files and engine/App are there. Delete this file with them.
namespace Engine.Files { public static class Preferences { public static T Get<T>(string k, T o) => o; public static void Set<T>(string k, T v) { } } public static class DataFolder { public static byte[]? Read(string p) => null; } }
namespace Engine.App { public static class Device { public static int Language => 10; } }
