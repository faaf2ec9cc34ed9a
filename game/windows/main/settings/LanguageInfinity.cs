/*
 * Fixes the row type of InfinityBase to LanguageOneCtrl and adds nothing.
 */
namespace Kilnheart;

public sealed class LanguageInfinity : InfinityBase<LanguageOneCtrl>;
