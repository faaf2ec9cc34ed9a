namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>A chapter's best time, in seconds.</summary>
    public sealed class PassChapterItem
    {
        public int RoleId;
        public long lastTime;
        public long nowTime;

        /// <summary>1: the best time is new and nobody has seen it; -1: not settled yet.</summary>
        public int _isFresh = -1;

        /// <summary>Seconds that the best time is better than the one before it; 0 for the first.</summary>
        public long timeChange => Math.Max(0, lastTime - nowTime);

        public bool isFresh
        {
            get
            {
                if (_isFresh == -1)
                    isFresh = lastTime < nowTime;
                return _isFresh > 0;
            }
            set => _isFresh = value ? 1 : 0;
        }
    }

    /// <summary>Stores in how many seconds a chapter was cleared, if that is the best time.</summary>
    public void Modify_PassItem(int stage, int roleId, long time)
    {
        if (!userInfo.passItem.TryGetValue(stage, out var best))
            userInfo.passItem.Add(stage, best = new());
        if (best.nowTime != 0 && time >= best.nowTime)
            return;
        best.lastTime = best.nowTime;
        best.nowTime = time;
        best.RoleId = roleId;
        best.isFresh = true;
        userInfo.Refresh();
    }

    public void Modify_PassItemFresh(int stage, bool isFresh)
    {
        if (userInfo.passItem.TryGetValue(stage, out var best))
            best.isFresh = isFresh;
        userInfo.Refresh();
    }
}
