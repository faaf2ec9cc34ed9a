/*
 * Checks effects, music, the mixer and the speakers by their samples rather than by ear. Most
 * tests play something and then draw the sound out of the static Mixer with Mix, which moves the
 * sound on by just the time asked for; Loop.Step moves the game's frames on separately. Recordings
 * are also measured directly, for loudness, clicks, likeness and the seam of a loop. Music opens
 * in the background, so tests that need it poll with WaitFor. Since all tests share the mixer,
 * Dispose empties it.
 */
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Audio;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;
using Workshop.Music;

namespace Tests;

public sealed class SoundTests : IDisposable
{
    public SoundTests() => Mixer.Heard = true; // mixed, but by the tests themselves

    /// <summary>
    /// Voices left sounding would be counted by the next test, so it mixes on until none is busy.
    /// </summary>
    public void Dispose()
    {
        World.Clear();
        Mixer.Heard = false;
        Mixer.Hushed = false;
        Mix(1); // lets go of what still sounds
        while (Mixer.BusyVoices > 0)
            Mix(1);
    }

    /// <summary>
    /// Left and right samples alternate. The cast comes before the doubling, so the length is
    /// always even and no pair is cut in half.
    /// </summary>
    static float[] Mix(float seconds)
    {
        var samples = new float[(int)(seconds * Sound.Rate) * 2];
        Mixer.Fill(samples);
        return samples;
    }

    static float Peak(float[] samples) => samples.Max(Math.Abs);

    static Sound Load(string path) => (Sound)Resources.Need(typeof(Sound), path);

    /// <summary>
    /// Brings 16-bit samples into the range from -1 to 1: 16384 becomes .5 and -32768 becomes -1.
    /// </summary>
    static float[] Floats(short[] samples) => Array.ConvertAll(samples, s => s / 32768f);

    [Fact]
    public void Every_effect_can_be_made_and_is_as_loud_as_its_kind_wants()
    {
        foreach (
            var path in Resources
                .Paths<Sound>()
                .Where(p => !p.StartsWith("Sound/BG", StringComparison.OrdinalIgnoreCase))
        )
        {
            var sound = Load(path);
            // The kind stands in the first entry of the effect's source file: "Sound/hit/x" is
            // read from sounds/hit/x.sound.
            var kind = Entry
                .Read(Path.Combine(Content.Folder, "sounds", path["Sound/".Length..] + ".sound"))[0]
                .Needed("kind");
            for (int take = 0; take < sound.Takes; take++)
            {
                var samples = Floats(sound.Recording(take).Samples);
                Assert.True(
                    Math.Abs(Loudness.OfEffect(samples) - Synth.Kinds[kind]) < 1,
                    $"{path} take {take}: {Loudness.OfEffect(samples)} dB"
                );
                // A recording that starts or ends away from zero makes a jump, which is heard as a
                // click. The end is held to a stricter limit than the start.
                Assert.True(
                    Peak(samples) < .95f && Math.Abs(samples[0]) < .05f && Math.Abs(samples[^1]) < .01f,
                    $"{path} clips or clicks"
                );
                // Without its bass an effect may fall at most 12 dB below what its kind wants: if
                // that is -20 dB, more than -32 dB must be left.
                Assert.True(
                    Loudness.OfEffect(OnSmallSpeakers(samples)) > Synth.Kinds[kind] - 12,
                    $"{path} is all bass: small speakers play nothing of it"
                );
            }
        }
    }

    /// <summary>
    /// Sends the sound through two high-pass filters at 300 Hz, one after the other, to take the
    /// bass away more steeply than one would. The filters remember earlier samples, so each call
    /// needs new ones and the samples must go through in order.
    /// </summary>
    static float[] OnSmallSpeakers(float[] samples)
    {
        var first = new SynthFilter();
        var second = new SynthFilter();
        first.Tune(300, .7f);
        second.Tune(300, .7f);
        return Array.ConvertAll(
            samples,
            s =>
            {
                first.Run(s);
                second.Run(first.High);
                return second.High;
            }
        );
    }

    [Theory]
    [InlineData("hit/clay4100002"), InlineData("bullet/create2001010"), InlineData("bullet/wall2401003")]
    public void What_is_heard_most_often_sounds_different_each_time(string name)
    {
        var takes = Load("Sound/" + name);
        // Compares each take with the one before it, not every pair.
        for (int take = 1; take < takes.Takes; take++)
            Assert.InRange(
                Likeness(Floats(takes.Recording(take - 1).Samples), Floats(takes.Recording(take).Samples)),
                -1,
                .9
            );
    }

