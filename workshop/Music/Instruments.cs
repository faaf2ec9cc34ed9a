/*
 * Translates between the names used in scores and the numbers of General MIDI. For melodic
 * instruments and drums the place in a list is the number, so the order of the names carries the
 * meaning; kits have a table of their own. Look-ups are exact, with upper and lower case told
 * apart, and an unknown instrument or drum gives -1 instead of an exception.
 */
namespace Workshop.Music;

/// <summary>The names of General MIDI: what any sound font can play.</summary>
static class Instruments
{
    /// <summary>
    /// The place counts from 0: violin is the 41st name and so program 40. A name put in or taken
    /// out shifts all those behind it. Splitting at both line-end signs keeps the result the same
    /// however the file's lines end.
    /// </summary>
    static readonly string[] melodic = """
        piano bright-piano electric-grand honky-tonk electric-piano chorus-piano harpsichord clavinet
        celesta glockenspiel music-box vibraphone marimba xylophone tubular-bells dulcimer
        drawbar-organ percussive-organ rock-organ church-organ reed-organ accordion harmonica bandoneon
        nylon-guitar steel-guitar jazz-guitar clean-guitar muted-guitar overdriven-guitar distorted-guitar guitar-harmonics
        acoustic-bass finger-bass pick-bass fretless-bass slap-bass slap-bass-2 synth-bass synth-bass-2
        violin viola cello contrabass tremolo-strings pizzicato harp timpani
        strings slow-strings synth-strings synth-strings-2 choir voices synth-voice orchestra-hit
        trumpet trombone tuba muted-trumpet horn brass synth-brass synth-brass-2
        soprano-sax alto-sax tenor-sax baritone-sax oboe english-horn bassoon clarinet
        piccolo flute recorder pan-flute bottle shakuhachi whistle ocarina
        square-lead saw-lead calliope chiff charang voice-lead fifths-lead bass-lead
        new-age-pad warm-pad polysynth choir-pad bowed-pad metal-pad halo-pad sweep-pad
        rain soundtrack crystal atmosphere brightness goblins echoes sci-fi
        sitar banjo shamisen koto kalimba bagpipe fiddle shanai
        tinkle-bell agogo steel-drums woodblocks taiko melodic-tom synth-drum reverse-cymbal
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The key of the first drum in the list.</summary>
    const int FirstDrum = 35;

    /// <summary>
    /// Place plus 35 is the key: snare stands at place 3 and lies on key 38, and castanets, the
    /// last, on 85.
    /// </summary>
    static readonly string[] drums = """
        kick-2 kick side-stick snare clap snare-2 low-floor-tom closed-hat high-floor-tom pedal-hat low-tom open-hat
        low-mid-tom high-mid-tom crash high-tom ride china ride-bell tambourine splash cowbell crash-2 vibraslap ride-2
        high-bongo low-bongo muted-conga high-conga low-conga high-timbale low-timbale high-agogo low-agogo cabasa maracas
        short-whistle long-whistle short-guiro long-guiro claves high-block low-block muted-cuica open-cuica muted-triangle triangle
        shaker sleigh-bells bell-tree castanets
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// These numbers have gaps, so a place in a list couldn't give them.
    /// </summary>
    public static readonly Dictionary<string, int> Kits = new()
    {
        ["standard"] = 0,
        ["room"] = 8,
        ["jazz"] = 32,
        ["brush"] = 40,
        ["orchestra"] = 48,
    };

    /// <summary>
    /// The caller has to check for -1 before using the answer as a program.
    /// </summary>
    public static int Program(string name) => Array.IndexOf(melodic, name);

    /// <summary>The key that a drum lies on.</summary>
    public static int Drum(string name) => Array.IndexOf(drums, name) is >= 0 and var i ? i + FirstDrum : -1;

    /// <summary>
    /// Takes keys from 35 to 85 only; others are outside the array and throw.
    /// </summary>
    public static string DrumName(int key) => drums[key - FirstDrum];
}
