/*
 * Draws a score as a tall picture, one row for each chosen section. Save reads the score, picks
 * the sections and hands them to a Roll, which records its drawing and moves its top down after
 * each row. Tones and drums come from the score itself, while the loudness is measured on the
 * rendered sound. Roll.Save comes after the last Add, because it ends the recording and takes the
 * height from top.
 */
using Engine.Assets;
using Engine.Audio;
using SkiaSharp;
using Workshop.Music;

namespace Workshop;

/// <summary>
/// A piece of music to read: a row for each section, with a line for each tone, a tick for each drum, and how loud it is.
/// --from 17 --to 40: only the sections with these bars. --width PIXELS
/// </summary>
public sealed class Scores : Exhibit
{
    const int Left = 135;
    const int KeyHeight = 5;
    const int DrumHeight = 12;
    const int LoudnessHeight = 70;
    const int Caption = 24;
    const int Gap = 22;
    /// <summary>
    /// Louder or quieter than these two is drawn at the edge of the curve.
    /// </summary>
    const float QuietestDecibels = -38;
    const float LoudestDecibels = -14;

    static readonly SKColor[] colours =
    [
        .. new uint[]
        {
            0xffe6194b,
            0xff3cb44b,
            0xff4363d8,
            0xfff58231,
            0xff911eb4,
            0xff00a0b4,
            0xfff032e6,
            0xff9a6324,
            0xff808000,
            0xff000075,
            0xffd0a000,
            0xff5a8f7b,
            0xff800000,
            0xff7f7f7f,
            0xff000000,
        }.Select(colour => (SKColor)colour),
    ];

