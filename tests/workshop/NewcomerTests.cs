using Engine.Assets;
using Workshop;

namespace Tests;

public sealed class NewcomerTests
{
    /// <summary>Some changes of the menu and of the first rooms may go by before the list has to be written anew.</summary>
    const float MostUnlisted = .1f;

    [Fact]
    public void What_a_newcomer_sees_first_is_on_the_list_that_is_made_before_the_game_opens()
    {
        string[] listed = [.. File.ReadLines(FirstSights.File).Select(line => line.Trim())];
        var newcomer = Newcomer.Play();
        foreach (var seen in new[] { newcomer.InMenu, newcomer.InRun })
        {
            string[] unlisted = [.. seen.Except(listed)];
            string advice = $"Call ./kiln newcomer: the list lacks {string.Join(", ", unlisted)}.";
            Assert.True(unlisted.Length <= seen.Count * MostUnlisted, advice);
        }
    }
}
