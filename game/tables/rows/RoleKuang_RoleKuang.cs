namespace TableTool;

/// <summary>The frame around it.</summary>
[Table(74, nameof(id))]
public sealed partial class RoleKuang_RoleKuang : ProfilePicture;
