namespace Engine.Animation;
public static class Players { internal static void Run() { } }
