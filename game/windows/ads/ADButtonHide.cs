namespace Kilnheart;

/// <summary>Hides its node while the remote switch for ads stands as <see cref="AdState"/> says.</summary>
public sealed class ADButtonHide : Component
{
    public bool AdState;

    protected override void FirstFrame()
    {
        if (ServerDataControl.instance.OpenAd == AdState)
            Node.Active = false;
    }
}