    /// <summary>
    /// Correlation, freed from loudness: 1 for the same shape, about 0 for unrelated ones, -1 for
    /// one upside down. [1, 0] and [2, 0] give 2 / sqrt(1 * 4) = 1, so a take that is merely louder
    /// still counts as the same.
    /// </summary>
    static double Likeness(float[] a, float[] b) =>
        a.Zip(b, (x, y) => x * y).Sum() / Math.Sqrt(a.Sum(x => x * x) * b.Sum(y => y * y));

    /// <summary>What the game asks for by number or name, whatever the tables say.</summary>
    [Theory]
    [InlineData("Sound/BG/uibg"), InlineData("Sound/BG/battlebg")]
    [
        InlineData("Sound/walk/herowalk1001"),
        InlineData("Sound/walk/herowalk1002"),
        InlineData("Sound/walk/herowalk1003"),
        InlineData("Sound/walk/herowalk1004")
    ]
    public void What_the_game_names_itself_is_there(string path) => Assert.True(Load(path).Seconds > 0);

    [Fact]
    public void Music_is_made_from_its_score_and_loops_without_a_seam()
    {
        Assert.Empty(MusicMaker.Troubles());
        foreach (var file in Directory.GetFiles(Path.Combine(Content.Folder, "music"), "*.score"))
        {
            var score = ScoreReader.Read(file);
            var sound = Load("Sound/BG/" + score.Name);
            var (samples, _) = sound.Recording();
            // Two samples make one moment of stereo, hence the half.
            Assert.Equal(sound.Seconds, samples.Length / 2f / Sound.Rate, 3);
            Assert.InRange(Loudness.OfMusic(Floats(samples), 2), score.Loudness - 1, score.Loudness + 1);
            if (!score.Loops)
                continue;
            // A looping piece must be just as long as its score; a tail that rings on after the
            // last bar would delay the return to the start.
            Assert.Equal(score.Seconds, sound.Seconds, 2);

            // The step over the seam is no larger than the steps around it.
            int around = Sound.Rate / 50 * 2;
            for (int side = 0; side < 2; side++)
            {
                // The step from one sample to the next on the same side, two places further on.
                // The index wraps, so the step at samples.Length - 2 leads from the end back to
                // the start.
                int Step(int i) =>
                    Math.Abs(samples[(i + 2) % samples.Length + side] - samples[i % samples.Length + side]);
                // The largest step within a fiftieth of a second on either side of the seam. i
                // begins at 1, so the seam itself is left out and can't excuse itself.
                int usual = Enumerable
                    .Range(1, around / 2)
                    .Max(i => Math.Max(Step(i * 2), Step(samples.Length - 2 - i * 2)));
                Assert.True(
                    Step(samples.Length - 2) <= usual + 30,
                    $"{score.Name}: {Step(samples.Length - 2)} over the seam, {usual} around it"
                );
            }
        }
    }

    [Fact]
    public void A_crowd_of_sounds_stays_within_bounds()
    {
        var all = Resources
            .Paths<Sound>("Sound/hit")
            .Concat(Resources.Paths<Sound>("Sound/death"))
            .Concat(Resources.Paths<Sound>("Sound/ui"))
            .Select(Load)
            .ToList();
        float peak = 0;
        // Two seconds in which every one of these sounds is started again in each frame, far more
        // than there are voices for.
        for (int frame = 0; frame < 120; frame++)
        {
            Loop.Step();
            foreach (var sound in all)
                sound.Play();
            Assert.True(Mixer.BusyVoices <= Mixer.Voices);
            peak = Math.Max(peak, Peak(Mix(1 / 60f)));
        }
        // The upper bound shows that the crowd is held down, the lower one that it isn't simply
        // silent.
        Assert.InRange(peak, .5f, 1);
    }

    [Fact]
    public void The_same_sound_is_not_piled_up()
    {
        var hit = Load("Sound/hit/clay4100002");
        Loop.Step();
        for (int i = 0; i < 40; i++)
            hit.Play();
        // All forty plays fall into the same frame, and only two of them get a voice.
        Assert.Equal(2, Mixer.BusyVoices);
    }

