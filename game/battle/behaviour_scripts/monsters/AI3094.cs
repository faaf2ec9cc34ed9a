namespace Kilnheart;

public sealed class AI3094 : AI3001;
