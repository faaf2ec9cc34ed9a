namespace Kilnheart;

/// <summary>The heroes, and what they can turn into.</summary>
public enum RoleIds
{
    role01 = 1001,
    role02,
    role03,
    role04,
    role05,
    role01_Transfer01 = 2001,
    role01_Transfer02 = 2002,
    role02_Transfer01 = 2011,
    role02_Transfer02 = 2012,
    role03_Transfer01 = 2021,
    role03_Transfer02 = 2022,
    role04_Transfer01 = 2031,
    role04_Transfer02 = 2032,
}
