using System.Text.Json.Serialization;

namespace Kilnheart;

public enum ItemType
{
    Consumables,
    Material,
}
