/*
 * Provides a Run that does nothing and returns at once.
 */
namespace Engine.Interface;
public static class Layouts { internal static void Run() { } }
