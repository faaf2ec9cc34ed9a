/*
 * Runs the game with the command-line arguments; its result becomes the exit code.
 */
using Kilnheart;

return Game.Start(args);
