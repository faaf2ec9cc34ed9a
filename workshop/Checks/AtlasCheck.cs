/*
 * Goes through the sprite atlases and reports each name whose picture is neither a clay model nor
 * a painted one.
 */
using Engine.Assets;
using Engine.Clay;
using Engine.Interface;
using Qel;

namespace Workshop;

/// <summary>Every name of an atlas has its picture.</summary>
public sealed class AtlasCheck : Check
{
    public override IEnumerable<string> Troubles()
    {
        var painted = Kit.Paths().ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var path in Resources.Paths<QelSpriteAtlas>())
        {
            var atlas = (QelSpriteAtlas)Resources.Need(typeof(QelSpriteAtlas), path);
            // "clay/" and all from "@" on are cut off first, so "clay/sword@2" asks for the model
            // "sword". Painted names are compared without regard to case.
            foreach (var (name, picture) in atlas.Pictures)
                if (!(picture.StartsWith("clay/") ? Model.Has(picture[5..].Split('@')[0]) : painted.Contains(picture)))
                    yield return $"{path}: \"{name}\" wants the picture \"{picture}\", and there is none.";
        }
    }
}
