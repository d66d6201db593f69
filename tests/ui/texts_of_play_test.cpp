/*
 * Checks the short texts that PanelLogic makes for play: scores against par, shot labels,
 * ordinals, lies, names of green speeds and closing times. PlayTexts builds a game with one player
 * and makes it the active one, because PanelLogic takes no game as an argument and finds it
 * through ClientSession. The tests change that game, the surfaces, the course difficulties or the
 * clock, and compare the resulting texts. Several of these are shared by the whole process, so a
 * test has to set the ones it depends on.
 */
#include <gtest/gtest.h>

#include "core/strings/StringTable.h"
#include "engine/object/World.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/CourseDifficulties.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "ui/PanelLogic.h"

namespace {
struct PlayTexts : testing::Test {
  World world;
  std::shared_ptr<GameSession> game = std::make_shared<GameSession>();
  std::shared_ptr<PlayerGameSession> player = std::make_shared<PlayerGameSession>();

  PlayTexts() {
    // The language is global, and the test of the lies leaves it at German, so it is set anew for
    // each test.
    StringTable::SetLanguageByCode("en");
    game->activePlayerGameSession = player;
    player->shotParameters = std::make_shared<ShotParameters>();
    ClientSession::Instance().activeGameSession = game;
  }
  // Puts the surface and depth into the active player's shot, from where LieMessage reads them.
  std::string Lie(const char* surface, float depth) {
    player->shotParameters->startSurfaceId = surface;
    player->shotParameters->startSurfaceDepth = depth;
    return PanelLogic::LieMessage();
  }
};
}  // namespace

TEST_F(PlayTexts, TheScoreCountsHolesUpToTheFirstGap) {
  const auto parFour = std::make_shared<const HoleDef>(HoleDef{{.par = 4}});
  for (const auto& [score, isComplete] : {std::pair(5, true), {0, false}, {2, true}}) {
    player->holeSessions.push_back({.isComplete = isComplete, .score = score});
    game->holeSessions.push_back(std::make_shared<HoleSession>());
    game->holeSessions.back()->holeDef = parFour;
  }
  // Only the first hole counts: 5 strokes on a par 4 make 1 over. The third hole is complete too,
  // but comes after the unfinished second.
  EXPECT_EQ(PanelLogic::GetOverUnderScore(), 1);
  player->holeSessions[1] = {.isComplete = true, .score = 2};
  // With the gap closed all three holes count: 1 - 2 - 2 = -3.
  EXPECT_EQ(PanelLogic::GetOverUnderScore(), -3);
  EXPECT_EQ(PanelLogic::ConvertOverUnderScore(-3), "-3");
  EXPECT_EQ(PanelLogic::ConvertOverUnderScore(3), "+3");
  EXPECT_EQ(PanelLogic::ConvertOverUnderScore(0), "E");
}

TEST_F(PlayTexts, PartnersHaveTheScoreOfTheirBall) {
  game->gameType = GameType::AlternateShot;
  game->holeSessions.push_back(std::make_shared<HoleSession>());
  game->holeSessions.back()->holeDef = std::make_shared<const HoleDef>(HoleDef{{.par = 4}});
  player->player = std::make_shared<Player>();
  player->player->userId = "ann";
  // The player's own session stays incomplete. The score has to come from the team whose list of
  // users contains "ann", and 6 strokes on a par 4 make 2 over.
  player->holeSessions.resize(1);  // the partner has holed out
  const auto team = std::make_shared<TeamGameSession>();
  team->teammateUserIds = {"bob", "ann"};
  team->holeSessions = {{.isComplete = true, .score = 6}};
  game->AddTeamGameSession(team);
  EXPECT_EQ(PanelLogic::GetOverUnderScore(), 2);
}

TEST_F(PlayTexts, ShotLabelNamesThePossibleScore) {
  // The first number is the shot about to be played and the second is par: holing the 5th shot on
  // a par 4 is a bogey.
  EXPECT_EQ(PanelLogic::ConvertShotNumber(5, 4), "FOR BOGEY");
  EXPECT_EQ(PanelLogic::ConvertShotNumber(4, 4), "FOR PAR");
  EXPECT_EQ(PanelLogic::ConvertShotNumber(3, 4), "FOR BIRDIE");
  // Shots too far from par for a name get an ordinal instead.
  EXPECT_EQ(PanelLogic::ConvertShotNumber(1, 4), "1ST SHOT");
  EXPECT_EQ(PanelLogic::ConvertShotNumber(7, 4), "7TH SHOT");
  // Scores of a skill challenge are kept in hundredths.
  EXPECT_EQ(PanelLogic::GetScoreString(GameType::SkillChallenge, 12345), "123.45");
  EXPECT_EQ(PanelLogic::GetSkillChallengePenaltyString(0), "");
  // 150 hundredths are 1.5, and the text shows the whole part only.
  EXPECT_EQ(PanelLogic::GetSkillChallengePenaltyString(150), "+1");
}

