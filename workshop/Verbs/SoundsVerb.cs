namespace Workshop;

public sealed class SoundsVerb : Verb
{
    public override string Help =>
        "[PART OF A PATH] [FOLDER]: length and loudness of all sounds; with a folder, writes them there as WAV";

    public override int Run(Arguments arguments) => Sounds.SoundTable.Run([.. arguments.Words]);
}
