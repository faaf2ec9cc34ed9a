/*
 * Keeps how far the player has come through a chain of challenges as one id, which rises by 1 with
 * each success and is saved at once.
 */
namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class ChallengeData : LocalSaveBase
    {
        public const int First = 2101;
        public int ChallengeID = First;

        /// <summary>The list has not yet shown the step to the next one.</summary>
        public bool bFirstIn;
        public bool isinit;
    }

    ChallengeData mChallengeData => mSaveData.mChallengeData;

    public void InitChallenge()
    {
        if (mChallengeData.isinit)
            return;
        mChallengeData.isinit = true;
        mChallengeData.Refresh();
    }

    public int Challenge_GetID() => mChallengeData.ChallengeID;

    /// <summary>
    /// Ids count up from First without a gap, so the difference is the number passed: 2101 gives 0,
    /// 2104 gives 3.
    /// </summary>
    public int Challenge_GetPassCount() => mChallengeData.ChallengeID - ChallengeData.First;

    public bool Challenge_IsFirstIn() => mChallengeData.bFirstIn;

    public void Challenge_SetFirstIn()
    {
        mChallengeData.bFirstIn = false;
        mChallengeData.Refresh();
    }

    public void ChallengeSucceed()
    {
        mChallengeData.ChallengeID++;
        mChallengeData.bFirstIn = true;
        mChallengeData.Refresh();
    }
}
