namespace TableTool;

/// <summary>The frame around it.</summary>
[Table(nameof(id))]
public sealed partial class RoleKuang_RoleKuang : ProfilePicture;
