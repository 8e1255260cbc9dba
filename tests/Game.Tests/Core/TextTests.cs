namespace Tests;

public sealed class TextTests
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
    [InlineData(
        "Refused: $REASON:ServerError/P_InsufficientFundsLK$ (7 left)", "ServerError/P_InsufficientFundsLK", ServerError.P_InsufficientFundsLK)]
    [InlineData("$REASON:ServerError/p_insufficientfundslk$", "ServerError/p_insufficientfundslk", ServerError.None)]
    [InlineData("$REASON:P_InsufficientFundsLK$", "P_InsufficientFundsLK", ServerError.None)]
    [InlineData("$REASON:ServerError/99999$", "ServerError/99999", ServerError.None)]
    [InlineData("$REASON:ServerError/P_InsufficientFundsLK", "", ServerError.None)]
    [InlineData("$REASON:$", "", ServerError.None)]
    [InlineData(null, "", ServerError.None)]
    public void A_refusal_names_its_reason(string? message, string key, ServerError error)
    {
        Assert.Equal(key, LocalizationParser.GetServerErrorString(message));
        Assert.Equal(error, LocalizationParser.GetServerError(key));
    }

    [Fact]
    public void A_letter_has_a_header_and_a_payload()
    {
        var letter = """<b>Dear <i>tenant</i></b>, 3 < 4""" + "\n" + """Yours<payload type="A"/>, the mouse <payload  type="" />""";
        Assert.Equal("Dear tenant, 3 < 4", LocalizationParser.ParsePostSystemMessageHeader(letter));
        Assert.Equal(["A", ""], LocalizationParser.ExtractPostSystemMessagePayload(ref letter));
        Assert.EndsWith("Yours, the mouse ", letter);
    }
}
