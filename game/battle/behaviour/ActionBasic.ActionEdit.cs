using System.Globalization;
using Engine.Assets;

namespace Kilnheart;

public partial class ActionBasic
{
    public enum AIActionType
    {
        ActionSequence,
        ActionChooseRandom,
        ActionWaitRandom,
        ActionAttack,
        ActionMove,
        ActionCall,
    }

    /// <summary>
    /// One step of a behaviour that is written down instead of programmed. What the numbers mean depends on its kind.
    /// </summary>
    public sealed class ActionEditBase
    {
        public string aiName = "ai名字";
        public AIActionType aiType;
        public List<ActionEditBase> aiList = [];
        public List<int> weightList = [];
        public int id,
            weight,
            time,
            min,
            max;
        public bool bValue;
        public string moveAIType = "";

        /// <summary>Others leave this step out.</summary>
        public bool onlyElites;
        public List<ObjectSerilizedValue> objValueList = [];

        /// <summary>From a template, such as "wait 300..600". game/battle/behaviour/README.md tells the words.</summary>
        public static ActionEditBase Parse(Entry line)
        {
            var step = new ActionEditBase
            {
                aiName = line.Name,
                weight = line.Whole("weight", 1),
                onlyElites = line.Flag("elite"),
            };
            switch (line.Name)
            {
                case "sequence":
                    step.aiType = AIActionType.ActionSequence;
                    step.aiList = [.. line.Children.Select(Parse)];
                    break;
                case "choose":
                    step.aiType = AIActionType.ActionChooseRandom;
                    step.aiList = [.. line.Children.Select(Parse)];
                    break;
                case "wait":
                    step.aiType = AIActionType.ActionWaitRandom;
                    (step.min, step.max) = Range(line, Argument(line));
                    break;
                case "attack":
                    step.aiType = AIActionType.ActionAttack;
                    step.id = Whole(line, Argument(line));
                    step.bValue = line.Flag("aim", true);
                    break;
                case "call":
                    step.aiType = AIActionType.ActionCall;
                    step.id = Whole(line, Argument(line));
                    step.time = line.Whole("each", 1);
                    (step.min, step.max) = line.Numbers("cells") is [var near, var far]
                        ? ((int)near, (int)far)
                        : (1, 3);
                    break;
                case var move when move.StartsWith("AIMove") || move is "AITargetAttack" or "AIHPRecover":
                    step.aiType = AIActionType.ActionMove;
                    step.moveAIType = move;
                    step.objValueList = [.. line.Words.Skip(1).Select(ObjectSerilizedValue.Parse)];
                    break;
                default:
                    throw line.Wrong(
                        $"\"{line.Name}\" is no step: write sequence, choose, wait, attack, call or the class of a move."
                    );
            }
            bool isMove = step.aiType == AIActionType.ActionMove;
            bool isGroup = step.aiType is AIActionType.ActionSequence or AIActionType.ActionChooseRandom;
            if (isGroup != line.Children.Count > 0)
                throw line.Wrong(
                    isGroup ? $"\"{line.Name}\" needs steps beneath it." : $"\"{line.Name}\" takes no steps beneath it."
                );
            line.Finish(
                plainWords: isMove ? line.Words.Count
                : isGroup ? 1
                : 2
            );
            return step;
        }

        static string Argument(Entry line) =>
            line.Words.Count > 1 ? line.Words[1] : throw line.Wrong($"\"{line.Name}\" needs a number behind it.");

        static int Whole(Entry line, string text) =>
            int.TryParse(text, CultureInfo.InvariantCulture, out int number)
                ? number
                : throw line.Wrong($"\"{text}\" is no whole number.");

        /// <summary>"300..600", or one number for both ends.</summary>
        static (int Min, int Max) Range(Entry line, string text)
        {
            var ends = text.Split("..");
            return (Whole(line, ends[0]), Whole(line, ends[^1]));
        }
    }
}
