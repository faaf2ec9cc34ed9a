namespace Kilnheart;

/// <summary>How the player signed in.</summary>
public enum LoginType
{
    eInvalid,
    eWeiXin,
    eGP,
    eGameCenter,
}
