using Engine.Physics;

namespace Kilnheart;

/// <summary>What happens where two layers of the game's world touch.</summary>
public static class PhysicsRules
{
    static readonly string[] actors = ["Player", "Fly"],
        skillObjects = [""];

    static readonly (string[] Ones, string[] Others, LayerInteraction How)[] meetings =
    [
        // Each kind of obstacle stops a collider of its own, so that it can be switched off for those who fly over it.
        (["Entity2MapOutWall"], ["MapOutWall"], LayerInteraction.Push),
        (["Entity2Stone"], ["Stone"], LayerInteraction.Push),
        (["Entity2Water"], ["Waters"], LayerInteraction.Push),
        (actors, actors, LayerInteraction.Push | LayerInteraction.Hooks),
        (actors, ["Map", "Goods", "Bullet"], LayerInteraction.Hooks),
        // The magnet draws pickups and must not open doors.
        (["PlayerAbsorb", "PlayerAbsorbImme"], ["Goods"], LayerInteraction.Hooks),
        (skillObjects, ["Player", "Fly", "Bullet", "MapOutWall", "Stone"], LayerInteraction.Hooks),
        // Bouncing monsters feel walls with this one; nothing stops it.
        (["BattleHits"], ["MapOutWall", "Stone", "Waters"], LayerInteraction.Collisions),
    ];

    public static void Apply()
    {
        Layers.Define(LayerManager.Names);
        Space.Rules.Clear();
        foreach (var (ones, others, how) in meetings)
            Space.Rules.Set(how, ones, others);
    }
}
