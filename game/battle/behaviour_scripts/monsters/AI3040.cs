/*
 * Behaves just as AI3034 does, with nothing overridden or added.
 */
namespace Kilnheart;

public sealed class AI3040 : AI3034;
