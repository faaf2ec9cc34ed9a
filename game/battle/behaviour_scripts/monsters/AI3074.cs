/*
 * Moves and attacks by the inherited list of AI3002, unchanged.
 */
namespace Kilnheart;

public sealed class AI3074 : AI3002;
