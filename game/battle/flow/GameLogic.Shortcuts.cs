namespace Kilnheart;

public static partial class GameLogic
{
    public static EntityManager Entities => Release.Entity;
    public static MapCreator Map => Release.MapCreatorCtrl;
    public static BattleModuleData BattleData => Hold.BattleData;
    public static SoundManager? Sound => Hold?.Sound;

    /// <summary>The generator of the run's rooms; none before the first room.</summary>
    public static RoomGenerateBase? Room => Release?.Mode.RoomGenerate;

    /// <summary>Plays an effect of the room at a place.</summary>
    public static Node? PlayEffect(string path, Vector3 position)
    {
        var effect = MapEffectGet(path);
        effect?.Position = position;
        return effect;
    }
}
