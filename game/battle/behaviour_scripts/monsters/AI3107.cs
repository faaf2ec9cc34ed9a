/*
 * Charges by the logic of AI3001, with no changes here.
 */
namespace Kilnheart;

public sealed class AI3107 : AI3001;
