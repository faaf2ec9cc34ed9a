/*
 * Plays a shell game as a chain of sequences, each ending in a call that starts the next. Begin
 * leads to ShowBall, then Shuffle calls itself until no swaps are left and the cups wait for
 * Guess. ShowResult then goes back to ShowBall or, after the last try, leaves. The seats
 * themselves travel, so a cup keeps its index wherever it stands, and IsAsking lets clicks through
 * only between the shuffle and the guess.
 */
using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

public sealed class GameThreeMediator() : MediatorBase("GameThreeUIPanel");

public sealed class GameThreeExample() : RunExample(WindowID.WindowID_GameThree);

/// <summary>Three cups, a ball and three tries. There is nothing to win but praise.</summary>
public sealed class GameThreeUICtrl() : EventUICtrl(WindowID.WindowID_GameThree)
{
    const int Tries = 3;
    const int Swaps = 8;
    /// <summary>
    /// The index of the ball's cup in both Seat and cups. It holds through every shuffle, because
    /// places change and indexes do not.
    /// </summary>
    const int BallCup = 1;
    const float CupsApart = 216;
    const float LiftHeight = 225;
    const float SwerveHeight = 25;
    const float SecondsBeforeTry = .6f;
    const float LookSeconds = .5f;
    const float LiftSeconds = .17f;
    const float SwapSeconds = .23f;

    /// <summary>Each cup's place on the table, which carries its shadow.</summary>
    public Node[] Seat = null!;
    public Node sieve = null!;
    public Label Text_Content = null!;
    public Label Text_Content_Count = null!;

    ButtonCtrl[] cups = null!;
    int triesLeft;
    /// <summary>
    /// The sequence begun last, kept so that Frame can pause and resume it.
    /// </summary>
    Tween? steps;

    /// <summary>The cups stand still and wait for a guess.</summary>
    public bool IsAsking { get; private set; }

    protected override bool HasOpeningSound => false;

    public override void OnInit()
    {
        // Built from Seat in its order, so one index names a seat and its cup.
        cups = Array.ConvertAll(Seat, static seat => seat.GetBelow<ButtonCtrl>()!);
        foreach (var (index, cup) in cups.Index())
            cup.onClick = () => Guess(index);
    }

    public override void OnLanguageChange() => Text_Content_Count.Text = SayValue("剩余次数", triesLeft);

    protected override bool Begin(EntityHero hero)
    {
        triesLeft = Tries;
        SetAsking(false);
        LayTable();
        Steps().Wait(SecondsBeforeTry).Call(ShowBall);
        return true;
    }

    /// <summary>Nobody can follow the ball under another window.</summary>
    protected override void Frame()
    {
        if (WindowUI.IsCovered(Node))
            steps?.Pause();
        else
            steps?.Resume();
    }

    /// <summary>
    /// Starts the next link of the chain and makes it the one Frame holds. It is unscaled because
    /// play stands while the window is open.
    /// </summary>
    Tween Steps() => steps = Tweens.Sequence(this).Unscaled();

    void LayTable()
    {
        foreach (var (index, seat) in Seat.Index())
        {
            // Puts the seats at -216, 0 and 216, whatever the last shuffle did.
            seat.MakeRect().Place = new((index - BallCup) * CupsApart, 0);
            cups[index].Node.MakeRect().Place = Vector2.Zero;
        }
        PutBall();
        Text_Content.Text = Say("Cups_Watch");
    }

    void PutBall()
    {
        sieve.Active = true;
        // Reads the seat's present place, so the seats must have come to rest first.
        sieve.MakeRect().Place = Seat[BallCup].MakeRect().Place;
    }

    void ShowBall()
    {
        // From the second try on, the seats are still mixed and cups are still lifted.
        LayTable();
        Steps()
            .Wait(LookSeconds)
            .Then(MoveAllCups(LiftHeight))
            .Wait(LookSeconds)
            .Then(MoveAllCups(0))
            .Call(() => Shuffle(Swaps));
    }

    Tween MoveAllCups(float height)
    {
        var together = Tweens.Sequence();
        foreach (var cup in cups)
            together.At(0, cup.Node.PlaceYTo(height, LiftSeconds));
        return together;
    }

    /// <summary>
    /// Makes one swap and calls itself when it has ended, from 8 down to 0. Each swap therefore
    /// starts from seats at rest.
    /// </summary>
    void Shuffle(int swapsLeft)
    {
        if (swapsLeft == 0)
        {
            PutBall();
            Text_Content.Text = Say("Cups_Guess");
            SetAsking(true);
            return;
        }
        // The ball does not travel with its seat. It is hidden during the swaps and put under the
        // seat again at the end.
        sieve.Active = false;
        SoundUIType.eTick.Play();
        int[] pair = GameLogic.RandomIntArray(2, 0, Seat.Length);
        var front = Seat[pair[0]];
        var back = Seat[pair[1]];
        front.ToLast();
        Steps()
            .At(0, Slide(front, back, -SwerveHeight))
            .At(0, Slide(back, front, SwerveHeight))
            .Call(() => Shuffle(swapsLeft - 1));
    }

    /// <summary>
    /// Moves a seat to where the other one stands now, so both slides must be made before either
    /// runs. From -216 to 216 with a swerve of -25, the seat is at (0, -25) halfway and back on the
    /// line at the end; the opposite signs keep the two apart.
    /// </summary>
    static Tween Slide(Node seat, Node goal, float swerve)
    {
        var rect = seat.MakeRect();
        float from = rect.Place.X;
        float to = goal.MakeRect().Place.X;
        return Tweens.To(
            static () => 0f,
            way => rect.Place = new(float.Lerp(from, to, way), swerve * MathF.Sin(way * MathF.PI)),
            1f,
            SwapSeconds
        );
    }

    void SetAsking(bool asking)
    {
        IsAsking = asking;
        foreach (var cup in cups)
        {
            var wobble = cup.Node.GetBelow<ClipPlayer>()!;
            // Starting anew sets the clip to its beginning, where speed 0 then holds the cup.
            wobble.PlayAnew("CupRotate");
            wobble["CupRotate"]!.Speed = asking ? 1 : 0;
        }
    }

    void Guess(int cup)
    {
        if (!IsAsking)
            return;
        // Closed before the cup rises, so a second click cannot cost another try.
        SetAsking(false);
        Steps().Then(Lift(cup)).Call(() => ShowResult(found: cup == BallCup));
    }

    Tween Lift(int cup) => cups[cup].Node.PlaceYTo(LiftHeight, LiftSeconds);

    void ShowResult(bool found)
    {
        Debugger.Log("result " + found);
        Text_Content.Text = Say(found ? "Cups_Right" : "Cups_Wrong");
        (found ? SoundUIType.eSettle : SoundUIType.eRefusal).Play();
        triesLeft--;
        // Called for its text alone, which shows the tries left.
        OnLanguageChange();
        var reveal = Steps();
        if (!found)
            reveal.Then(Lift(BallCup)); // or it would seem to have been under none
        // The next round waits 1.1 seconds. The tries go 3, 2, 1, 0, and at 0 the window closes.
        reveal.Wait(SecondsBeforeTry + LookSeconds).Call(triesLeft > 0 ? ShowBall : Leave);
    }
}
