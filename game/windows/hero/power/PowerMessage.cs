/*
 * Gives GameLogic a static method that makes a strip from a template under the front event node,
 * places it and passes it both power values.
 */
using Engine.Assets;

namespace Kilnheart;

public static partial class PowerMessage
{
    extension(GameLogic)
    {
        /// <summary>Tells of a change in power without opening a window.</summary>
        public static void ShowPowerUpdate(int before, int after)
        {
            const float BelowMiddleShare = .1f;
            var strip = Template.Make("UIPanel/MainUI/PowerUpdate", GameNode.m_FrontEvent)!;
            // With a height of 1000, y becomes -100.
            strip.Rect!.Place = new Vector2(0, -BelowMiddleShare * GameLogic.Height);
            strip.Get<PowerUpdateCtrl>()!.Init(before, after);
        }
    }
}
