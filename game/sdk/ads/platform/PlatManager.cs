namespace Kilnheart;

public static class PlatManager
{
    static readonly IPlat phone = new PlatGP();
    static readonly IPlat desktop = new PlatEmpty();

    public static IPlat CurrentPlat => JavaBridge.HasLibrary ? phone : desktop;
}

/// <summary>The desktop: no ads, and no configuration ever arrives.</summary>
public sealed class PlatEmpty : IPlat;
