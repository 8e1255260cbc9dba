namespace Tests;

public sealed class NameRuleTests
{
    [Theory]
    [InlineData("Nguyễn Thị Huệ")]
    [InlineData("Nguye\u0302\u0303n Hue\u0323\u0302")]
    [InlineData("น้ำผึ้ง ศักดิ์สิทธิ์")]
    [InlineData("लक्ष्मी फ़ूँक")]
    [InlineData("مُحَمَّد\u200F")]
    [InlineData("علی\u200Cرضا")]
    [InlineData("ကျော်မြှော်")]
    [InlineData("𠮷田")]
    [InlineData("Fen \U0001F469\u200D\U0001F373 1\uFE0F\u20E3")]
    [InlineData("Thirty letters are just enough")]
    public void Real_names_are_valid(string name) => Assert.Equal(NameFault.None, NameRule.Check(name));

    [Theory]
    [InlineData("Thirty letters are just enough!", NameFault.TooLong)]
    [InlineData("Fen\u202Elen", NameFault.ControlCharacter)]
    [InlineData("Fen\u2067nel", NameFault.ControlCharacter)]
    [InlineData("Fen\u2028nel", NameFault.ControlCharacter)]
    [InlineData("Fen\u2029nel", NameFault.ControlCharacter)]
    [InlineData("Fe\u0301\u0302\u0303\u0304\u0305n", NameFault.TooManyAccents)]
    [InlineData("Fe\u0301\u0302\u0303\u200D\u0304\u0305n", NameFault.TooManyAccents)]
    public void Names_that_disturb_the_text_around_them_are_not(string name, NameFault fault) => Assert.Equal(fault, NameRule.Check(name));
}
