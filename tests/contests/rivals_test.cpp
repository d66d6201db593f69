// How company plays, without a connection.
#include <gmock/gmock.h>

#include "Paths.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Company.h"
#include "match/CompanySwing.h"
#include "play/Shots.h"

namespace {

constexpr std::int64_t kStart = 1'767'610'800'000;  // a Monday in January 2026, at eleven

struct Rivals : testing::Test {
  World world{sourceFolder / "sample"};
  Courses courses{sourceFolder / "sample/server/courses", {}};
  Player& company = *world.FindByName("Tamsin");
  const Fields none;
  GameCall call{.world = world, .courses = courses, .player = &company, .parameters = none};

  // The hour decides about winds and errors.
  Round& Begin(int hour) {
    const TimeOf now(kStart + hour * 3'600'000);
    world.isLasting = true;
    CallAs(world, courses, company, "", GameSetup, {{"Name", "Type=1;Mode=1;CourseId=LARK;NumOfHoles=full_18"}});
    return *company.round;
  }
  const Round& Play(int hour) {
    Round& round = Begin(hour);
    pugi::xml_document answers;
    while (!round.IsComplete()) {
      PlayStroke(call, round, ChooseSwing(call, round, SkillOf(company)), answers.append_child("e"));
    }
    return round;
  }
};

}  // namespace

TEST_F(Rivals, PlayAsWellAsTheirAverageSays) {
  constexpr int kRounds = 6, kPar = 72;
  struct Case {
    double average;
    const char* tier;  // whose tees, pins, greens and winds they play
  };
  for (const auto& [average, tier] :
       {Case{66, "Master"}, {74, "Pro"}, {82, "Amateur"}, {90, "Amateur"}, {99, "Hack"}}) {
    SCOPED_TRACE(average);
    Set(company.profile.first_child(), "TierName", tier);
    Set(company.profile.first_child(), "AverageScore", average);
    int overPar = 0, mostStrokes = 0, missedFromSixFeet = 0;
    for (int hour = 0; hour < kRounds; ++hour) {
      for (const HoleCard& card : Play(hour).cards) {
        overPar += card.strokes - card.par;
        mostStrokes = std::max(mostStrokes, card.strokes);
        for (std::size_t i = 1; i < card.shots.size(); ++i) {
          missedFromSixFeet += card.shots[i].IsPutt() && !card.shots[i].isHoled && card.shots[i - 1].toPin < 6;
        }
      }
    }
    EXPECT_NEAR(kPar + 1.0 * overPar / kRounds, average, 3);
    EXPECT_LT(mostStrokes, 12);
    EXPECT_GT(missedFromSixFeet, 0);
  }
}

// From the same places beside the greens, with the best that the meter allows.
TEST_F(Rivals, FindSandHarderThanGrass) {
  Round& round = Begin(0);
  const auto missFrom = [&](Surface ground) {
    double sum = 0;
    for (int spot = 0; spot < 90; ++spot) {
      round.current = static_cast<std::size_t>(spot % 3);
      const Hole& hole = HoleOf(call, round);
      const Vec2 pin = PinOf(hole, round.Card().pinId), ball = pin + WayOf(spot * 2.4) * (40 + spot);
      round.lie = {OnGround(hole, ball), ground};
      const Strike strike = StrikeOf(SwingTowards(call, round, pin), "", {}, round.lie, world.data);
      sum += std::abs(std::remainder(strike.heading - HeadingOf(pin - ball), 2 * M_PI));
    }
    return sum;
  };
  EXPECT_GT(missFrom(Surface::Sand), 2 * missFrom(Surface::Fairway));
}
