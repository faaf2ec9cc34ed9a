namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>
    /// Older games stored moments as the wall clock showed them. Takes over those of the main file; it is written with
    /// its mark, so that each is taken over once. Moments in the preferences are texts and say themselves what they are.
    /// </summary>
    static void TakeOverWallClock(SaveData data)
    {
        if (data.hasUtcTimes)
            return;
        data.hasUtcTimes = true;
        data.userInfo.lastNPCRewardTime = Utils.FromWallClock(data.userInfo.lastNPCRewardTime);
        data.mHarvest.startservertime = Utils.FromWallClock(data.mHarvest.startservertime);
        data.mHarvest.beforeexcutetime = Utils.FromWallClock(data.mHarvest.beforeexcutetime);
        foreach (var chest in data.mTimeBoxData.list.Values)
            chest.time = Utils.FromWallClock(chest.time);
        foreach (var mail in data.mMail.list)
            mail.m_i64PubTime = (ulong)Utils.FromWallClock((long)mail.m_i64PubTime);
        CampRoleOne[] people =
        [
            .. data.mCampRoleData.mList.Values,
            .. data.userInfo.BestNPC.Values,
            .. data.userInfo.nowNPC,
        ];
        foreach (var person in people)
        {
            person._lastTalk = FromWallClock(person._lastTalk);
            person._sendtime = Utils.FromWallClock(person._sendtime);
        }
    }

    static DateTime FromWallClock(DateTime date) =>
        date < DateTime.UnixEpoch ? default
        : date > Clock.Now ? Clock.UtcNow
        : date - Clock.Calendar().Offset;
}
