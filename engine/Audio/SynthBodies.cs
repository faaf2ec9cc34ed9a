namespace Engine.Audio;

/// <summary>
/// What rings when something is struck: for each overtone its frequency, its strength and how long it lasts,
/// all measured against the lowest one.
/// </summary>
static class SynthBodies
{
    public readonly record struct Overtone(float Ratio, float Strength, float Lasts);

    public static readonly Dictionary<string, Overtone[]> All = new()
    {
        ["wood"] = [new(1, 1, 1), new(3.93f, .3f, .35f), new(9.4f, .12f, .18f)], // a tuned bar
        ["block"] = [new(1, 1, 1), new(1.47f, .45f, .6f), new(2.09f, .35f, .5f), new(3.4f, .2f, .3f)], // a hollow block
        ["clay"] =
        [
            new(1, 1, 1),
            new(1.62f, .5f, .65f),
            new(2.43f, .35f, .5f),
            new(3.2f, .22f, .35f),
            new(4.7f, .12f, .25f),
        ],
        ["skin"] =
        [
            new(1, 1, 1),
            new(1.59f, .6f, .6f),
            new(2.14f, .4f, .45f),
            new(2.65f, .25f, .35f),
            new(2.92f, .2f, .3f),
        ],
        ["bell"] =
        [
            new(1, 1, 1),
            new(1.003f, .5f, .9f),
            new(2.76f, .4f, .55f),
            new(5.4f, .22f, .3f),
            new(8.93f, .08f, .15f),
        ],
        ["glass"] =
        [
            new(1, 1, 1),
            new(2.32f, .5f, .7f),
            new(4.25f, .3f, .5f),
            new(6.63f, .16f, .35f),
            new(9.38f, .08f, .25f),
        ],
        ["metal"] =
        [
            new(1, 1, 1),
            new(1.41f, .7f, .9f),
            new(2.18f, .6f, .75f),
            new(3.03f, .45f, .6f),
            new(4.12f, .35f, .5f),
            new(5.63f, .25f, .4f),
        ],
        ["string"] =
        [
            new(1, 1, 1),
            new(2, .55f, .8f),
            new(3, .38f, .62f),
            new(4.01f, .26f, .5f),
            new(5.02f, .18f, .4f),
            new(6.04f, .12f, .32f),
        ],
        ["soft"] = [new(1, 1, 1), new(2, .18f, .5f), new(3.01f, .07f, .3f)], // a tongue drum
    };

    /// <summary>The three resonances of a mouth, in hertz, for a small creature.</summary>
    public static readonly Dictionary<char, (float, float, float)> Vowels = new()
    {
        ['a'] = (950, 1500, 3100),
        ['e'] = (600, 2300, 3300),
        ['i'] = (380, 2800, 3700),
        ['o'] = (580, 1050, 3000),
        ['u'] = (400, 800, 2700),
    };
}
