/*
 * Shoots and stalks by the list of AI3081, without changes.
 */
namespace Kilnheart;

public sealed class AI3083 : AI3081;
