namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Someone in a run's room whom the hero has not met yet, such as the angel.</summary>
    public sealed class RoomEventOne
    {
        /// <summary>Its goods id.</summary>
        public int id;

        // Its cell in the room.
        public int x;
        public int y;
    }
}
