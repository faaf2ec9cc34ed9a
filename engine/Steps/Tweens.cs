namespace Engine.Steps;
public static class Tweens { internal static void Run() { } }
