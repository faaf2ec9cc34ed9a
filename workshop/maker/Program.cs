using System.Globalization;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Engine.Platform;
using Workshop;

// Makes what a newcomer sees before the first run, as far as it has changed.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
BuiltFile.Asked = new();
try
{
    using var making = new Making("Clay, pictures and sounds");
    Window.Show("Kilnheart", hidden: true); // pictures are painted for the size that the game's window will have
    Action effects = () => _ = EffectPictures.Sheet;
    making.Run([effects, .. FirstSights.JobsOf(FirstSights.Menu), .. Sound.EffectsToPrepare()]);
    Window.Close();
    return 0;
}
catch (Flaw flaw)
{
    Console.Error.WriteLine(flaw.Message);
    return 1;
}
