/*
 * Inherits its whole action list from AI3034 and changes none.
 */
namespace Kilnheart;

public sealed class AI3042 : AI3034;
