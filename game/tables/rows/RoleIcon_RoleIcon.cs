namespace TableTool;

[Table(nameof(id))]
public sealed partial class RoleIcon_RoleIcon : ProfilePicture;
