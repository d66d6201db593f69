/*
 * Checks how dates and time spans are read, written, packed and converted. FromText yields an
 * optional that is empty on bad input, and ToText turns values back into text, so many cases
 * compare text rather than fields. A date carries a tick count and a kind (unspecified, UTC or
 * local), and the tests check both, because text without a zone mark leaves the kind unspecified.
 */
#include <gtest/gtest.h>

#include "engine/data/Conversion.h"
#include "engine/data/DateTime.h"
#include "support/DeviceTimeZone.h"

using Kind = DateTime::Kind;

TEST(DateTime, ParsesAllSupportedFormats) {
  struct Case {
    const char* text;
    DateTime expected;
  };
  const DateTime evening(2024, 5, 1, 18);
  // The row with +02:30 is stored as UTC: 20:30 minus 2:30 is 18:00. A tick is 100 nanoseconds, so
  // half a second is 5,000,000 ticks and the seventh decimal is one tick.
  for (const auto& [text, expected] : std::vector<Case>{
           {"2024-05-01T18:00:00", evening},
           {"2024-05-01T18:00:00Z", evening.As(Kind::Utc)},
           {"2024-05-01T20:30:00+02:30", evening.As(Kind::Utc)},
           {"2024-05-01T18:00:00.0000001", DateTime(evening.Ticks() + 1)},
           {"2024-05-01T18:00:00.5Z", DateTime(evening.Ticks() + 5'000'000, Kind::Utc)},
           {" 2024-05-01 18:00:00 ", evening},
           {"2024-05-01", evening.Date()},
           {"05/01/2024 18:00:00", evening},
           {"5/1/2024 6:00 PM", evening},
           {"5/1/2024 12:00 AM", evening.Date()},
           {"5/1/2024", evening.Date()},
           {"Wed, 01 May 2024 18:00:00 GMT", evening.As(Kind::Utc)},
           {"0001-01-01T00:00:00", DateTime()},
           {"9999-12-31T23:59:59.9999999", DateTime::Latest()},
       }) {
    const auto read = FromText<DateTime>(text);
    ASSERT_TRUE(read) << text;
    // The format shows no kind, so the next line compares it separately.
    EXPECT_EQ(ToText(*read, "yyyy-MM-dd HH:mm:ss.fffffff"), ToText(expected, "yyyy-MM-dd HH:mm:ss.fffffff")) << text;
    EXPECT_EQ(read->GetKind(), expected.GetKind()) << text;
  }
  // 2023 is no leap year, and 13:00 cannot be combined with PM.
  for (const char* text :
       {"", "2024", "2024-13-01", "2023-02-29", "2024-05-01T25:00:00", "2024-05-01T18:00:00 x", "13/01/2024",
        "5/1/2024 13:00 PM", "2024-05-01T18:00:00+99:00", "01.05.2024", "2024-05-01T"}) {
    EXPECT_FALSE(FromText<DateTime>(text)) << text;
  }
}

TEST(DateTime, WritesStandardAndCustomFormats) {
  const DateTime evening(2024, 5, 1, 18, 3);
  EXPECT_EQ(ToText(evening), "05/01/2024 18:03:00");
  EXPECT_EQ(ToText(evening, "d"), "05/01/2024");
  EXPECT_EQ(ToText(evening, "D"), "Wednesday, 01 May 2024");
  EXPECT_EQ(ToText(evening, "MMMM"), "May");
  // Midnight is hour 12 on the twelve-hour clock, and a single t writes just the first letter of
  // AM.
  EXPECT_EQ(ToText(DateTime(2021, 9, 5, 0, 7, 9), "MMM d yy h:m:s t"), "Sep 5 21 12:7:9 A");
  EXPECT_EQ(ToText(evening, "yyyy-MM-dd-HH-mm-ss-ffff"), "2024-05-01-18-03-00-0000");
  EXPECT_EQ(ToText(evening, "hh-mm-ss-tt"), "06-03-00-PM");
}

