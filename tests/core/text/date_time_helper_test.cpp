/*
 * Checks deadlines, Unix times, dates, time spans in words, and small converters for ordinals,
 * vectors, arrays and colours. The fixture sets the clock by hand to 18:00 on 1 May 2024 and loads
 * English, which fixes the results that depend on the present time or the language. Tests that
 * need German or French switch midway, so the checks after the switch depend on it.
 */
#include <gtest/gtest.h>

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/Extensions.h"
#include "core/text/TimeSpanString.h"
#include "engine/data/Conversion.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"
#include "net/transport/ClientSession.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/CourseData.h"
#include "state/game/GameSession.h"

using namespace DateTimeHelper;

namespace {
struct DateTimeHelpers : testing::Test {
  World world;
  DateTimeHelpers() {
    StringTable::SetLanguageByCode("en");
    Clock::SetByHand(DateTime(2024, 5, 1, 18).Ticks());
  }
};
}  // namespace

TEST_F(DateTimeHelpers, ComputeDeadlinesAndUnixTimes) {
  // This repeats the fixture's moment, and the two must be changed together. A deadline equal to
  // now has passed; one tick later still counts as remaining.
  const DateTime now(2024, 5, 1, 18);
  EXPECT_FALSE(IsTimeRemaining(now));
  EXPECT_TRUE(IsTimeRemaining(now + TimeSpan(1)));
  // The day ends at its last whole second, not at the next midnight.
  EXPECT_EQ(EndOfDayTime(), DateTime(2024, 5, 1, 23, 59, 59));
  // -1500 ms is -1.5 s, which is cut towards zero to -1, not rounded down to -2.
  EXPECT_EQ(GetUnixTimestamp(DecodeUnixMillisecondsUtc(-1500)), -1);
  EXPECT_EQ(EncodeUnixMillisecondsUtc(std::optional<DateTime>()), std::nullopt);
}

TEST_F(DateTimeHelpers, AbbreviateHoursAndMonths) {
  const TimeSpan span = TimeSpan::FromHours(29);
  // The total counts all 29 hours; the other form leaves out the whole day, 29 - 24 = 5.
  EXPECT_EQ(ShortTotalHoursString(span), "29h");
  EXPECT_EQ(ShortHoursString(span), "5h");
  EXPECT_EQ(IntToShortMonthName(13), "13 IS NOT A VALID MONTH");
  EXPECT_EQ(IntToShortMonthName(5), StringTable::GetString("shortMay"));
}

TEST_F(DateTimeHelpers, FormatDatesForTheLanguage) {
  const DateTime day(2021, 3, 7);
  EXPECT_EQ(ShortDate(day), "7 Mar 2021");
  EXPECT_EQ(ShortDayAndMonth(day), "7 Mar");
  EXPECT_EQ(MonthFirstDate(day, "."), "3.7.2021");
  // In German the separator and the month-first order are both dropped, so MonthFirstDate gives
  // the same text as ShortDate.
  StringTable::SetLanguageByCode("de");
  EXPECT_EQ(ShortDate(day), "7. März 2021");
  EXPECT_EQ(ShortDayAndMonth(day), "7. März");
  EXPECT_EQ(MonthFirstDate(day, "."), "7. März 2021");
}

TEST_F(DateTimeHelpers, WriteTimeSpansInWords) {
  using enum TimeSpanString::TimeUnit;
  const auto words = GameObject::Create("words")->Add<TimeSpanString>();
  const auto expected = [](const std::string& key, int amount) {
    return StringTable::GetExpandedString("TimeSpan." + key, {{"Amount", ToText(amount)}});
  };
  // No units are chosen yet, so even a span of over two hours gives an empty text.
  EXPECT_EQ(words->ToString(TimeSpan(2, 5, 0)), "");
  // Neither the order of the units nor a duplicate matters: hours still come first and minutes
  // appear once.
  words->usedUnits = {Minutes, Hours, Minutes};
  EXPECT_EQ(words->ToString(TimeSpan(2, 5, 0)),
            expected("Hour.Abbreviated", 2) + " " + expected("Minute.Abbreviated", 5));
  // 26 hours are one day and 2 hours, and since days are not among the used units, just the 2 is
  // shown. A single amount takes the long form, singular or plural, while two amounts are
  // abbreviated.
  EXPECT_EQ(words->ToString(TimeSpan(26, 0, 7)), expected("Hours", 2));
  EXPECT_EQ(words->ToString(TimeSpan(1, 0, 0)), expected("Hour", 1));
  EXPECT_EQ(words->ToString(TimeSpan(0, 0, 30)), "");
}

