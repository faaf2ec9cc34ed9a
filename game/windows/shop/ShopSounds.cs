/*
 * The enum's values are the ids that Play hands to PlayUI; without Hold or Sound nothing plays.
 */
namespace Kilnheart;

public enum ShopSound
{
    ChestLands = 1000009,
    Reward = 1000011,
    ChestOpens = 1000012,
    Offer = 1000013,
}

public static class ShopSounds
{
    public static void Play(this ShopSound sound) => GameLogic.Hold?.Sound?.PlayUI((int)sound);
}
