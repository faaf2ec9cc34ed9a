namespace Engine.Interface;
public static class Pointers { internal static void Dispatch() { } }
