// All of the game lives in one namespace: its class names are unique, since many are found by name.
// The framework parts beneath it keep their own.
global using System.Numerics;
global using Engine.Objects;
global using Engine.Steps;
global using static Kilnheart.Wording;
global using Qel.Util;
global using TableTool;
global using Timer = Qel.Util.Timer;
