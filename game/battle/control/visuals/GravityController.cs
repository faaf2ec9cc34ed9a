namespace Kilnheart;

/// <summary>A mark that a template may put on a node that is meant to fall. It moves nothing itself.</summary>
public sealed class GravityController : Component;