// The last digit decides, except after a ten: 21 and 101 take "st", but 11, 13 and 112 take "th".
TEST_F(PlayTexts, PlacesHaveTheRightOrdinalSuffix) {
  for (const auto& [place, ending] : std::vector<std::pair<int, const char*>>{{1, "st"},
                                                                              {2, "nd"},
                                                                              {3, "rd"},
                                                                              {4, "th"},
                                                                              {11, "th"},
                                                                              {13, "th"},
                                                                              {21, "st"},
                                                                              {101, "st"},
                                                                              {112, "th"},
                                                                              {0, "th"}}) {
    EXPECT_EQ(PanelLogic::PlacementSuffix(place), ending) << place;
  }
}

TEST_F(PlayTexts, TheLieTellsHowDeepTheBallLies) {
  SurfaceDef green, rough, mulch;
  green.id = green.surfaceGameParams.surfaceClass = green.surfaceGameParams.lieLabel = "Green";
  rough.id = rough.surfaceGameParams.surfaceClass = rough.surfaceGameParams.lieLabel = "Rough";
  mulch.id = mulch.surfaceGameParams.surfaceClass = mulch.surfaceGameParams.lieLabel = "Mulch";
  // Replaces the whole repository, so "Moon" below is an unknown surface and gives an empty text.
  SurfaceDefRepository::Replace({green, rough, mulch});
  EXPECT_EQ(Lie("Green", 50), "GREEN");
  // The range isn't simply the one around the depth: 50 gives 15-20% on this surface.
  EXPECT_EQ(Lie("Mulch", 50), "MULCH | 15-20% LIE");
  EXPECT_EQ(Lie("Rough", 2.5F), "ROUGH | 2-5% LIE");
  EXPECT_EQ(Lie("Rough", 7.5F), "ROUGH | 5-10% LIE");
  // The bands overlap, and the limit between 30-35 and 30-40 lies between these two depths.
  // Rounded to whole numbers they are 30 and 31.
  EXPECT_EQ(Lie("Rough", 30.4F), "ROUGH | 30-35% LIE");
  EXPECT_EQ(Lie("Rough", 30.6F), "ROUGH | 30-40% LIE");
  // A depth beyond the bands leaves just the name of the surface.
  EXPECT_EQ(Lie("Rough", 120), "ROUGH");
  EXPECT_EQ(Lie("Moon", 1), "");
  StringTable::SetLanguageByCode("de");
  EXPECT_EQ(Lie("Green", 50), "GRÜN");
  EXPECT_EQ(Lie("Rough", 7.5F), "ROUGH | 5-10 % TIEF");
  EXPECT_EQ(Lie("Mulch", 50), "MULCH | 15-20 % TIEF") << "a surface without a translation should keep its name";
}

TEST_F(PlayTexts, GreensHaveTheNameOfTheNearestSpeed) {
  CourseDifficulties::Instance().greenSpeeds = {{.id = "Fast", .speed = 9}, {.id = "Slow", .speed = 7}};
  // 8.9 is 0.1 away from Fast and 1.9 away from Slow. The flag adds the speed itself to the name.
  EXPECT_EQ(PanelLogic::ConvertGreenSpeedToString(8.9F, true), "Fast 8.9");
  EXPECT_EQ(PanelLogic::ConvertGreenSpeedToString(8, false), "Slow");  // equally near, so the slower speed wins
  // Speeds far outside the list aren't given the nearest name. 5 is 2 below the slowest entry and
  // gets a name from the string table.
  EXPECT_EQ(PanelLogic::ConvertGreenSpeedToString(5, false), StringTable::GetString("greenSpeedVerySlow"));
  EXPECT_EQ(PanelLogic::ConvertGreenSpeedToString(3.5F, false), StringTable::GetString("greenSpeedUltraSlow"));
  EXPECT_EQ(PanelLogic::ConvertGreenSpeedToString(50, false), StringTable::GetString("greenSpeedInsanelyFast"));
}

TEST_F(PlayTexts, WeeklyClosingTimeIsAlwaysInTheFuture) {
  using enum DateTime::Day;
  Clock::SetByHand(DateTime(2026, 5, 6, 18, 20).Ticks());  // a Wednesday
  const auto closing = [](DateTime::Day day, int hour) {
    return ToText(PanelLogic::GetDateTimeClosing(day, hour), "dd HH:mm");
  };
  EXPECT_EQ(closing(Wednesday, 19), "06 19:00");
  // 18:00 passed twenty minutes ago, so the next closing is a week later.
  EXPECT_EQ(closing(Wednesday, 18), "13 18:00");
  EXPECT_EQ(closing(Tuesday, 23), "12 23:00");
  // An hour that is too large is limited to 23.
  EXPECT_EQ(closing(Thursday, 99), "07 23:00");
  // From the 6th at 18:20 to Monday the 11th at 06:00 it is 4 days, 11 hours and 40 minutes.
  EXPECT_EQ(PanelLogic::CalculateTimeLeftText(), "4D 11H 40M");  // Monday at six
}
