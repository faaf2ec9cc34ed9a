namespace TableTool;

public partial class MercenarySkill_MercenarySkill
{
    public string[] GetProptyAdd => Column.Texts(ProptyAdds, ';');

    /// <summary>The heroes that it is limited to.</summary>
    public List<int> GetRoles => [.. Column.Numbers(isOnlyRole, ';')];

    /// <summary>Whether this skill of the corps strengthens a hero.</summary>
    public bool Helps(int hero) => GetRoles is { Count: > 0 } heroes ? heroes.Contains(hero) : isRole == 0;
}