    public override string Kind => "scores";
    public override IEnumerable<string> Names =>
        MusicMaker.Scores.Select(file => Path.GetFileNameWithoutExtension(file));

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        var score = ScoreReader.Read(MusicMaker.Scores.First(path => Path.GetFileNameWithoutExtension(path) == name));
        int first = arguments.Whole("from", 1);
        int last = arguments.Whole("to", score.Bars);
        using var roll = new Roll(score, arguments.Whole("width", 1800));
        // Sections hold the number of bars before them, while --from, --to and EndOf count bars
        // from 1. With --from 17 --to 40, a section of bars 9 to 16 is left out, as is one that
        // begins with bar 41; one that only overlaps is shown whole.
        for (int section = 0; section < score.Sections.Count; section++)
            if (score.Sections[section] < last && score.EndOf(section) >= first)
                roll.Add(section);
        roll.Save(file);
    }

    sealed class Roll : IDisposable
    {
        readonly Score score;
        readonly int width;
        readonly List<Player> players;
        readonly List<int> drums;
        readonly int lowest;
        readonly int highest;
        readonly float[] samples;
        /// <summary>
        /// The height isn't known until all sections are added, so they are recorded first and
        /// become pixels in Save.
        /// </summary>
        readonly SKPictureRecorder recorder = new();
        readonly SKCanvas canvas;
        readonly SKTypeface typeface = SKTypeface.FromFile(Path.Combine(Content.Folder, "fonts", "Baloo2-Bold.ttf"));
        readonly SKFont font;
        readonly SKPaint paint = new() { IsAntialias = true };
        /// <summary>
        /// Where the next row begins, and after the last one the height of the picture.
        /// </summary>
        int top = Gap;

        public Roll(Score score, int width)
        {
            this.score = score;
            this.width = width;
            players = [.. score.Players.Where(player => !player.Drums)];
            // Min and Max throw on an empty list, so a score needs at least one tone that isn't a
            // drum.
            var keys = score.Tones.Where(tone => !tone.Player.Drums).Select(tone => tone.Key).ToList();
            lowest = keys.Min() - 1;
            highest = keys.Max() + 1;
            // Only drums that are played get a line; their place in this list is their row.
            drums = [.. score.Tones.Where(tone => tone.Player.Drums).Select(tone => tone.Key).Distinct().Order()];
            // The whole piece is rendered once, and DrawLoudness cuts its windows out of it by
            // time.
            samples = MusicMaker.Render(score);
            font = new(typeface, 13);
            canvas = recorder.BeginRecording(new(0, 0, width, 100_000));
            canvas.Clear(SKColors.White);
            int x = Left;
            foreach (var player in players)
            {
                Write(player.Name, x, top, ColourOf(player));
                x += (int)font.MeasureText(player.Name) + 18;
            }
            top += Gap;
        }

        public void Add(int section)
        {
            int from = score.Sections[section];
            int to = score.EndOf(section);
            Write($"{score.SectionNames[section]}, bars {from + 1} to {to}", 4, top + 14, SKColors.Black);
            int rollTop = top + Caption;
            int drumTop = rollTop + (highest - lowest + 1) * KeyHeight;
            int loudnessTop = drumTop + drums.Count * DrumHeight;
            int bottom = loudnessTop + LoudnessHeight;
            // Each section fills the full width, so beats differ in width between sections: 8 bars
            // of 4 beats at width 1800 give 1657 / 32, about 52 pixels a beat.
            float beatWidth = (width - Left - 8) / (float)((to - from) * score.BeatsPerBar);

            DrawGrid(from, to, beatWidth, rollTop, bottom);
            // Marks each c as a guide for the eye, before the tones so that they cover it. Key 60
            // is written as c4.
            for (int key = lowest; key <= highest; key++)
                if (key % 12 == 0)
                {
                    Draw(Left, YOf(key), width - Left, KeyHeight, new(225, 235, 255));
                    Write($"c{key / 12 - 1}", Left - 30, YOf(key) + 9, SKColors.Gray);
                }
            foreach (var (row, drum) in drums.Index())
                Write(Instruments.DrumName(drum), 4, drumTop + row * DrumHeight + 10, SKColors.Gray);
            // Bars of tones count from 1 and from is the number of bars before the section, hence
            // the open lower end.
            foreach (var tone in score.Tones.Where(tone => tone.Bar > from && tone.Bar <= to))
            {
                float x = Left + (float)(tone.Beat - from * score.BeatsPerBar) * beatWidth;
                if (tone.Player.Drums)
                {
                    // Strength 1 gives a tick of 8.4 pixels; from about 1.43 on it fills the line
                    // and grows no more.
                    float size = Math.Min(DrumHeight, DrumHeight * .7f * tone.Strength);
                    Draw(x, drumTop + drums.IndexOf(tone.Key) * DrumHeight, 4, size, SKColors.Black);
                }
                else
                    Draw(x, YOf(tone.Key), (float)tone.Length * beatWidth - 1, KeyHeight, ColourOf(tone.Player));
            }
            DrawLoudness(from, to, loudnessTop);
            top = bottom + Gap;

            // High tones lie at the top: the highest key is at rollTop, and each key below it is
            // KeyHeight further down.
            int YOf(int key) => rollTop + (highest - key) * KeyHeight;
        }

        void DrawGrid(int from, int to, float beatWidth, int rollTop, int bottom)
        {
            // Goes one past the last beat to draw the line that closes the section.
            for (int beat = 0; beat <= (to - from) * score.BeatsPerBar; beat++)
            {
                bool isBar = beat % score.BeatsPerBar == 0;
                Draw(Left + beat * beatWidth, rollTop, 1, bottom - rollTop, isBar ? SKColors.Gray : new(225, 225, 225));
            }
            // A chord is written only where it changes: C, C, F, C is shown as C, F, C. This needs
            // the tones in order of their beats, and it begins anew with each section, so the
            // first chord is always named.
            string last = "";
            foreach (
                var tone in score
                    .Tones.Where(tone => tone.Chord != null && tone.Bar > from && tone.Bar <= to)
                    .OrderBy(tone => tone.Beat)
            )
            {
                if (tone.Chord!.Name == last)
                    continue;
                last = tone.Chord.Name;
                Write(
                    last,
                    Left + (float)(tone.Beat - from * score.BeatsPerBar) * beatWidth + 2,
                    rollTop - 4,
                    SKColors.Black
                );
            }
        }

        /// <summary>The line across is how loud the whole piece is.</summary>
        void DrawLoudness(int from, int to, int curveTop)
        {
            // Drawn before the bars, which cover it wherever they rise above it.
            Draw(Left, YOf(score.Loudness), width - Left, 1, SKColors.Red);
            Write("loudness", 4, curveTop + LoudnessHeight / 2, SKColors.Gray);
            double start = score.SecondsAt(from * score.BeatsPerBar);
            double end = score.SecondsAt(to * score.BeatsPerBar);
            const double WindowSeconds = .4;
            const double StepSeconds = .1;
            // Windows of .4 seconds overlap, as each begins .1 after the last. The loop stops
            // early enough that none reaches beyond the section, so one of .4 seconds or less gets
            // no bars.
            for (double at = start; at < end - WindowSeconds; at += StepSeconds)
            {
                // Cut to a whole number before doubling, so that it is even and begins with the
                // first of two channels: 4410.7 gives 8820, not 8821.
                int first = (int)(at * Sound.Rate) * 2;
                float loudness = Loudness.OfMusic(samples.AsSpan(first, (int)(WindowSeconds * Sound.Rate) * 2), 2);
                // The bar stands at the middle of its window and not at its start.
                float x = Left + (float)((at + WindowSeconds / 2 - start) / (end - start)) * (width - Left - 8);
                Draw(x, YOf(loudness), 4, curveTop + LoudnessHeight - YOf(loudness), new(150, 170, 200));
            }

            // -14 decibels lie at the top, -26 halfway at 35 pixels down, and -38 at the bottom.
            float YOf(float decibels) =>
                curveTop
                + LoudnessHeight
                    * Math.Clamp((LoudestDecibels - decibels) / (LoudestDecibels - QuietestDecibels), 0, 1);
        }

        /// <summary>
        /// With more players than colours they begin again from the first. Drums aren't in players,
        /// so IndexOf would give -1 and the lookup would throw; they are drawn in black instead.
        /// </summary>
        SKColor ColourOf(Player player) => colours[players.IndexOf(player) % colours.Length];

        void Draw(float x, float y, float wide, float high, SKColor colour)
        {
            paint.Color = colour;
            canvas.DrawRect(x, y, wide, high, paint);
        }

        void Write(string text, float x, float y, SKColor colour)
        {
            paint.Color = colour;
            canvas.DrawText(text, x, y, SKTextAlign.Left, font, paint);
        }

        public void Save(string file)
        {
            using var drawn = recorder.EndRecording();
            using var picture = SKImage.FromPicture(drawn, new(width, top));
            using var png = picture.Encode();
            File.WriteAllBytes(file, png.ToArray());
        }

        public void Dispose()
        {
            paint.Dispose();
            font.Dispose();
            typeface.Dispose();
            recorder.Dispose();
        }
    }
}
