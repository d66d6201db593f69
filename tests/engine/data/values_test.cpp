/*
 * Covers small value types: decimal numbers, identifiers, the RC4 cipher and seeded random
 * numbers. The first two go from text to a value and back, with malformed text giving an empty
 * optional. The cipher is compared with known results, and the random numbers with a second run
 * from the same seed.
 */
#include <gtest/gtest.h>

#include "engine/data/Conversion.h"
#include "engine/data/Decimal.h"
#include "engine/data/Digest.h"
#include "engine/data/Guid.h"
#include "engine/data/RC4.h"
#include "engine/data/Random.h"
#include "engine/object/World.h"

TEST(Decimal, KeepsItsDigits) {
  // Trailing zeros are part of the value's text, so 72.50 must not shrink to 72.5. The limit is 28
  // digits; the list below refuses 29.
  for (const char* text :
       {"72.50", "-0.001", "0.00", "12", "1234567890123456789012345678", "0.1234567890123456789012345678"}) {
    EXPECT_EQ(ToText(FromText<Decimal>(text).value()), text);
  }
  EXPECT_EQ(ToText(*FromText<Decimal>(" +007.10 ")), "7.10");
  EXPECT_EQ(ToText(*FromText<Decimal>("-0")), "0");
  EXPECT_EQ(ToText(*FromText<Decimal>("-1500000"), "0,,.##"), "-1.5");
  EXPECT_EQ(ToText(*FromText<Decimal>("2.345"), "F2"), "2.35");
  for (const char* text : {"", ".", "1e5", "1,000", "--1", "12345678901234567890123456789"}) {
    EXPECT_FALSE(FromText<Decimal>(text)) << text;
  }
}

TEST(Decimal, ComparesByValue) {
  // Equality ignores the number of decimals that the text keeps.
  EXPECT_EQ(FromText<Decimal>("72.5"), FromText<Decimal>("72.50"));
  EXPECT_GT(*FromText<Decimal>("999999999.001"), Decimal(999'999'999));
  EXPECT_LT(*FromText<Decimal>("-0.2"), *FromText<Decimal>("-0.1"));
  EXPECT_EQ(FromText<Decimal>("-2.25")->ToDouble(), -2.25);
}

TEST(Guid, ParsesAllSupportedFormats) {
  const std::string expected = "01234567-89ab-cdef-0123-456789abcdef";
  for (const char* text : {"0123456789ABCDEF0123456789abcdef", "01234567-89AB-cdef-0123-456789abcdef",
                           "{01234567-89ab-cdef-0123-456789abcdef}", "(01234567-89ab-cdef-0123-456789abcdef)",
                           "{0x1234567, 0x89ab,0xcdef,{0x01,0x23,0x45,0x67,0x89,0xab,0xcd,0xef}}"}) {
    const auto id = FromText<Guid>(text);
    ASSERT_TRUE(id) << text;
    EXPECT_EQ(ToText(*id), expected);
  }
  // Brackets must match, braces need the hyphens, and the first hex part may have at most eight
  // digits.
  for (const char* text : {"", "{01234567-89ab-cdef-0123-456789abcdef)", "{0123456789abcdef0123456789abcdef}",
                           "01234567-89ab-cdef-0123-456789abcde", "0123456789abcdef0123456789abcdeg", "{0x1,0x2}",
                           "{0x123456789,0x89ab,0xcdef,{0x01,0x23,0x45,0x67,0x89,0xab,0xcd,0xef}}"}) {
    EXPECT_FALSE(FromText<Guid>(text)) << text;
  }
  EXPECT_NE(Guid::New(), Guid::New());
  // Position 14 holds the version digit, after 8 + 1 + 4 + 1 characters; 4 stands for a random
  // identifier.
  EXPECT_EQ(ToText(Guid::New())[14], '4');
  EXPECT_FALSE(Guid());
}

TEST(RC4, GivesTheKnownValues) {
  struct Case {
    const char *key, *text, *cipher;
  };
  for (const auto& [key, text, cipher] :
       {Case{"Key", "Plaintext", "bbf316e8d940af0ad3"}, Case{"Wiki", "pedia", "1021bf0420"},
        Case{"Secret", "Attack at dawn", "4543cb48deea40ac797757fb1333"}}) {
    // The second argument is how many bytes of key stream to skip. Both calls below start from the
    // key again, so one object serves for both directions.
    const RC4 rc4(key, 0);
    EXPECT_EQ(ToHex(rc4.Encrypt(text)), cipher);
    EXPECT_EQ(rc4.Crypt(HexToBytes(cipher)), text);
  }
  // A character outside ASCII counts as a question mark, in key and text alike.
  EXPECT_EQ(RC4("é", 0).Encrypt("é"), RC4("?", 0).Encrypt("?"));
  // Encrypting zeros exposes the key stream, which shows that the default skips 768 bytes: 778 -
  // 768 leaves the same 10.
  EXPECT_EQ(RC4("Key").Crypt(std::string(10, '\0')), RC4("Key", 0).Crypt(std::string(778, '\0')).substr(768));
}

TEST(Random, SameSeedGivesTheSameNumbers) {
  World world;
  Random::Seed(7);
  const std::vector<int> first{Random::Range(0, 100), Random::Range(0, 100), Random::Range(0, 100)};
  Random::Seed(7);
  // Braces evaluate their items from left to right, so the draws keep their order.
  EXPECT_EQ(first, (std::vector<int>{Random::Range(0, 100), Random::Range(0, 100), Random::Range(0, 100)}));
  for (int i = 0; i < 100; ++i) {
    const int die = Random::Range(1, 7);
    // The upper bound is excluded unless both bounds are equal.
    EXPECT_TRUE(die >= 1 && die <= 6);
  }
  EXPECT_EQ(Random::Range(5, 5), 5);
}
