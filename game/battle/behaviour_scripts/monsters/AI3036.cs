/*
 * Takes over the flight and the shot of AI3034 unchanged.
 */
namespace Kilnheart;

public sealed class AI3036 : AI3034;
