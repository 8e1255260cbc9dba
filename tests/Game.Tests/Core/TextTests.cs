namespace Tests;

public sealed class TextTests
{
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
