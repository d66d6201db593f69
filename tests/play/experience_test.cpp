/*
 * Checks the summary of experience points that follows a round. Most tests sign in, play a birdie
 * against the local server and watch the panel count, comparing its labels with the player's
 * record. Others skip the round: they put figures into the player's record, hand a reply to the
 * command, or build the rows directly. The player's record is already final while the panel still
 * counts, so it can serve as the expected end of the count.
 */
#include <gmock/gmock.h>

#include "engine/sound/SoundSource.h"
#include "engine/ui/controls/ProgressBar.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "play/RoundTest.h"
#include "player/experience/ExperienceMenuCommand.h"
#include "player/experience/ExperiencePointsPanel.h"
#include "player/experience/ExperienceText.h"
#include "player/experience/LevelBar.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
struct ExperienceSummary : RoundTest {
  // Takes three strokes on a par 4. The last one uses Swing instead of PlayShot, so that the
  // method returns as soon as the panel exists and the tests can watch the count from its
  // beginning.
  void PlayBirdie() {
    StartRound({.holes = "hole_1"});
    PlayShot("feet=200");
    PlayShot("feet=6");
    server.OrderShot("end=cup");
    Swing(0.5F);
    Await<ExperiencePointsPanel>();
  }
  static std::string Progress() { return ExperienceText(*PlayerLogic::CurrentPlayer()); }
  // Needs an open panel that contains the label, as neither is checked.
  std::string Shown(const char* name) {
    return Find<ExperiencePointsPanel>()->gameObject->FindByName(name)->Find<Label>()->Text();
  }
  // The label ("412 / 800") matches the bar, and the points needed for a level never change.
  void ExpectFiguresAgree() {
    int reached = 0, needed = 0;
    // Early in the count the label may be hidden or not hold two numbers yet, and then there is
    // nothing to compare.
    if (!Seen("progressLabel") || std::sscanf(Shown("progressLabel").c_str(), "%d / %d", &reached, &needed) < 2) return;
    // The label shows whole points, so the bar may be half a point away from it. The 0.6 leaves a
    // little room beyond that.
    EXPECT_NEAR(Seen("levelProgressBar")->Find<ProgressBar>()->Value(), double(reached) / needed, 0.6 / needed);
    // The first sight of a level stores its figure. After that, try_emplace leaves the entry alone
    // and returns it, so a later change is noticed.
    EXPECT_EQ(neededAt.try_emplace(Shown("currentLevelLabel"), needed).first->second, needed);
  }
  std::map<std::string, int> neededAt;
};
}  // namespace

TEST_F(ExperienceSummary, CountsARoundIntoTheNextLevel) {
  // This player is so close to the next level that one birdie is enough to reach it.
  StartClient("Drew", "almost15");
  GoHome();
  const int level = PlayerLogic::CurrentPlayer()->level;
  PlayBirdie();
  // As a condition of RunUntil, this compares the figures again and again during the count. A
  // failure also ends the wait, which would otherwise go on with wrong figures.
  const auto comes = [&](const char* name) {
    ExpectFiguresAgree();
    return HasFailure() || Seen(name);
  };
  RunUntil([&] { return comes("bannerParent"); });
  Pass(1);
  Photograph("experience-level");
  RunUntil([&] { return comes("Button_Continue"); });
  if (HasFailure()) return;
  Pass(1);
  Photograph("experience-end");
  EXPECT_EQ(Shown("currentLevelLabel"), std::to_string(level + 1));
  // The player's record has the old level's limits until the level-up event arrives.
  const Player& player = *PlayerLogic::CurrentPlayer();
  const int reached = player.experienceRequiredNextLevel;
  // The old level's upper limit is where the new level starts, and the new level is 800 points
  // long.
  EXPECT_EQ(Shown("progressLabel"), ExperienceText(player.experience, reached, reached + 800));
  EXPECT_FALSE(Seen("Button_Video")) << "there are no videos";
  EXPECT_THAT(Shown("awardNameLabel"), testing::Not(testing::IsEmpty()));
  const float atEnd = Seen("ExperienceEntry_03")->transform.Position().x;
  // The list has scrolled to its last entry, so there is nothing further to the right. Going left
  // must move the entries to the right.
  EXPECT_FALSE(Seen("Button_Right")->Find<Button>()->IsEnabled());
  Click("Button_Left");
  Pass(1);
  EXPECT_GT(Seen("ExperienceEntry_03")->transform.Position().x, atEnd + 0.1);
  Click("Button_Continue");
  RunUntil([&] { return !Find<ExperiencePointsPanel>(); });
}

