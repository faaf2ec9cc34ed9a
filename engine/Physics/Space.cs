namespace Engine.Physics;

/// <summary>All colliders: what they touch, and what a cast meets.</summary>
public static partial class Space
{
    /// <summary>Pushed bodies end this far apart.</summary>
    public const float Clearance = .01f;

    /// <summary>A solid contact, once begun, lasts up to this gap: being pushed apart doesn't end it.</summary>
    public const float LastingGap = .02f;

    public static readonly LayerRules Rules = new();

    internal static readonly LayerGroup[] Groups = [.. Enumerable.Range(0, 32).Select(_ => new LayerGroup())];
    internal static readonly List<Collider> Stale = [];

    /// <summary>Once per physics step, after the step hooks have moved things.</summary>
    internal static void Step()
    {
        Renew();
        Contacts.Find();
        Depenetration.Run();
        Contacts.Tell();
    }

    static void Renew()
    {
        for (int i = 0; i < Stale.Count; i++)
            Stale[i].Renew();
        Stale.Clear();
    }
}
