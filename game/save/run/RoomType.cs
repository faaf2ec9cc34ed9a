/*
 * Kinds of room; an unset value is eInvalid, which is 0.
 */
namespace Kilnheart;

public enum RoomType
{
    eInvalid,
    eNormal,
    eEvent,
    eBoss,
    eHangUp,
}
