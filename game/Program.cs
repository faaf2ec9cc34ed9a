return Kilnheart.Game.Start(args);