TEST(DateTime, PacksTicksAndKindIntoOneNumber) {
  for (const auto& [kind, packed] :
       {std::pair(Kind::Unspecified, 0x8D78E4D8B7C0000), {Kind::Utc, 0x48D78E4D8B7C0000}}) {
    // The kind sits in the top two bits above the ticks: UTC adds 1 << 62, which turns the leading
    // 0x08 into 0x48.
    const DateTime newYear = DateTime(2020, 1, 1).As(kind);
    EXPECT_EQ(newYear.ToPacked(), packed);
    EXPECT_EQ(DateTime::FromPacked(packed), newYear);
    EXPECT_EQ(DateTime::FromPacked(packed)->GetKind(), kind);
  }
  const DateTime local = DateTime(2020, 7, 1, 12).As(Kind::Local);
  // A local time is packed as its UTC ticks. The sum is done unsigned because 2 << 62 lands in the
  // sign bit.
  EXPECT_EQ(std::uint64_t(local.ToPacked()), std::uint64_t(local.ToUtc().Ticks()) | std::uint64_t(2) << 62);
  EXPECT_EQ(DateTime::FromPacked(local.ToPacked()), local);
  EXPECT_EQ(DateTime::FromPacked(-1), std::nullopt);
}

TEST(DateTime, CountsUnixMilliseconds) {
  const DateTime epoch = DateTime::FromUnixMilliseconds(0);
  EXPECT_EQ(ToText(epoch), "01/01/1970 00:00:00");
  EXPECT_EQ(epoch.GetKind(), Kind::Utc);
  // 5000 ticks are half a millisecond, and -0.5 becomes 0 rather than -1.
  EXPECT_EQ((epoch - TimeSpan(5000)).ToUnixMilliseconds(), 0);
  EXPECT_EQ(DateTime::FromUnixMilliseconds(-1500).ToUnixMilliseconds(), -1500);
  // Values outside the years 1 to 9999 stop at the nearest end instead of wrapping round.
  EXPECT_EQ(DateTime::FromUnixMilliseconds(INT64_MAX).Year(), 9999);
  EXPECT_EQ(DateTime::FromUnixMilliseconds(INT64_MIN), DateTime::Earliest());
  EXPECT_EQ(DateTime::Latest() + TimeSpan(INT64_MAX), DateTime::Latest());
}

TEST(DateTime, ChangesBetweenUtcAndLocal) {
  // POSIX reverses the sign, so -1 means one hour ahead of UTC; summer time adds another.
  const DeviceTimeZone berlin("CET-1CEST,M3.5.0,M10.5.0/3");
  const DateTime summer(2024, 7, 1, 12, 0, 0, Kind::Utc), winter(2024, 1, 1, 12, 0, 0, Kind::Utc);
  EXPECT_EQ(summer.ToLocal().Hour(), 14);
  EXPECT_EQ(winter.ToLocal().Hour(), 13);
  EXPECT_EQ(summer.ToLocal().ToUtc(), summer);
  // An unspecified time is taken as local: 12:00 in winter is 11:00 UTC.
  EXPECT_EQ(winter.As(Kind::Unspecified).ToUtc().Hour(), 11);
  EXPECT_EQ(DateTime::Earliest().ToUtc(), DateTime::Earliest());
}

TEST(TimeSpan, HasPartsAndTotals) {
  const auto span = FromText<TimeSpan>("1.05:00:00.25");
  ASSERT_TRUE(span);
  EXPECT_EQ(span->Days(), 1);
  EXPECT_EQ(span->Hours(), 5);
  // Hours is what remains after whole days, while TotalHours counts them too: 24 + 5 = 29, plus a
  // fraction that the cast drops.
  EXPECT_EQ(int(span->TotalHours()), 29);
  EXPECT_EQ(ToText(*span), "1.05:00:00.2500000");
  EXPECT_EQ(FromText<TimeSpan>("00:30"), TimeSpan::FromMinutes(30));
  EXPECT_EQ(ToText(-TimeSpan(0, 1, 5)), "-00:01:05");
  for (const char* text : {"", "30", "24:00", "00:60", "1.2.3", "99999999999.00:00", "00:30 x"}) {
    EXPECT_FALSE(FromText<TimeSpan>(text)) << text;
  }
}
