/*
 * Runs the behaviour of AI3030 as it stands, overriding nothing.
 */
namespace Kilnheart;

public sealed class AI3046 : AI3030;
