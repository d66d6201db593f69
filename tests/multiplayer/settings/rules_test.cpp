/*
 * Checks the money rules and the lookup of tee and pin ids without a server or a screen. The
 * amounts are set in the fixture and reach GameModeLogic through the client session once
 * TellAmounts has run; the course data is written out in the test.
 */
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "multiplayer/settings/GameModeChallengeValues.h"
#include "multiplayer/settings/GameModeData.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "net/transport/ClientSession.h"

using HoleGroup = MpGameIdentifier::HoleGroup;

struct GameModeRules : testing::Test {
  World world;
  GetChallengeValuesResponse amounts;

  void TellAmounts() {
    ClientSession::Instance().challengeValues = std::make_shared<GameModeChallengeValues>();
    ClientSession::Instance().challengeValues->SetChallengeValues(amounts);
  }
};

TEST_F(GameModeRules, ChallengeFeeDependsOnGameTypeAndWager) {
  EXPECT_EQ(GameModeLogic::MaxWagerAmount(GameType::MatchPlay), 0) << "before the amounts are here";
  EXPECT_EQ(GameModeLogic::WagerFee(GameType::MatchPlay, 100), 0);
  amounts.challengeRateTaken = 10;
  amounts.challengeMinAmountTaken = 5;
  amounts.challengeMaxAmountTaken = 50;
  amounts.skinsChallengeFee10Through49 = 4;
  TellAmounts();
  // The rate is ten percent, kept between 5 and 50: 30 gives 3 and is raised to 5, 200 gives 20,
  // and 1000 gives 100 and is cut to 50.
  for (const auto& [wager, fee] : {std::pair(30, 5), std::pair(200, 20), std::pair(1000, 50)}) {
    EXPECT_EQ(GameModeLogic::WagerFee(GameType::MatchPlay, wager), fee) << wager;
  }
  EXPECT_EQ(GameModeLogic::CreditsNeededToPlay(GameType::MatchPlay, HoleGroup::Front9, 200), 200);
  // In skins the wager counts per hole and the fee comes on top, so nine holes at 20 need 184. The
  // match play fee above is not added to the 200.
  EXPECT_EQ(GameModeLogic::CreditsNeededToPlay(GameType::Skins, HoleGroup::Front9, 20), 4 + 9 * 20);
  EXPECT_THROW(GameModeLogic::CreditsNeededToPlay(GameType::Skins, HoleGroup::Any, 20), std::invalid_argument);
}

TEST_F(GameModeRules, ConditionsAreFoundByTheirNames) {
  CourseConfig::Course course;
  course.strokePlay.id = "LARK";
  GameModeData data;
  data.savedHoleLocation = "Hard";
  EXPECT_EQ(data.SavedHoleLocationToPinId(), "Easy") << "without a course";
  data.courseData.push_back({.courseId = "LARK",
                             .teeNodes = {{.id = "1", .name = "Back", .difficulty = "Hard"},
                                          {.id = "2", .name = "Forward", .difficulty = "Easy"}},
                             .pins = {{"E", "Easy"}, {"H", "Hard"}}});
  data.selectedCourse = &course;
  EXPECT_EQ(data.SavedHoleLocationToPinId(), "H");
  data.savedTeeLocation = data.FindTeeText("Easy");
  EXPECT_EQ(data.savedTeeLocation, "Forward (Easy)");
  EXPECT_EQ(data.SavedTeeLocationToTeeId(), "2");
  // No tee has this text, so the id stays empty.
  data.savedTeeLocation = "Medium";
  EXPECT_EQ(data.SavedTeeLocationToTeeId(), "");
}
