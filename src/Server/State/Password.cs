using System.Security.Cryptography;

namespace Server;

/// <summary>
/// A password as it is kept: nobody can read it out, and trying all takes its time. So do making and comparing one.
/// </summary>
public sealed record Password(byte[] Salt, byte[] Hash, int Rounds)
{
    const int UsualRounds = 210_000;

    public static Password Of(string text)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return new(salt, Derive(text, salt, UsualRounds), UsualRounds);
    }

    public bool Is(string text) => CryptographicOperations.FixedTimeEquals(Hash, Derive(text, Salt, Rounds));

    static byte[] Derive(string text, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(text, salt, rounds, HashAlgorithmName.SHA512, outputLength: 32);
}
