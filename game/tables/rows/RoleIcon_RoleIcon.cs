namespace TableTool;

[Table(73, nameof(id))]
public sealed partial class RoleIcon_RoleIcon : ProfilePicture;
