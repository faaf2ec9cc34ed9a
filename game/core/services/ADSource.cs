/*
 * Sources numbered by position from 0, so reordering them changes their values.
 */
namespace Kilnheart;

public enum ADSource
{
    eKey,
    eTurntable,
    eDiamondNormal,
}
