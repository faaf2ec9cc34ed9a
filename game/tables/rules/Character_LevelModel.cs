using Kilnheart;

namespace TableTool;

/// <summary>The player's levels.</summary>
public partial class Character_LevelModel
{
    public int GetMaxLevel() => GetAllBeans().Count;

    /// <summary>From this level to the next; 1 beyond the last.</summary>
    public int GetExp(int level) => Math.Max(1, GetBeanById(level)?.Exp ?? 1);

    /// <summary>How many levels so much more experience brings.</summary>
    public int GetLevelUpCount(int addexp)
    {
        int level = LocalSave.Instance.GetLevel(),
            count = 0;
        long left = LocalSave.Instance.GetExp() + addexp;
        for (; GetBeanById(level + count) != null; count++)
        {
            int next = GetExp(level + count);
            if (left < next)
                return count;
            left -= next;
        }
        return count + (int)Math.Clamp(left, 0, int.MaxValue - count);
    }
}
