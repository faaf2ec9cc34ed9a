namespace Engine.Input;
public static class Controls { internal static void Take() { } }
