/*
 * Gives the text columns of a camp role as numbers or texts. Each access converts again, so a loop
 * should hold on to the array.
 */
namespace TableTool;

public sealed partial class CampRole_camprole
{
    public int[] talkCrit => Column.Numbers(TalkCrit);
    public int[] commonTalkAdd => Column.Numbers(CommonTalkAdd);
    public int[] favoriteUpValue => Column.Numbers(FavoriteUpValue);
    public string[] favoriteName => Column.Texts(FavoriteName);
    public string[] mailGift => Column.Texts(MailGift);
}
