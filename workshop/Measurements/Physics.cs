namespace Workshop;

public sealed class Physics : Measurement { public override void Run() => Workshop.Bench.PhysicsBench.Run(); }
