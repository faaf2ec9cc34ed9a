namespace Kilnheart;

public static class UTools_Version
{
    public const int version = 18;
    public const string channel = "GP";
    public const string description = "The toolkit for games abroad";
}

/// <summary>A bundle of assets, with the ids of those that it needs.</summary>
public sealed record ABInfoVO(int id, string name, uint crc, uint size, List<int> dep, object? bundle);

public sealed record UGamingRoleInfo(int roleId, int petId, int riderId);

public sealed record UInternalItem(int itemId, int Count);
