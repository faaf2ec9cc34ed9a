using Engine.App;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Kilnheart.Showroom;

namespace Workshop;

public sealed class TourVerb : Verb
{
    public override string Help =>
        "[--seconds 60] [--out FILE.png]: plays the showroom in a real window and looks at what it shows";

    public override int Run(Arguments arguments)
    {
        Guide? guide = null;
        int status = App.Run(
            Game.Title,
            () =>
            {
                var room = Showroom.Open();
                room.Hero.Safe = true;
                guide = room.Node.Add<Guide>(g => g.Seconds = float.Parse(arguments.Option("seconds", "60")));
            }
        );
        if (status != 0)
            return status;
        if (guide!.Photo.Length == 0)
        {
            Console.Error.WriteLine("The window was closed before the tour was over.");
            return 1;
        }
        if (arguments.Option("out") is { } file)
            File.WriteAllBytes(file, guide.Photo);
        foreach (var trouble in guide.Troubles)
            Console.Error.WriteLine(trouble);
        Console.WriteLine(
            guide.Troubles.Count == 0 ? "The tour went well." : $"{guide.Troubles.Count} things were wrong on the tour."
        );
        return guide.Troubles.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Walks the hero from corner to corner with the keys, and looks for its hat where it should have arrived.
    /// </summary>
    public sealed class Guide : Component
    {
        static readonly (Keys[] Held, Vector2Sign Corner)[] legs =
        [
            ([Keys.D], new(1, 0)),
            ([Keys.S], new(1, -1)),
            ([Keys.A], new(-1, -1)),
            ([Keys.W], new(-1, 1)),
        ];

        public readonly record struct Vector2Sign(int X, int Y);

        public readonly List<string> Troubles = [];
        public byte[] Photo = [];
        public float Seconds = 60;
        float time;
        int leg = -1;

        protected override void Frame()
        {
            time += Clock.Delta;
            int now = Math.Min(legs.Length, (int)(time / Seconds * (legs.Length + 1)));
            if (now == leg)
                return;
            if (leg >= 0)
                Arrive(legs[leg]);
            leg = now;
            if (leg == legs.Length)
            {
                Finish();
                return;
            }
            foreach (var key in legs[leg].Held)
                Controls.PressKey(key);
        }

        void Arrive((Keys[] Held, Vector2Sign Corner) walked)
        {
            foreach (var key in walked.Held)
                Controls.ReleaseKey(key);
            var at = World.Find("Hero")!.Position;
            if (
                walked.Corner.X != 0 && walked.Corner.X * at.X < 5
                || walked.Corner.Y != 0 && walked.Corner.Y * at.Z < 8
            )
                Troubles.Add($"After {string.Join(" ", walked.Held)} the hero stands at {at.X:0.0}, {at.Z:0.0}.");
        }

        void Finish()
        {
            var hero = Camera.Main!.ToLayout(World.Find("Hero")!.Position + new System.Numerics.Vector3(0, .9f, 0));
            var pixels = Picture.Read();
            var (width, height) = ((int)Picture.Layout.X, (int)Picture.Layout.Y);
            if (Colours(pixels) < 2000)
                Troubles.Add("The picture is nearly blank.");
            if (HatPixels(pixels, width, height, hero) < 60)
                Troubles.Add($"There is no hero at {hero.X:0}, {hero.Y:0} of the picture.");
            var file = Path.GetTempFileName();
            Picture.Save(file);
            Photo = File.ReadAllBytes(file);
            File.Delete(file);
            App.Quit();
        }

        static int Colours(byte[] rgba)
        {
            var seen = new HashSet<int>();
            for (int i = 0; i < rgba.Length; i += 4)
                seen.Add(rgba[i] << 16 | rgba[i + 1] << 8 | rgba[i + 2]);
            return seen.Count;
        }

        // The hat is the only deep green thing that large.
        static int HatPixels(byte[] rgba, int width, int height, System.Numerics.Vector2 at)
        {
            int found = 0;
            for (int y = -40; y <= 40; y++)
            for (int x = -40; x <= 40; x++)
            {
                int px = (int)at.X + x,
                    py = height - 1 - ((int)at.Y + y);
                if (px < 0 || py < 0 || px >= width || py >= height)
                    continue;
                int i = (py * width + px) * 4;
                if (
                    rgba[i + 1] > 60
                    && rgba[i + 1] < 150
                    && rgba[i + 1] > rgba[i] * 1.8
                    && rgba[i + 1] > rgba[i + 2] * 1.1
                )
                    found++;
            }
            return found;
        }
    }
}
