/*
 * Pins the helpers that shorten and group numbers, escape and unescape XML and URLs, take plain
 * text from HTML, and check emails and GUIDs. Much of the input is malformed on purpose: the
 * decoders must keep what they cannot read, and the checks must refuse without throwing.
 */
#include <gtest/gtest.h>

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/data/Conversion.h"
#include "engine/object/World.h"

using namespace StringHelper;

namespace {
struct StringHelpers : testing::Test {
  World world;
  StringHelpers() { StringTable::SetLanguageByCode("en"); }
};
}  // namespace

TEST_F(StringHelpers, AbbreviateNumbers) {
  struct Case {
    float number;
    int length, decimals;
    bool omitLetter;
    const char* expected;
  };
  // The length limits the decimals but not the whole part: 1234.5 has two decimals at length 4 and
  // one at 3, while 123456 still gives 123K at length 2. Exactly 1e9 is counted in millions,
  // unlike in ToKMB below.
  for (const auto& [number, length, decimals, omitLetter, expected] : {
           Case{1234.5f, 4, 2, false, "1.23K"},
           Case{1234.5f, 3, 2, false, "1.2K"},
           Case{1e9f, 4, 0, false, "1000M"},
           Case{2.5e9f, 5, 1, false, "2.5B"},
           Case{999, 3, 0, false, "999"},
           Case{-5000, 5, 1, false, "-5.0K"},
           Case{25000, 6, 0, true, "25000"},
           Case{123456, 2, 3, false, "123K"},
       }) {
    EXPECT_EQ(GetAbbreviatedNumber(number, length, decimals, omitLetter), expected);
  }
  // Shortening starts above 9999, so 9999 stays whole and 9999.50 is rounded to 10K. Smaller
  // values keep their own decimals, as 72.50 does.
  for (const auto& [number, expected] : std::map<std::string, std::string>{{"12345", "12.3K"},
                                                                           {"9999", "9999"},
                                                                           {"9999.50", "10K"},
                                                                           {"-1500000", "-1.5M"},
                                                                           {"1000000000", "1B"},
                                                                           {"72.50", "72.50"}}) {
    EXPECT_EQ(ToKMB(*FromText<Decimal>(number)), expected);
  }
  EXPECT_EQ(GetLiteratedNumber(2.5e6f, "0.#"), "2.5 million");
  EXPECT_EQ(GetLiteratedNumber(999'999, "N0"), "999,999");
  EXPECT_EQ(GetCommaDelimitedNumber(1234.5f), "1,235");
  EXPECT_EQ(GetCommaDelimitedNumberDecimal(1234.5f), "1,234.50");
}

TEST_F(StringHelpers, EscapeAndUnescape) {
  EXPECT_EQ(EncodeXmlCharacterEntities("<a & b> 'c' \"d\""), "&lt;a &amp; b&gt; &apos;c&apos; &quot;d&quot;");
  // Decoding makes a single pass: &amp;lt; becomes &lt; and must not go on to become a bracket.
  EXPECT_EQ(DecodeXmlCharacterEntities("&#65;&#x42;&amp;lt;&#x1F600;"), "AB&lt;😀");
  // Left as they are: a capital X, an unknown name, a surrogate, a code above the Unicode range,
  // one that overflows, and zero.
  for (const char* text : {"&#X42;", "&nbsp;", "&#xD800;", "&#x110000;", "&#99999999999;", "&#0;"}) {
    EXPECT_EQ(DecodeXmlCharacterEntities(text), text);
  }
  EXPECT_EQ(EncodeUrl("a b~{é€}"), "a%20b~%7Bé€%7D");
  // %e9 is read as the character é, not as a byte of UTF-8. A plus stays a plus, and incomplete
  // escapes are kept.
  EXPECT_EQ(DecodeUrl("%41%42a+b%e9 %4 %zz %"), "ABa+bé %4 %zz %");
}

TEST_F(StringHelpers, TakeTextFromHtml) {
  EXPECT_EQ(ReplaceHTMLTagWithConditional("Line1<br/>Line2<b>bold</b><br>"), "Line1\nLine2bold");
  // A script goes together with its content, whatever the case of its tags and across line breaks.
  // &nbsp; vanishes without leaving a space.
  EXPECT_EQ(GetPlainTextFromHtml("<html><SCRIPT>var a\n= 1;</script>\n  \n<p>Hi&nbsp;you $5</p></html>"), "Hiyou 5");
  // The limit counts characters, not bytes: é takes two bytes in UTF-8 but counts as one.
  EXPECT_EQ(GetPlainTextFromHtml("<b>été</b>", 2), "ét");
  EXPECT_EQ(GetPrintableCharacters("a$+=<>|^`~.,!?-'\"() b"), "a.,!?-'\"() b");
}

TEST_F(StringHelpers, CapitalizeWordsAndValidateEmails) {
  // A word starts after a space, but not after a hyphen or a tab, and é is not capitalized.
  EXPECT_EQ(CapitalizeFirstLetters("hELLO wORLD-x\ty éa"), "Hello World-x\ty éa");
  EXPECT_EQ(RemoveNonLetters("Abc-123"), "123");
  for (const char* text : {"a@b.c", "First.Last+x@Sub.Example.COM", "a@b-c.de"})
    EXPECT_TRUE(ValidateEmail(text)) << text;
  // The whole text has to match, so even a line break at the end is refused.
  for (const char* text : {"", "a@b", "a@b.c.", "a@-b.c", "a b@c.d", ".a@b.c", "a@b.c\n", "a@@b.c"}) {
    EXPECT_FALSE(ValidateEmail(text)) << text;
  }
  // The id starts with a value so that the check below can show that a failed parse resets it.
  Guid id = Guid::New();
  EXPECT_FALSE(GuidTryParse(" 0123456789abcdef0123456789abcdef", id));
  EXPECT_EQ(id, Guid());
}
