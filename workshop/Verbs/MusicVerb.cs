using Workshop.Music;

namespace Workshop;

public sealed class MusicVerb : Verb
{
    public override string Help =>
        "[PART OF A NAME] [parts]: renders the scores that have changed, or the named ones; with \"parts\" how loud each player is";

    public override int Run(Arguments arguments) => MusicMaker.Run([.. arguments.Words]);
}
