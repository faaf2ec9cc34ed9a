using System.Collections;
using System.Reflection;
using Engine.App;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop.Soaking;

namespace Tests;

/// <summary>
/// Tests, tools and the soak play many games in one process, and each has to begin as in a fresh one. Whoever adds a static
/// that a game or a test can change puts it back at <see cref="Game.Resetting"/>.
/// </summary>
public sealed class StaticsTests : IDisposable
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Assembly engine = typeof(App).Assembly;
    static readonly Assembly[] all = [engine, typeof(LocalSave).Assembly, typeof(GameEntry).Assembly];

    /// <summary>These may outlive a game.</summary>
    static readonly string[] lasting =
    [
        // made of the content alone
        "Engine.Drawing.StillRoom.Reserved",
        "Kilnheart.EntityBase.handModels",
        "Kilnheart.ResourceManager.atlasPaths",
        "Kilnheart.UDataManager.HasIntialized",
        "TableTool.LocalModelManager._Instance",
        // counters whose numbers only have to differ
        "Kilnheart.ButtonCtrl.clicks",
        "Kilnheart.JavaBridge.session",
        // set only while a line is kept
        "Kilnheart.UUILogCollect.isKeeping",
        // switches for developers: no player turns them
        "Kilnheart.BannerController.autoShowWhenLoaded",
        "Kilnheart.LogHelper.openLog",
        "Kilnheart.LogHelper.useSDKLog",
        "Kilnheart.PeltoLog.IsOpen",
        "Kilnheart.PeltoLog.hasTime",
        "Kilnheart.ProfilerHelper.EnableFormatStringOutput",
        "Kilnheart.ProfilerHelper.EnableProfilerSample",
        "Kilnheart.SdkManager.bLogEnable",
        "Kilnheart.ULogPageManager.isNewSDK",
        "Kilnheart.VessaPing.Timeout",
    ];

    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void No_static_reaches_the_next_game()
    {
        Action[] beginnings = [Game.MakeScene, AskForInstances]; // tools also use the game's classes without its scene
        Start(Game.MakeScene); // makes the player
        List<string>[] first = [.. beginnings.Select(Start)];
        using (var soak = new Soak(seed: 1) { SittingMinutes = .5 })
            soak.Play(hours: .02);
        foreach (var (begin, before) in beginnings.Zip(first))
        {
            AskForInstances();
            foreach (var place in Places().Where(place => place.Field.DeclaringType!.Assembly != engine).ToArray())
                Overwrite(place);
            string[] left = [.. Start(begin).Except(before)];
            Assert.True(left.Length == 0, string.Join('\n', left));
        }
    }

    /// <summary>What every static holds when a game has just begun.</summary>
    List<string> Start(Action begin)
    {
        bool isWithoutScene = begin == AskForInstances; // which one of them calls an error
        using var game = App.Headless(begin, new() { Data = folder, Forgiving = isWithoutScene });
        for (int frame = 0; frame < 60; frame++)
        {
            game.Step();
            LocalSave.Instance.WaitForWriter(); // or the disk's pace would decide what is marked
        }
        return [.. Places().Select(static place => $"{place.Name}: {Text(place.Value)}")];
    }

    /// <summary>Many classes make their only object when somebody asks for it.</summary>
    static void AskForInstances()
    {
        foreach (var type in OwnTypes())
            type.GetProperty("Instance", Own | BindingFlags.Static)?.GetValue(null);
    }

    sealed record Place(string Name, FieldInfo Field, object? Holder = null)
    {
        public object? Value => Field.GetValue(Holder);
    }

    /// <summary>
    /// Statics, and the fields of all objects that they lead to, by the shortest way. Of the engine's, those that the game
    /// sets.
    /// </summary>
    static IEnumerable<Place> Places()
    {
        HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
        Queue<Place> places = new(Statics());
        while (places.TryDequeue(out var place))
        {
            yield return place;
            if (place.Value is { } held && IsLookedInto(held) && seen.Add(held))
                foreach (
                    var inner in WithBases(held.GetType()).SelectMany(one => one.GetFields(Own | BindingFlags.Instance))
                )
                    if (!inner.Name.EndsWith(">P")) // a parameter of the constructor
                        places.Enqueue(new($"{place.Name}.{inner.Name}", inner, held));
        }
    }

    static IEnumerable<Place> Statics()
    {
        foreach (var type in OwnTypes())
        foreach (var field in type.GetFields(Own | BindingFlags.Static))
        {
            var property = type.GetProperty(
                field.Name.Split('<', '>').ElementAtOrDefault(1) ?? "",
                Own | BindingFlags.Static
            );
            var place = new Place($"{type}.{property?.Name ?? field.Name}", field);
            bool isByCompiler = place.Name.Contains('<') || field.IsLiteral;
            bool isForGame = type.Assembly != engine || field.IsPublic || property?.SetMethod?.IsPublic == true;
            if (!isByCompiler && isForGame && !lasting.Contains(place.Name))
                yield return place;
        }
    }

    /// <summary>The scene is made anew for each game: of its nodes only the components that a static names count.</summary>
    static bool IsLookedInto(object held) =>
        held is not (ValueType or LocalBean or NumberTexts or Delegate or Node or Component { Gone: true });

    static IEnumerable<Type> OwnTypes() =>
        all.SelectMany(static part => part.GetTypes()).SelectMany(WithBases).Distinct();

    /// <summary>A generic class has its statics once for each class that derives from it.</summary>
    static IEnumerable<Type> WithBases(Type type)
    {
        for (var one = type; one != null && all.Contains(one.Assembly); one = one.BaseType)
            if (!one.ContainsGenericParameters)
                yield return one;
    }

    static string Text(object? value) =>
        value switch
        {
            null or Node { Gone: true } or Component { Gone: true } => "nothing",
            Delegate call => $"{call.GetInvocationList().Length} calls",
            _ when IsPlain(value.GetType()) => $"{value}",
            _ when PlainParts(value) != null => $"{CountOf(value)} entries",
            _ => "an object",
        };

    static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string);

    /// <summary>What a collection of numbers and texts consists of; none for anything else.</summary>
    static Type[]? PlainParts(object? value) =>
        value is IEnumerable && value.GetType().GetGenericArguments() is { Length: > 0 } parts && parts.All(IsPlain)
            ? parts
            : null;

    static object? CountOf(object collection) => collection.GetType().GetProperty("Count")?.GetValue(collection);

    /// <summary>As somebody may have left it. What is no number, text or collection of them is left to the soak.</summary>
    static void Overwrite(Place place)
    {
        var type = place.Field.FieldType;
        if (IsPlain(type) && !place.Field.IsInitOnly)
            place.Field.SetValue(place.Holder, Another(type, place.Value));
        else if (PlainParts(place.Value) is { } parts && CountOf(place.Value!) is 0)
            place
                .Value!.GetType()
                .GetMethod("Add", parts)
                ?.Invoke(place.Value, [.. parts.Select(part => Another(part))]);
    }

    static object Another(Type type, object? than = null) =>
        type == typeof(string) ? than + "x"
        : than is bool yes ? !yes
        : type.IsEnum ? Enum.ToObject(type, Convert.ToInt32(than) + 1)
        : Convert.ChangeType(Convert.ToDouble(than) + 1, type);
}
