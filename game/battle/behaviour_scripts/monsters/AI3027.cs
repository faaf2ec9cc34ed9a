namespace Kilnheart;

/// <summary>The angry stockpot runs up to the hero and strikes, as the bread oven does.</summary>
public class AI3027 : AI3025;
