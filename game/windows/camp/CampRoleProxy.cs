namespace Kilnheart;

/// <summary>Tells a camp window in which camp it stands, and who was asked.</summary>
public sealed class CampRoleProxy(CampRoleProxy.Transfe data) : Proxy(NAME, data)
{
    public const string NAME = "CampRoleProxy";

    public sealed class Transfe
    {
        public required LocalSave.CampOne CampOne;
        public LocalSave.CampRoleOne? CampRoleOne;

        /// <summary>For an opener that wants to know when the window closes.</summary>
        public Action? onClose;
    }
}
