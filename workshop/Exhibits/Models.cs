/*
 * Renders one clay model to a picture, 500 by 500 where no size is given. With --clip, Save hands
 * ClayRenderer a callback that runs Pose on the model's root; without it the callback is null and
 * no clip is set.
 */
using Engine.Animation;
using Engine.Clay;
using Engine.Objects;

namespace Workshop;

/// <summary>
/// Everything modelled in clay: --heading DEGREES (180 looks at us), --pitch DEGREES, --clip NAME --at SECONDS.
/// </summary>
public sealed class Models : Exhibit
{
    public override string Kind => "clay";
    public override IEnumerable<string> Names => Model.All;

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        ClayRenderer.Save(
            name,
            file,
            width > 0 ? width : 500,
            height > 0 ? height : 500,
            arguments.Number("heading", 155),
            arguments.Option("clip") is { } clip ? root => Pose(root, name, clip, arguments.Number("at", 0)) : null,
            arguments.Number("pitch", 20)
        );
    }

    static void Pose(Node root, string model, string clip, float time)
    {
        var player = root.Add<ClipPlayer>(p => p.Set = BodyClips.PathOf(model));
        // An unknown clip ends here, and the error lists the names that this model does have.
        if (player[clip] is not { } take)
            throw new WrongArgument($"--clip {clip}", $"{model} has {string.Join(", ", player.Names)}.");
        take.Time = time;
        player.Play(clip);
    }
}
