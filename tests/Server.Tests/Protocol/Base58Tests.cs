using Utility;

namespace Tests;

public sealed class Base58Tests
{
    [Theory]
    [InlineData("", "", "6pZZfP")]
    [InlineData("61", "2g", "C2uuuJh")]
    [InlineData("516b6fcd0f", "ABnLTmg", "237LSrYCZD7P3")]
    [InlineData("0000287fb4cd", "11233QC4", "117mtbcqdcujG")]
    [InlineData(
        "00eb15231dfceb60925886b67d065299925915aeb172c06647", "1NS17iag9jJgTHD1VXjvLCEnZuQ3rJDE9L", "13REmUhe2ckUKy1FvM7AMCdtyYq831yxM3Ke37nH")]
    public void An_address_stands_for_its_bytes(string bytes, string plain, string address)
    {
        var payload = Convert.FromHexString(bytes);
        Assert.Equal((plain, address), (Base58.EncodePlain(payload), Base58.Encode(payload)));
        Assert.Equal(payload, Base58.DecodePlain(plain));
        Assert.Equal(payload, Base58.Decode(address));
    }

    [Theory]
    [InlineData("237LSrYCZD7P4")] // the last letter is wrong
    [InlineData("237LSrY9NUUas")] // checksum made with two hashes, which this format does not use
    [InlineData("2O0Il")] // look-alike letters that Base58 omits
    [InlineData("2g")]
    [InlineData("")]
    public void A_mistyped_address_is_none(string address) => Assert.Null(Base58.Decode(address));

    [Theory]
    [InlineData("237LSrYCZD7P3", "[Check] Source 237L...D7P3 equal destination 237L...D7P3")]
    [InlineData("237LSrYCZD7P4", "[Check] Source 237L...D7P4 not equal destination 237L...D7P3")]
    [InlineData("237LSrYCZD7P0", "[DecodePlain] Invalid Base58 character '0'")]
    public void The_log_shows_only_the_ends_of_an_address(string address, string expected)
    {
        var lines = new List<string>();
        Base58.Check(address, lines.Add);
        Base58.Decode(address, lines.Add);
        Assert.Contains(expected, lines);
        Assert.DoesNotContain(lines, line => line.Contains(address[..5]) || line.Contains(address[^5..]));
    }
}
