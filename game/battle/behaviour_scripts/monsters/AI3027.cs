namespace Kilnheart;

public class AI3027 : AI3025;
