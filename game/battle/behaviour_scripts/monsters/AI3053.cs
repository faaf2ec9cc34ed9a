/*
 * Acts through AI3034 alone; no step or value differs here.
 */
namespace Kilnheart;

public sealed class AI3053 : AI3034;
