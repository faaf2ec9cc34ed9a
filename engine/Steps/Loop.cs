using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Physics;

namespace Engine.Steps;

/// <summary>
/// One frame of the whole game, the same with and without a window. The order is what the game relies on.
/// </summary>
public static class Loop
{
    public static void Step(float length = Clock.FrameLength)
    {
        Clock.Advance(length);
        Controls.Take();
        MainThread.Run();

        while (Clock.NextPhysicsStep())
        {
            Hooks.PhysicsSteps();
            Do(Space.Step);
        }

        Do(Pointers.Dispatch);
        Hooks.FirstFrames();
        Hooks.Frames();
        Routines.Run();
        Do(Tweens.Run);
        Do(Players.Run);
        Do(Effects.Run);
        Hooks.FirstFrames(); // nothing is drawn before its first hook has run
        Hooks.Lates();
        Do(Layouts.Run);
        Routines.RunEndOfFrame();
        World.Bury();
    }

    // Hooks, routines and calls catch their own faults. What others do wrong costs them this part of the frame, never the game.
    static void Do(Action part)
    {
        try
        {
            part();
        }
        catch (Exception e)
        {
            Log.Fault(e);
        }
    }
}
