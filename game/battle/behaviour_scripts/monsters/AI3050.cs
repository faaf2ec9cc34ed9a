/*
 * Leaves everything to AI3035, and has no members of its own.
 */
namespace Kilnheart;

public sealed class AI3050 : AI3035;