TEST_F(DateTimeHelpers, OrdinalsVectorsAndHexColoursAreConverted) {
  // Numbers ending in 11, 12 or 13 take th in spite of their last digit, so 111 differs from 101.
  // Negative numbers take th as well.
  for (const auto& [number, suffix] : std::map<int, std::string>{{1, "st"},
                                                                 {2, "nd"},
                                                                 {3, "rd"},
                                                                 {4, "th"},
                                                                 {11, "th"},
                                                                 {12, "th"},
                                                                 {13, "th"},
                                                                 {21, "st"},
                                                                 {101, "st"},
                                                                 {111, "th"},
                                                                 {112, "th"},
                                                                 {-1, "th"}}) {
    EXPECT_EQ(IntExtension::ToOrdinal(number), ToText(number) + suffix);
  }
  StringTable::SetLanguageByCode("fr");
  EXPECT_EQ(IntExtension::ToOrdinal(1) + " " + IntExtension::ToOrdinal(21), "1er 21e");
  // These results fit a comparison cut off after four decimals, not a tolerance: 1.00001 and
  // 1.00004 both become 1.0000, while 0.99999 becomes 0.9999 and differs from 1, though it lies
  // closer.
  EXPECT_TRUE(FloatExtension::AlmostEqual(1.00001f, 1.00004f));
  EXPECT_FALSE(FloatExtension::AlmostEqual(0.99999f, 1));
  EXPECT_FALSE(FloatExtension::GreatherThan(1.00002f, 1.00001f));
  EXPECT_TRUE(FloatExtension::GreatherThan(1.0002f, 1.0001f));
  Vector3 vector;
  // A missing component is zero and still a success. After a failure the vector has changed all
  // the same: the bad part is 0 and the others are filled in, so callers must not count on its old
  // value.
  EXPECT_TRUE(StringExtension::TryParse("1 2", vector));
  EXPECT_EQ(vector, Vector3(1, 2, 0));
  EXPECT_FALSE(StringExtension::TryParse("1 a 3", vector));
  EXPECT_EQ(vector, Vector3(1, 0, 3));
  EXPECT_FALSE(StringExtension::TryParse("", vector));
  std::string letters = "abcd";
  // A positive count moves items to the right and wraps the last to the front; a negative one
  // moves them left.
  ArrayHelper::Rotate(std::span(letters), 1);
  EXPECT_EQ(letters, "dabc");
  ArrayHelper::Rotate(std::span(letters), -2);
  EXPECT_EQ(letters, "bcda");
  // A prefix is optional, and with eight digits the first two are the alpha: ff00ff00 is opaque
  // green. Text that cannot be read gives white.
  for (const char* green : {"00ff00", "ff00ff00", "0x00FF00", "#00ff00"}) {
    EXPECT_EQ(HexColorHelper::HexToRGB(green), Color::FromRgb(0x00ff00)) << green;
  }
  EXPECT_EQ(HexColorHelper::HexToRGB("0xffffffff"), colors::White);
  EXPECT_EQ(HexColorHelper::HexToRGB("zz"), colors::White);

  EXPECT_EQ(PanelLogic::GetTeeColor("red"), "0xffffffff");
  const auto game = ClientSession::Instance().activeGameSession = std::make_shared<GameSession>();
  // The entry without a colour is passed over, and of the two that have one the first counts.
  game->teeNodes = {{.id = "red"}, {.id = "red", .color = "ff0000"}, {.id = "red", .color = "00ff00"}};
  EXPECT_EQ(PanelLogic::GetTeeColor("red"), "ff0000");
}
