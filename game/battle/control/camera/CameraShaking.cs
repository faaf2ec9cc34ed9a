namespace Kilnheart;

public enum CameraShakeType
{
    Crit,
    BridgeDown,
    FirstDrop,
    EquipDrop,
}

public static class CameraShaking
{
    static readonly string[] clips = [.. Enum.GetNames<CameraShakeType>().Select(type => "CamShake_" + type)];

    extension(GameNode)
    {
        /// <summary>Shakes the camera, but only while a room is being played.</summary>
        public static void CameraShake(CameraShakeType type)
        {
            if (GameLogic.Release.Game.RoomState == RoomState.Runing)
                GameNode.m_CameraAni?.PlayAnew(clips[(int)type]);
        }
    }
}
