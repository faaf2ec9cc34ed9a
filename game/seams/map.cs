namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public sealed partial class SkillAlone1090Ctrl : Component
{
    public void ReduceShiledHpNum(long num) { }
}
