namespace TableTool;

public partial class MercenarySkill_MercenarySkill
{
    public string[] GetProptyAdd => Column.Texts(ProptyAdds, ';');

    /// <summary>The heroes that it is limited to.</summary>
    public List<int> GetRoles => [.. Column.Numbers(isOnlyRole, ';')];
}
