using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Tips of a run, such as a new skill with what it does. They come one after the other.</summary>
public sealed class TipsManager : CInstance<TipsManager>
{
    const string Path = "Game/UI/TipsOne";
    const int Sound = 1000007;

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

    public void ShowSkill(int skillId)
    {
        if (GameLogic.Hold?.Language is { } texts)
            Show(texts.GetSkillName(skillId), texts.GetSkillContent(skillId));
    }

    /// <summary>At once, whatever else waits.</summary>
    public void ShowMust(string value1, string value2)
    {
        if (Get() is not { } tip)
            return;
        GameTools.SetParentNormal(tip, GameNode.m_Tips);
        tip.Get<TipsCtrl>()?.Init(value1, value2);
        GameLogic.Hold?.Sound?.PlayUI(Sound);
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

/// <summary>One tip of a run. It stands still while the game does.</summary>
public sealed class TipsCtrl : Component
{
    const float MissTime = 3,
        NextTime = 3.2f,
        EndTime = 3.5f;

    public Label Text1 = null!,
        Text2 = null!;
    ClipPlayer? ani;
    float time;
    bool bPlayMiss,
        bCanShowNext;

    public void Init(string title, string content)
    {
        (Text1.Text, Text2.Text) = (title, content);
        time = 0;
        bPlayMiss = false;
        bCanShowNext = false;
        ani?.PlayAnew("TipsOne");
    }

    protected override void Created() => ani = Get<ClipPlayer>();

    protected override void Frame()
    {
        time += Updater.delta;
        if (time >= MissTime && !bPlayMiss)
        {
            bPlayMiss = true;
            ani?.PlayAnew("TipsOne_Miss");
        }
        if (time >= NextTime && !bCanShowNext)
        {
            bCanShowNext = true;
            TipsManager.Instance.CanShowNext();
        }
        if (time < EndTime)
            return;
        bPlayMiss = false;
        TipsManager.Instance.Cache(Node);
    }
}
