/*
 * Checks the helpers for UTF-8 text and the regular expressions built on the same idea of a
 * character. Positions and lengths count code points, and case and letter tests reach beyond
 * ASCII. A pattern that is invalid or takes too long must behave as one that matches nothing.
 */
#include "engine/data/Text.h"

#include <gmock/gmock.h>

#include "engine/data/Regex.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"

using testing::ElementsAre;

TEST(Text, CountsCharacters) {
  // The four characters take 1, 2, 3 and 4 bytes.
  EXPECT_EQ(CharacterCount("aé€😀"), 4);
  EXPECT_EQ(Substring("aé€😀b", 1, 2), "é€");
  EXPECT_EQ(Substring("aé", 5), "");
  EXPECT_EQ(Substring("aé€", 2), "€");
}

TEST(Text, SplitsAndJoins) {
  EXPECT_THAT(Split("a,,b,", ","), ElementsAre("a", "", "b", ""));
  EXPECT_THAT(Split("", ","), ElementsAre(""));
  EXPECT_EQ(Join({"a", "", "b"}, ", "), "a, , b");
  EXPECT_EQ(ReplaceAll("${v}/x/${v}", "${v}", "1"), "1/x/1");
  EXPECT_EQ(Trim(" \r\n a b\t"), "a b");
}

TEST(Text, ConvertsCaseAndSortsIgnoringCase) {
  EXPECT_EQ(ToUpper("été straße ж"), "ÉTÉ STRASSE Ж");
  EXPECT_EQ(ToLower("ÉTÉ"), "été");
  EXPECT_TRUE(EqualsIgnoringCase("Élan", "éLAN"));
  EXPECT_FALSE(EqualsIgnoringCase("elan", "élan"));
  std::vector<std::string> names{"b", "10", "B", "éa", "Eb", "ea", "2", "3", "Ea", ""};
  // Case and accents decide only between otherwise equal names, so éa comes before Eb. Digits
  // compare as text, which puts 10 before 2.
  std::sort(names.begin(), names.end(), IsBefore);
  EXPECT_THAT(names, ElementsAre("", "10", "2", "3", "b", "B", "ea", "Ea", "éa", "Eb"));
}

TEST(Text, ClassifiesCharacters) {
  EXPECT_TRUE(IsLetter(U'é') && IsLetter(U'ж') && !IsLetter(U'5') && !IsLetter(U'٣') && !IsLetter(U'_'));
  EXPECT_TRUE(IsDigit(U'5') && IsDigit(U'٣') && !IsDigit(U'½'));
}

TEST(Regex, MatchesAndReplaces) {
  const Regex word("(\\w+?)(-)?(\\d*)", Regex::IgnoreCase);
  EXPECT_TRUE(word.MatchesWhole("été-12"));
  EXPECT_EQ((*word.Find("été-12"))[0], "é");
  EXPECT_FALSE(Regex("a$").IsIn("a\n"));
  EXPECT_TRUE(Regex("a$", Regex::MultiLine).IsIn("a\nb"));
  EXPECT_FALSE(Regex("a.b").IsIn("a\nb"));
  // The inserted <x> is not searched again.
  EXPECT_EQ(Regex("<(.*?)>").Replace("a<b>c<d>", [](const Regex::Match& m) { return "[" + m[1] + "<x>]"; }),
            "a[b<x>]c[d<x>]");
  // Empty matches count too: before a, before é, then x itself and the end.
  EXPECT_EQ(Regex("x*").Replace("aéx", [](const Regex::Match&) { return "-"; }), "-a-é--");
}

TEST(Regex, MatchesNothingWhenThePatternIsBad) {
  World world;
  int lines = 0;
  OnLogLine().Add(world.Root(), [&](const LogLine&) { ++lines; });
  // Nested repeats make the failing search grow exponentially. It is given up, and two attempts
  // log one line.
  const Regex slow("(a+)+$");
  EXPECT_FALSE(slow.IsIn(std::string(40, 'a') + "!"));
  EXPECT_FALSE(slow.IsIn(std::string(40, 'a') + "!"));
  EXPECT_EQ(lines, 1);
  EXPECT_EQ(Regex("(").Remove("text"), "text");
}