    [Fact]
    public void Loud_effects_leave_the_music_as_it_is()
    {
        // None of these differs from play to play.
        string[] loud = ["ui/won1000019", "battle/level5000007", "ui/start1000003", "ui/event1000004"];
        var music = new Node("Music").Add<Speaker>(s =>
        {
            s.Sound = Load("Sound/ui/sting1100001");
            s.Music = true;
            s.Volume = .2f;
        });

        // Plays the chosen parts from silence and returns their first second. The long mix at the
        // end matters: what still sounded, or a limiter still holding down, would spoil the
        // comparison with the next call.
        float[] Heard(bool withMusic, bool withEffects)
        {
            Loop.Step(1);
            if (withMusic)
                music.Play();
            if (withEffects)
                Array.ForEach(loud, name => Load("Sound/" + name).Play());
            var heard = Mix(1);
            music.Stop();
            Mix(6); // all of them end, and the limiter lets go
            return heard;
        }

        var musicAlone = Heard(withMusic: true, withEffects: false);
        var effectsAlone = Heard(withMusic: false, withEffects: true);
        var together = Heard(withMusic: true, withEffects: true);
        // If the effects were quiet, the limiter would have nothing to do and the comparison below
        // would prove nothing.
        Assert.True(Peak(effectsAlone) > .55f, "too quiet to try the limiter");
        for (int i = 0; i < together.Length; i++)
        {
            // If loud effects pushed the music down, the mix would fall short of this sum. Music
            // at .1 and effects at .5 must give .6, to within .002; a sum of .9 isn't compared.
            float sum = musicAlone[i] + effectsAlone[i];
            if (Math.Abs(sum) < .85f) // what sticks out further is rounded off
                Assert.Equal(sum, together[i], .002f);
        }
    }

    [Fact]
    public void A_hushed_mixer_is_silent_and_pause_keeps_the_place()
    {
        var speaker = new Node("Speaker").Add<Speaker>(s =>
        {
            s.Sound = Load("Sound/ui/sting1100001");
            s.Loop = true;
        });
        speaker.Play();
        Assert.True(Peak(Mix(.3f)) > .05f);
        Mixer.Hushed = true;
        // The tenth of a second after a switch is mixed but not measured, which leaves room for a
        // fade. Only what follows must be fully silent.
        Mix(.1f);
        Assert.Equal(0, Peak(Mix(.3f)));
        Mixer.Hushed = false;
        speaker.Pause();
        Mix(.1f);
        Assert.Equal(0, Peak(Mix(.3f)));
        speaker.Resume();
        Assert.True(Peak(Mix(.3f)) > .05f);
        speaker.Stop();
        Mix(.1f);
        Assert.Equal(0, Mixer.BusyVoices);
    }

    [Fact]
    public void A_speaker_is_heard_each_time_it_plays()
    {
        var speaker = new Node("Speaker").Add<Speaker>(s => s.Sound = Load("Sound/ui/button1001"));
        for (int time = 0; time < 3; time++)
        {
            Loop.Step();
            speaker.Play();
            Assert.True(Peak(Mix(.1f)) > .05f);
            if (time == 0)
                continue; // once into the sound, once after its end
            Mix(1);
            Assert.Equal(0, Mixer.BusyVoices);
        }
    }

    /// <summary>The device stands still while headphones are changed.</summary>
    [Fact]
    public void What_is_over_before_the_device_asks_for_it_is_not_heard()
    {
        var speaker = new Node("Speaker").Add<Speaker>(s => s.Sound = Load("Sound/ui/button1001"));
        speaker.Play();
        // Nothing is mixed between Play and Pause, so not even the beginning of the sound may come
        // out.
        speaker.Pause();
        Assert.Equal(0, Peak(Mix(.1f)));
        speaker.Resume();
        Assert.True(Peak(Mix(.1f)) > .05f);

        // Lets the resumed sound run out, so that the count at the end speaks only of the one that
        // is stopped.
        Mix(1);
        speaker.Play();
        speaker.Stop();
        Assert.Equal(0, Peak(Mix(.1f)));
        Assert.Equal(0, Mixer.BusyVoices);
    }

    [Fact]
    public void One_piece_of_music_gives_way_to_the_next_without_a_hole()
    {
        var speaker = new Node("Music").Add<Speaker>(s => s.Music = s.Loop = true);
        speaker.Play(Load("Sound/BG/uibg"));
        // Each try mixes a tenth of a second, until the first music comes through.
        WaitFor(() => Peak(Mix(.1f)) > 0);
        Mix(3);
        speaker.Play(Load("Sound/BG/battlebg"));
        // The old piece keeps its voice while the new one is already given its own.
        Assert.Equal(2, Mixer.BusyVoices);
        // Each try moves the sound on by .2 seconds, and each of these stretches must be audible
        // until a single voice is left. Silence between the pieces fails at once.
        WaitFor(() =>
        {
            Assert.True(Peak(Mix(.2f)) > .01f, "a hole");
            return Mixer.BusyVoices == 1;
        });
    }

