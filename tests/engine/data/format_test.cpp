/*
 * Checks the path between numbers and text in both directions. ToText writes a value by default
 * rules, by a standard format such as N2, or by a custom pattern; Format applies the same formats
 * inside a template's placeholders. FromText goes the other way and returns nullopt when the text
 * as a whole is not a value of the requested type.
 */
#include "engine/data/Format.h"

#include <cmath>
#include <gtest/gtest.h>

// Rounding goes by the decimal digits, halves away from zero: 1.005 becomes 1.01 although its
// binary value lies slightly below. A negative number that rounds to zero loses its sign.
TEST(Format, WritesNumbers) {
  struct Case {
    std::string text, expected;
  };
  // In custom patterns a comma right before the point divides by 1000, so 12345 with "0,.#" is
  // 12.345 and prints 12.3. A semicolon separates the pattern for positive numbers from the one
  // for negative numbers.
  for (const auto& [text, expected] : std::vector<Case>{
           {ToText(0.25f), "0.25"},
           {ToText(-12.5f), "-12.5"},
           {ToText(1234567.f), "1234567"},
           {ToText(0.0001f), "0.0001"},
           {ToText(0.00005f), "5E-05"},
           {ToText(1e7f), "1E+07"},
           {ToText(-1.5e-10), "-1.5E-10"},
           {ToText(1e300), "1E+300"},
           {ToText(123456789012345.0), "123456789012345"},
           {ToText(0.1 + 0.2), "0.3"},
           {ToText(-0.0), "0"},
           {ToText(-12), "-12"},
           {ToText(std::int64_t(INT64_MIN)), "-9223372036854775808"},
           {ToText(2.f, "F1"), "2.0"},
           {ToText(-3.f, "F1"), "-3.0"},
           {ToText(1.005, "F2"), "1.01"},
           {ToText(9.995, "F2"), "10.00"},
           {ToText(0.004, "F2"), "0.00"},
           {ToText(-0.004, "F2"), "0.00"},
           {ToText(0.5, "F0"), "1"},
           {ToText(1234567, "N0"), "1,234,567"},
           {ToText(-1234.5, "N2"), "-1,234.50"},
           {ToText(-1234.5, "N"), "-1,234.50"},
           {ToText(999, "N0"), "999"},
           {ToText(7, "D1"), "7"},
           {ToText(7, "D2"), "07"},
           {ToText(-7, "D06"), "-000007"},
           {ToText(0.66667, "P"), "66.67 %"},
           {ToText(0.66667, "P0"), "67 %"},
           {ToText(10, "X2"), "0A"},
           {ToText(0x20ac, "X2"), "20AC"},
           {ToText(2.5, "0.##"), "2.5"},
           {ToText(0.0, "0.##"), "0"},
           {ToText(0.0, "#.##"), ""},
           {ToText(42, "00000"), "00042"},
           {ToText(4, "0.00"), "4.00"},
           {ToText(12345, "0,.#"), "12.3"},
           {ToText(1500000, "0,,.##"), "1.5"},
           {ToText(1000000000, "0,,,.###"), "1"},
           {ToText(1234567, "#,##0"), "1,234,567"},
           {ToText(3, "-0;+#"), "-3"},
           {ToText(-3, "-0;+#"), "+3"},
           {ToText(0.25, "0% 'of' \\#"), "25% of #"},
       }) {
    EXPECT_EQ(text, expected);
  }
}

TEST(Format, FillsTemplates) {
  EXPECT_EQ(Format("{0} of {1:N0}, {{{0}}}", {"a", 1234}), "a of 1,234, {a}");
  EXPECT_EQ(Format("{1:D2}:{0}", {std::string("x"), 5}), "05:x");
  // Placeholders without a matching argument, or without a number, stay in the text as written.
  EXPECT_EQ(Format("{0} {3} {x} {", {1}), "1 {3} {x} {");
  // Width counts characters, not bytes: é takes two bytes but gets three spaces to reach 4. A
  // negative width pads on the right.
  EXPECT_EQ(Format("Entry_{0,4:D8}|{0,-3}|", {"é"}), "Entry_   é|é  |");
  EXPECT_EQ(Format("{0}{1}", std::vector<std::string>{"a", "b"}), "ab");
}

TEST(Conversion, ReadsNumbers) {
  EXPECT_EQ(FromText<std::int32_t>(" +12\n"), 12);
  EXPECT_EQ(FromText<std::int32_t>("2147483648"), std::nullopt);
  EXPECT_EQ(FromText<std::uint8_t>("-1"), std::nullopt);
  EXPECT_EQ(FromText<std::int32_t>("1.0"), std::nullopt);
  EXPECT_EQ(FromText<std::int32_t>(""), std::nullopt);
  EXPECT_EQ(FromText<float>("-1.5e2"), -150.f);
  // Too small a number becomes zero, but too large a one is refused.
  EXPECT_EQ(FromText<float>("1e-60"), 0.f);
  EXPECT_EQ(FromText<float>("1e60"), std::nullopt);
  EXPECT_EQ(FromText<double>("1,000"), std::nullopt);
  EXPECT_EQ(FromText<double>("inf"), std::nullopt);
  EXPECT_EQ(FromText<double>("-INF"), -INFINITY);
  EXPECT_TRUE(std::isnan(*FromText<float>("NaN")));
  EXPECT_EQ(FromText<bool>("TRUE"), std::nullopt);
  EXPECT_EQ(FromText<bool>("1"), true);
  // A plain bool takes only the lower-case spelling, while the optional one also accepts TRUE.
  EXPECT_EQ(FromText<std::optional<bool>>("TRUE"), std::optional(true));
}
