using Engine.Animation;
using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// Plays a clay scene as a film: a template with a <see cref="ClipPlayer"/> at its top, made beneath this node. Its
/// events come in a later frame than the call that led to them.
/// </summary>
public sealed class VideoPlayer : Component
{
    /// <summary>The path of the template.</summary>
    public string Scene = "";

    /// <summary>The path of the clip that moves it.</summary>
    public string Script = "";

    ClipPlayer? stage;
    bool isPreparing;

    public event Action? Ended;
    public event Action<string>? Failed;

    public bool IsPrepared => stage.Exists();
    public bool IsPlaying { get; private set; }

    /// <summary>In seconds; 0 if there is no such clip.</summary>
    public float Length => Resources.TryLoad<Clip>(Script, out var clip) ? clip.Length : 0;
    public float Time => IsPrepared ? stage!.Time : 0;

    public void Prepare()
    {
        stage?.Node.Destroy();
        stage = null;
        isPreparing = true;
    }

    public void Play() => IsPlaying = IsPrepared && stage!.PlayAnew(Script);

    /// <summary>The picture stays as it is.</summary>
    public void Stop()
    {
        isPreparing = false;
        IsPlaying = false;
        stage?.Paused = true;
    }

    protected override void Frame()
    {
        if (isPreparing)
            BuildStage();
        else if (IsPlaying && !IsPrepared)
            Fail("has lost its scene");
        else if (IsPlaying && !stage!.Playing)
        {
            Stop();
            Ended?.Invoke();
        }
    }

    void BuildStage()
    {
        isPreparing = false;
        if (!Resources.TryLoad<Clip>(Script, out var clip) || !Resources.TryLoad<Template>(Scene, out var scene))
        {
            Fail("can't be loaded");
            return;
        }
        stage = scene.Make(Node).Add<ClipPlayer>();
        stage.Add(clip, Script);
    }

    void Fail(string reason)
    {
        Stop();
        Failed?.Invoke($"The film \"{Script}\" {reason}.");
    }
}
