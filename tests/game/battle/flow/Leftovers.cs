using System.Collections;
using System.Reflection;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Tests;

/// <summary>What a run could leave behind in the menu.</summary>
public sealed record Leftovers(int Nodes, int Tweens, int Timers, int Listeners)
{
    const BindingFlags Statics = BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public;

    public static Leftovers Count()
    {
        // Sound players are pooled for the whole game, and so many as ever played at once.
        var roots = World.RootNodes.Where(root => root != GameNode.SoundNode);
        return new(
            roots.Sum(NodesIn),
            Engine.Steps.Tweens.Playing.Count(tween => !tween.Ended),
            StaticValues(typeof(Routines)).OfType<ICollection>().Sum(list => list.Count),
            new[] { typeof(ScrollCircle), typeof(WindowUI), typeof(ApplicationEvent) }
                .SelectMany(StaticValues)
                .OfType<Delegate>()
                .Sum(call => call.GetInvocationList().Length)
        );
    }

    static int NodesIn(Node node) => 1 + node.Children.Sum(NodesIn);

    static IEnumerable<object?> StaticValues(Type type) =>
        type.GetFields(Statics).Select(field => field.GetValue(null));
}
