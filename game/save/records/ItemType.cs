/*
 * Two kinds of items, numbered 0 and 1 by their order.
 */
namespace Kilnheart;

public enum ItemType
{
    Consumables,
    Material,
}