TEST_F(ExperienceSummary, NamesWhatABoostAndAMembershipAdd) {
  StartClient("Mira", "member12");
  GoHome();
  const auto boost = New<PurchaseItemRequest>("JEX_XP_BOOST");
  Send(boost);
  ASSERT_EQ(boost->state, Request::State::Ok) << boost->apiErrorMessage;
  // Must be read before the round, because the points are added to the player's record when it
  // ends.
  const int before = PlayerLogic::CurrentPlayer()->experience;
  PlayBirdie();
  RunUntil([&] { return Seen("Button_Continue"); });
  Pass(1);
  Photograph("experience-bonuses");
  const auto rows = Find<ExperiencePointsPanel>()->gameObject->FindAllInChildren<ExperiencePointsEntry>();
  std::map<std::string, int> points;
  int sum = 0;
  for (const auto* row : rows) {
    const std::string name = row->gameObject->FindByName("awardNameLabel")->Find<Label>()->Text();
    // Cuts off the added figure, so that the name can serve as a key. Where there is no " +", find
    // returns npos and substr keeps the whole name.
    points[name.substr(0, name.find(" +"))] = row->value;
    // The last row is the total itself and must not be counted twice.
    if (row != rows.back()) sum += row->value;
  }
  EXPECT_GT(points["XP BOOST"], points["PLUS BONUS"]);
  // A missing row reads as 0 from the map, so this also proves that the row is there.
  EXPECT_GT(points["PLUS BONUS"], 0);
  EXPECT_EQ(sum, points["TOTAL"]);
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->experience - before, points["TOTAL"]);
}

TEST_F(ExperienceSummary, SkipEndsTheCountAndItsSoundAtOnce) {
  PlayBirdie();
  // The level bar owns a sound source only while it counts, which makes the sound a sign of the
  // count.
  const auto isCounting = [&] { return Find<LevelBar>()->gameObject->Find<SoundSource>() != nullptr; };
  RunUntil(isCounting);
  Click("Button_Skip");
  ASSERT_FALSE(HasFailure());
  // Nothing waits between the click and these checks, so the count must not run on to its end by
  // itself.
  EXPECT_TRUE(Seen("Button_Continue"));
  EXPECT_FALSE(isCounting());
  EXPECT_EQ(Shown("progressLabel"), Progress());
}

TEST_F(ExperienceSummary, TheBackKeyEndsTheCountAndGoesOn) {
  PlayBirdie();
  const auto isCounting = [&] { return Find<LevelBar>()->gameObject->Find<SoundSource>() != nullptr; };
  RunUntil(isCounting);
  // The first press only ends the count. The panel stays open until the second press.
  PressBack();
  ASSERT_FALSE(HasFailure());
  EXPECT_TRUE(Seen("Button_Continue") && !isCounting());
  PressBack();
  EXPECT_FALSE(Find<ExperiencePointsPanel>());
}

TEST_F(ExperienceSummary, StartsAtZeroWhenTheLevelHasAlreadyChanged) {
  GoHome();
  ASSERT_FALSE(HasFailure());
  Player& player = *PlayerLogic::CurrentPlayer();
  // Before the round the player had 6472 - 532 = 5940 points, which is below the 5950 where this
  // level starts. The count must therefore begin at 0 and not at -10, and it ends at 6472 - 5950 =
  // 522.
  player.experience = 6472;
  player.experienceRequiredThisLevel = 5950;
  player.experienceRequiredNextLevel = 6750;
  const auto panel = CreateExperiencePointsPanel();
  panel->Init({}, 532, {}, 0);
  EXPECT_EQ(Shown("progressLabel"), "0 / 800");
  RunUntil([&] { return Seen("Button_Continue"); });
  EXPECT_EQ(Shown("progressLabel"), "522 / 800");
}

TEST_F(ExperienceSummary, ARoundThatBroughtNothingShowsNothing) {
  GoHome();
  ASSERT_FALSE(HasFailure());
  const auto reply = std::make_shared<GetStatsInGameResponse>();
  // The entry belongs to the player but keeps its default figures, so it is the missing points
  // that end the command, and not a missing entry.
  reply->stats.emplace_back().ravorerUserId = PlayerLogic::CurrentPlayer()->userId;
  const auto summary = ExperienceMenuCommand::Create(nullptr, reply);
  summary->Run();
  EXPECT_FALSE(summary->IsRunning() || Find<ExperiencePointsPanel>());
}

TEST_F(ExperienceSummary, ListsSourcesInOrderAndLeavesChallengesOutOfTheTotal) {
  GoHome();
  PlayerStats stats;
  stats.experiencePointsEogChallenge = 50;
  stats.experiencePointsCompletion = 30;
  stats.experiencePointsAwards = 5;
  GameSession game;
  // The game type and the tournament together decide the title of the row for completion.
  game.gameType = GameType::SkillChallenge;
  game.tournamentId = "open";
  PlayerGameSession session;
  session.experiencePointStats = {.awards = 5, .challengeAccepted = 50, .completion = 30};
  std::vector<std::string> titles;
  const auto rows =
      ExperienceRowsOf(game, session, {{"NONE"}, {"SKILL_EAGLES", AwardLevel::Gold, 5}}, TotalExperience(stats));
  for (const ExperienceRow& row : rows) titles.push_back(row.title);
  EXPECT_THAT(titles, testing::ElementsAre("Gold award: EAGLES", "Challenge taken",
                                           "Closest to the hole: tournament play", "Total"));
  // 30 for completion and 5 for awards. The 50 for the challenge have a row but are not part of
  // the sum.
  EXPECT_EQ(rows.back().amount, 35);
}
