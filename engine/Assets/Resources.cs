using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Assets;

/// <summary>
/// Everything authored, by its path: no extension, "/" between folders, letter case ignored.
/// Paths are looked up in a list of what lies in the content folder, so none can lead out of it.
/// For the main thread only.
/// </summary>
public static class Resources
{
    static readonly Dictionary<Type, Kind> kinds = [];

    /// <summary>
    /// Says how files of one folder of the content become a T. A class may do so for itself in its static constructor.
    /// under: begins the paths of this folder, where callers write more than the folder holds: "Sound" makes
    /// "Sound/Click" of sounds/click.
    /// </summary>
    public static void Reader<T>(string folder, string extension, Func<string, T> read, string under = "")
        where T : class => KindOf(typeof(T)).Add(new FileSource(folder, extension, read, under));

    /// <summary>
    /// For things that don't lie in a file each, such as the sprites of an atlas.
    /// find: none where there is no such thing. paths: for lists and checks.
    /// </summary>
    public static void Source<T>(Func<string, T?> find, Func<IEnumerable<string>> paths)
        where T : class => KindOf(typeof(T)).Add(new MadeSource(find, paths));

    /// <summary>What is seen in place of a T that is there but broken.</summary>
    public static void Placeholder<T>(Func<string, T> make)
        where T : class => KindOf(typeof(T)).Placeholder = make;

    /// <summary>
    /// The thing at this path. None if it is missing; none, or what stands in for it, if it is broken. Both are logged
    /// once.
    /// </summary>
    public static T? Load<T>(string path)
        where T : class => (T?)Load(typeof(T), path);

    /// <summary>As Load, but nobody is told if there is none.</summary>
    public static bool TryLoad<T>(string path, [NotNullWhen(true)] out T? found)
        where T : class => (found = (T?)Load(typeof(T), path, false)) != null;

    public static object? Load(Type type, string path, bool expected = true)
    {
        var kind = KindOf(type);
        if (kind.Kept(path) is { } kept)
            return kept;
        if (kind.Failed.Contains(path))
            return null;
        try
        {
            if (kind.Read(path) is { } made)
                return made;
            if (!expected)
                return null;
            Log.Warning($"There is no {type.Name} \"{path}\".");
        }
        catch (Exception e) // whatever a broken file does to its reader, play goes on
        {
            Log.Error(
                e is Flaw or IOException
                    ? e.Message
                    : $"{type.Name} \"{path}\" can't be read. {e.GetType().Name}: {e.Message}"
            );
            kind.Failed.Add(path);
            return kind.Placeholder?.Invoke(path) is { } instead ? kind.Keep(path, instead) : null;
        }
        kind.Failed.Add(path);
        return null;
    }

    /// <summary>As Load, but anything wrong is thrown: for checks, and for files that name other files.</summary>
    public static object Need(Type type, string path) =>
        (KindOf(type).Failed.Contains(path) ? null : KindOf(type).Kept(path))
        ?? KindOf(type).Read(path)
        ?? throw new FileNotFoundException($"There is no {type.Name} \"{path}\".");

    public static bool Has(Type type, string path) => KindOf(type).Sources.Exists(source => source.Has(path));

    /// <summary>Whether a T can be loaded at all.</summary>
    public static bool Known(Type type) => KindOf(type).Sources.Count > 0;

    /// <summary>The paths of all T below a folder, in the order of the alphabet.</summary>
    public static IEnumerable<string> Paths<T>(string folder = "") => Paths(typeof(T), folder);

    public static IEnumerable<string> Paths(Type type, string folder = "") =>
        KindOf(type)
            .Sources.SelectMany(source => source.Paths())
            .Where(path =>
                folder == "" || path.StartsWith(folder.TrimEnd('/') + "/", StringComparison.OrdinalIgnoreCase)
            )
            .Distinct(StringComparer.OrdinalIgnoreCase)
            .Order(StringComparer.OrdinalIgnoreCase);

    public static List<T> LoadAll<T>(string folder)
        where T : class => [.. Paths<T>(folder).Select(Load<T>).OfType<T>()];

    /// <summary>
    /// Answers in a later frame, never inside this call, and not at all if the holder has gone by then.
    /// </summary>
    public static void LoadLater<T>(string path, Component holder, Action<T?> done)
        where T : class =>
        MainThread.Post(() =>
        {
            if (holder.Exists())
                done(Load<T>(path));
        });

    /// <summary>
    /// Lets go of one thing. Whoever still uses it keeps it, and the next Load gives the same one as long as it lives.
    /// </summary>
    public static void Release(object thing)
    {
        foreach (var kind in kinds.Values)
            kind.Release(thing);
    }

    /// <summary>Lets go of everything: what nobody uses goes with the next collection.</summary>
    public static void ReleaseUnused()
    {
        foreach (var kind in kinds.Values)
            kind.Release(null);
    }

    /// <summary>Reads anew what lies on disk: after authoring, and in tests.</summary>
    public static void Refresh()
    {
        ContentFiles.Refresh();
        foreach (var kind in kinds.Values)
            kind.Clear();
    }

    static Kind KindOf(Type type)
    {
        if (kinds.TryGetValue(type, out var kind))
            return kind;
        kinds[type] = kind = new();
        RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        return kind;
    }

    /// <summary>All things of one class.</summary>
    sealed class Kind
    {
        readonly Dictionary<string, Slot> slots = new(StringComparer.OrdinalIgnoreCase);
        public readonly List<ISource> Sources = [];
        public Func<string, object>? Placeholder;
        public readonly HashSet<string> Failed = new(StringComparer.OrdinalIgnoreCase);

        public void Add(ISource source)
        {
            Sources.Add(source);
            Failed.Clear();
        }

        public object? Kept(string path)
        {
            if (!slots.TryGetValue(path, out var slot))
                return null;
            if (slot.Held != null)
                return slot.Held;
            return slot.Held = slot.Loose!.Target; // released, yet somebody still uses it
        }

        public object? Read(string path)
        {
            foreach (var source in Sources)
                if (source.Load(path) is { } made)
                    return Keep(path, made);
            return null;
        }

        public object Keep(string path, object made)
        {
            slots[path] = new() { Held = made };
            return made;
        }

        public void Release(object? thing)
        {
            foreach (var slot in slots.Values)
                if (slot.Held != null && (thing == null || slot.Held == thing))
                {
                    slot.Loose = new(slot.Held);
                    slot.Held = null;
                }
        }

        public void Clear()
        {
            slots.Clear();
            Failed.Clear();
        }
    }

    sealed class Slot
    {
        public object? Held;
        public WeakReference? Loose;
    }

    interface ISource
    {
        object? Load(string path);
        bool Has(string path);
        IEnumerable<string> Paths();
    }

    sealed class FileSource(string folder, string extension, Func<string, object> read, string under) : ISource
    {
        readonly string start = under == "" ? "" : under + "/";

        public object? Load(string path) => File(path) is { } file ? read(file) : null;

        public bool Has(string path) => File(path) != null;

        public IEnumerable<string> Paths() => ContentFiles.In(folder, extension).Select(path => start + path);

        string? File(string path) =>
            path.StartsWith(start, StringComparison.OrdinalIgnoreCase)
                ? ContentFiles.Find(folder, path[start.Length..], extension)
                : null;
    }

    sealed class MadeSource(Func<string, object?> find, Func<IEnumerable<string>> paths) : ISource
    {
        public object? Load(string path) => find(path);

        public bool Has(string path) => find(path) != null;

        public IEnumerable<string> Paths() => paths();
    }
}
