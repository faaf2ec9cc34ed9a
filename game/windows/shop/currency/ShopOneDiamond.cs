/*
 * Puts a title over the free-diamond offer and passes the shop's refresh and language calls on to
 * it.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The shop's section for diamonds.</summary>
public sealed class ShopOneDiamond : ShopOneBase
{
    public Label Text_Title = null!;
    public FreeDiamond freeDiamond = null!;

    public override void Init() => freeDiamond.Refresh();

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("商店_钻石标题");
        freeDiamond.OnLanguageChange();
    }
}
