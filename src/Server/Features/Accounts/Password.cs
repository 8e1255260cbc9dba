using System.Security.Cryptography;

namespace Server;

/// <summary>A salted PBKDF2 hash of a password. Creating and matching are slow by design, but for random ones.</summary>
public sealed record Password(byte[] Salt, byte[] Hash, int Rounds)
{
    const int UsualRounds = 210_000, RandomRounds = 1000;

    public static Password Create(string text) => Create(text, UsualRounds);

    /// <summary>Returns a random password and its text. It is checked fast, because its length alone makes guessing hopeless.</summary>
    public static (string Text, Password Password) CreateRandom()
    {
        var text = RandomNumberGenerator.GetString("abcdefghkmnpqrstuvwxyz", 10) + RandomNumberGenerator.GetString("23456789", 2);
        return (text, Create(text, RandomRounds));
    }

    public bool Matches(string text) => CryptographicOperations.FixedTimeEquals(Hash, Derive(text, Salt, Rounds));

    static Password Create(string text, int rounds)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return new(salt, Derive(text, salt, rounds), rounds);
    }

    static byte[] Derive(string text, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(text, salt, rounds, HashAlgorithmName.SHA512, outputLength: 32);
}
