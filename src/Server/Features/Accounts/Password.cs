using System.Security.Cryptography;

namespace Server;

/// <summary>A salted PBKDF2 hash of a password. Creating and matching are slow by design.</summary>
public sealed record Password(byte[] Salt, byte[] Hash, int Rounds)
{
    const int DefaultRounds = 210_000;

    public static Password Create(string text)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return new(salt, Derive(text, salt, DefaultRounds), DefaultRounds);
    }

    public bool Matches(string text) => CryptographicOperations.FixedTimeEquals(Hash, Derive(text, Salt, Rounds));

    static byte[] Derive(string text, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(text, salt, rounds, HashAlgorithmName.SHA512, outputLength: 32);
}
