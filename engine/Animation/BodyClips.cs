using Engine.Assets;
using Engine.Clay;

namespace Engine.Animation;

/// <summary>
/// Which clips a clay body plays: those in a file with the path of its model, or else the ones for bodies built like
/// it.
/// </summary>
public static class BodyClips
{
    public static string PathOf(string model) =>
        Resources.Has(typeof(ClipSet), model) ? model : "bodies/" + KindOf(Model.Get(model));

    /// <summary>
    /// A bone "Ground" stays behind when the rest moves: beside the body it is a hole to come out of, under it a pot or
    /// a root.
    /// </summary>
    static string KindOf(Model model)
    {
        if (model.BoneNumber("LegFL") >= 0)
            return "fourlegs";
        if (model.BoneNumber("LegL") >= 0)
            return "biped";
        if (model.BoneNumber("Ground") is >= 0 and var ground)
            return model.Bones[ground].Parent == AttachmentPoints.Root ? "plant" : "burrower";
        return model.BoneNumber("WingL") >= 0 ? "flyer" : "blob";
    }
}
