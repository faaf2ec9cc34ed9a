using Engine.Clay;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using Workshop.Derive;
using Model = Engine.Clay.Model;

namespace Workshop;

/// <summary>
/// What a newcomer sees first: the menu, the first chapter's place and creatures, and whatever the scripted player comes
/// across in a first run.
/// </summary>
sealed class FirstMinutes
{
    const int Chapter = 1;
    const float PlayedSeconds = 60;
    const float SecondsBetweenLooks = .25f;

    readonly HashSet<(Model Clay, Detail Detail)> meshes = [];
    readonly HashSet<Texture> textures = [];

    /// <summary>Those can be made while the scripted player still looks for the others.</summary>
    public static IEnumerable<(Model Clay, Detail Detail)> ChapterMeshes()
    {
        string place = Place.All[0].Model("");
        string[] stills = [.. Model.All.Where(path => path.StartsWith(place, StringComparison.OrdinalIgnoreCase))];
        var residents = Creatures.Read().Where(creature => creature.Home == Chapter);
        return
        [
            .. stills.Select(path => (Model.Get(path), Detail.Still)),
            .. residents.Select(creature => (Model.Get($"creatures/{creature.Id}"), Detail.Battle)),
        ];
    }

    /// <summary>Plays, without drawing a picture.</summary>
    public static FirstMinutes Play()
    {
        var seen = new FirstMinutes();
        var asked = Texture.Postpone(() =>
        {
            using var run = new ScriptedRun(new() { Chapter = Chapter, Safe = true });
            for (float seconds = 0; seconds < PlayedSeconds; seconds += SecondsBetweenLooks)
            {
                run.Game.Play(SecondsBetweenLooks);
                seen.LookAround();
            }
            foreach (string skill in Kit.NamesIn("skillicon")!.Values) // another run offers other skills
                seen.textures.Add(Kit.Find(skill)!.Texture);
        });
        seen.textures.UnionWith(asked);
        return seen;
    }

    public IEnumerable<Action> Jobs() =>
        textures
            .OrderByDescending(texture => texture.Width * texture.Height)
            .Select(texture => (Action)texture.Prepare)
            .Concat(meshes.Select(mesh => (Action)(() => mesh.Clay.Mesh(mesh.Detail))));

    void LookAround()
    {
        foreach (var body in World.GetAll<Body>())
            meshes.Add((body.Clay, body.Node.OnPage ? Detail.Menu : Detail.Battle));
        foreach (var still in World.GetAll<Still>())
            meshes.Add((Model.Get(still.Model), Detail.Still));
        foreach (var image in World.GetAll<Image>(inactiveToo: true))
            if (image.Sprite is { } sprite)
                textures.Add(sprite.Texture);
    }
}
