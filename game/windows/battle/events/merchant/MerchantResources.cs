namespace Kilnheart;

/// <summary>What the merchants add to <see cref="UIResourceCreator"/>.</summary>
public static class MerchantResources
{
    extension(UIResourceCreator creator)
    {
        public BlackItemOnectrl? GetBlackShopOne(Node? parent = null) =>
            creator.Make<BlackItemOnectrl>("UIPanel/CharUI/BlackItemOne", parent);
    }
}
