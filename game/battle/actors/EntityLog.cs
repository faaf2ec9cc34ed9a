namespace Kilnheart;

public static class EntityLog
{
    extension(Debugger)
    {
        /// <summary>A place to listen to one actor. Nobody does, and it costs nothing.</summary>
        public static void Log(EntityBase entity, string value) { }
    }
}
