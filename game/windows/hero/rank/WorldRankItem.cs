/*
 * Fills one row of the rank list from an entry. If the entry's uid is the player's, face, level
 * and name come from the save instead of the entry, while rank, power and time still come from the
 * entry. An own row without a time shows the chapter progress from OwnProgress.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A player in the rank list.</summary>
public sealed class WorldRankItem : Component
{
    const int LastMedal = 3;
    const int LastListedRank = 9;

    public Image Image_Rank = null!;
    public Image Icon_role = null!;
    public Label Text_Rank = null!;
    public Label Text_Lv = null!;
    public Label Text_Name = null!;
    public Label Text_Power = null!;
    public Label Text_PassTime = null!;

    public void Init(InfoOfUser entry)
    {
        var user = LocalSave.Instance.GetUserInfo();
        bool isOwn = entry.uid == USDKUtils.UUser.UID;
        // Rank 0 is unlisted for everyone. Rank 10 is listed for others but not for the player,
        // whose own row stops at 9.
        bool isListed = entry.rank >= 1 && (!isOwn || entry.rank <= LastListedRank);
        bool hasMedal = isListed && entry.rank <= LastMedal;
        Image_Rank.Node.Active = hasMedal;
        Text_Rank.Node.Active = !hasMedal;
        if (hasMedal)
            Image_Rank.Sprite = SpriteManager.GetCharUI($"Rank_{entry.rank}");
        Text_Rank.Text = isListed ? Digits.Grouped(entry.rank) : Say("未上榜");
        Icon_role.Sprite = SpriteManager.GetRoleIcon(isOwn ? user.UserIcon : KnownFace(entry.icon));
        Text_Lv.Text = SayLevel(isOwn ? user.Level : entry.roleLv);
        Text_Name.Text = isOwn ? user.UserName : entry.nickname;
        Text_Power.Text = Digits.Grouped(entry.power);
        // The score is held within the int range before it is formatted, so a negative one from
        // another player reads as zero.
        Text_PassTime.Text =
            isOwn && entry.score <= 0 ? OwnProgress() : SaySpan(Math.Clamp(entry.score, 0, int.MaxValue));
    }

    /// <summary>How far the player has come in the chapter: "3-12".</summary>
    static string OwnProgress()
    {
        int chapter = BattleModuleData.Level_CurrentStage;
        var best = LocalSave.Instance.mStage;
        // A chapter already passed shows its highest level, otherwise the best chapter and level
        // so far.
        return chapter < best.CurrentStage
            ? $"{chapter}-{Chapters.Table.GetCurrentMaxLevel(chapter)}"
            : $"{best.CurrentStage}-{best.GetCurrentMaxLevel()}";
    }

    /// <summary>
    /// An icon that isn't among the known faces is replaced by the first face, so the list must
    /// hold at least one.
    /// </summary>
    static string KnownFace(string icon)
    {
        var faces = ProfileLook.Faces();
        return faces.Exists(face => face.Name == icon) ? icon : faces[0].Name;
    }
}
