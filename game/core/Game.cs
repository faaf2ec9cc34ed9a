namespace Kilnheart;

public static class Game
{
    public static int Start(string[] args) => 0;
}
