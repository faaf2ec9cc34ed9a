namespace Engine.Drawing;
public static class Effects { internal static void Run() { } }
