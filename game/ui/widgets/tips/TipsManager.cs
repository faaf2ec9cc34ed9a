namespace Kilnheart;

/// <summary>Tips of a run, such as a new skill with what it does. They come one after the other.</summary>
public sealed class TipsManager : CInstance<TipsManager>
{
    const string Path = "Game/UI/TipsOne";
    const float HeightInMenu = 520;

    record struct TipsData(string value1, string value2);

    readonly Queue<TipsData> mCacheList = [];
    int tipsCount;

    public void Show(string value1, string value2)
    {
        if (tipsCount > 0)
            mCacheList.Enqueue(new(value1, value2));
        else
            ShowMust(value1, value2);
        tipsCount++;
    }

    public void ShowSkill(int skillId) => Show(Texts.GetSkillName(skillId), Texts.GetSkillContent(skillId));

    /// <summary>At once, whatever else waits.</summary>
    public void ShowMust(string value1, string value2)
    {
        if (Get() is not { } tip)
            return;
        // In the menu a tutorial's shade would lie over it.
        bool isInMenu = WindowUI.IsWindowOpened(WindowID.WindowID_Main);
        GameTools.SetParentNormal(tip, isInMenu ? GameNode.m_TipsUI : GameNode.m_Tips);
        if (isInMenu)
            tip.Rect!.Place = new(0, HeightInMenu);
        tip.Get<TipsCtrl>()?.Init(value1, value2);
        SoundUIType.eBuckle.Play();
    }

    /// <summary>A tip has had its turn.</summary>
    public void CanShowNext()
    {
        if (tipsCount > 0)
            tipsCount--;
        if (mCacheList.TryDequeue(out var next))
            ShowMust(next.value1, next.value2);
    }

    public Node? Get() => GameLogic.EffectGet(Path);

    public void Cache(Node tip) => GameLogic.EffectCache(tip);

    /// <summary>At the end of a run.</summary>
    public void Clear()
    {
        GameTools.DestroyChildren(GameNode.m_Tips);
        mCacheList.Clear();
        tipsCount = 0;
    }
}