    [Fact]
    public void Music_comes_from_its_file_as_it_was_recorded_also_over_the_seam()
    {
        var sound = Load("Sound/BG/bossbg");
        byte[] decoded = SoundDevice.Decode(File.ReadAllBytes(Path.Combine(Content.Folder, "music", "bossbg.ogg")));
        // The decoder returns bytes, and two of them make one sample.
        var recorded = MemoryMarshal.Cast<byte, short>(decoded);
        var samples = sound.NextTake();
        WaitFor(() => samples.IsReady);
        Assert.Equal(recorded.Length, samples.Length);
        // Goes on for Sound.Rate samples after the end, where the index wraps to 0. The beginning
        // is thus read a second time after the end has been read, as it is when the music loops.
        for (int i = 0; i < recorded.Length + Sound.Rate; i++)
            if (recorded[i % recorded.Length] != samples[i % recorded.Length])
                Assert.Fail($"Sample {i} differs.");
        samples.Close();
    }

    // Music is opened beside the game and begins when it is ready.
    static void WaitFor(Func<bool> done) =>
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    // Gives the loading some time between two tries; after 30 seconds in all the
                    // test fails.
                    Thread.Sleep(5);
                    return done();
                },
                30_000
            )
        );

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_speaker_tells_the_same_with_and_without_a_device(bool device)
    {
        Mixer.Heard = device;
        Clock.Scale = 0; // sounds don't mind a pause
        var sound = Load("Sound/ui/button1001");
        var speaker = new Node("Speaker").Add<Speaker>(s => s.Sound = sound);
        speaker.Play();
        // Nothing is mixed in this test, so the speaker has to tell its place by the time that the
        // steps pass. It stands at .6 of the sound, keeps that through five paused seconds, still
        // plays at .9 and is over at 1.1.
        Loop.Step(sound.Seconds * .6f);
        Assert.True(speaker.Playing);
        speaker.Pause();
        Loop.Step(5);
        Assert.False(speaker.Playing);
        Assert.Equal(sound, speaker.Current);
        speaker.Resume();
        Assert.Equal(sound.Seconds * .6f, speaker.Time, 3);
        Loop.Step(sound.Seconds * .3f);
        Assert.True(speaker.Playing);
        Loop.Step(sound.Seconds * .2f);
        Assert.False(speaker.Playing);
        speaker.Play();
        // Switching the node off ends the playing, without a call to Stop.
        speaker.Node.Active = false;
        Assert.False(speaker.Playing);
        Clock.Scale = 1;
    }

    /// <summary>
    /// Each text has one mistake, and the message must contain something that helps to mend it. In
    /// the third the pitch ends in the letter O instead of a zero, and the message shows how a
    /// pitch may be written.
    /// </summary>
    [Theory]
    [InlineData("sound kind=hit", "layers")]
    [InlineData("sound kind=hit\n  strike gold pitch=440", "wood")]
    [InlineData("sound kind=hit\n  tone pitch=44O", "440>220")]
    [InlineData("sound kind=hit\n  tone pitch=440 colour=red", "colour")]
    public void A_flaw_in_an_effect_names_the_way_out(string text, string hint)
    {
        var file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, text);
            Assert.Contains(hint, Assert.Throws<Flaw>(() => Synth.Read(file)).Message);
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void A_score_is_written_out_as_it_reads()
    {
        const string text = """
            score tempo=120 key=F
              player flute near=f4 hold=1
              section A chords="F | Gm7 C7/E"
                flute "1 _ . 5+f5! | 1 _ . ."
                flute ". . 0 _" bars=2,2
              order A
            """;
        // In the first bar, 1 is the root of F: key 65 for two beats, as "_" holds it on. On beat
        // 3 the fifth, 72, sounds together with the f5 that is named outright, 77. In the second
        // bar 1 follows the chord to G, 67, and the line for bar 2 alone adds the bass of C7/E,
        // 64, on beat 6.
        var tones = ScoreReader.Parse(text, "test").Tones.Select(t => (t.Beat, t.Length, t.Key));
        Assert.Equal([(0, 2, 65), (3, 1, 72), (3, 1, 77), (4, 2, 67), (6, 2, 64)], tones);
        // This makes six entries in a bar that has four beats, which must be refused rather than
        // squeezed in.
        Assert.Throws<Flaw>(() => ScoreReader.Parse(text.Replace("1 _ .", "1 _ . . ."), "test"));
    }
}
