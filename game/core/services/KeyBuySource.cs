/*
 * Two values, EMAIN_BATTLE 0 and ECURRENCY 1, numbered by their order alone.
 */
namespace Kilnheart;

public enum KeyBuySource
{
    EMAIN_BATTLE,
    ECURRENCY,
}
