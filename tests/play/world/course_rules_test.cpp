/*
 * Checks how CourseLogic picks flags, tee markers, tee names, distances and the courses on offer,
 * using hand-made data instead of a loaded round. The fixture installs a game with the one hole H1
 * as the active session, since calls such as FindTeeCode take no session and depend on that shared
 * one. Tests add data step by step and ask again, so the order of assignments matters.
 */
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "net/api/game/GetCourseListRequest.h"
#include "net/transport/ClientSession.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/CourseSelectLogic.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
struct CourseRules : testing::Test {
  World world;
  const std::shared_ptr<GameSession> game = std::make_shared<GameSession>();
  const std::shared_ptr<HoleSession> hole = std::make_shared<HoleSession>();
  const std::shared_ptr<HoleDef> holeDef = std::make_shared<HoleDef>();

  CourseRules() {
    hole->id = "H1";
    hole->holeDef = holeDef;
    game->holeSessions = {hole};
    ClientSession::Instance().activeGameSession = game;
  }
};
}  // namespace

TEST_F(CourseRules, MostSpecificFlagAndTeeMarkersAreUsed) {
  EXPECT_EQ(CourseLogic::GetFlagAssetId(*game), "Default");
  EXPECT_EQ(CourseLogic::GetTeeMarkerAssetId(game.get()), "");

  const auto course = std::make_shared<CourseDef>();
  // The entries for another hole or group carry "wrong" as decoys. The H1 entry matches but has no
  // asset ids yet, so the lookup must fall through to less specific values until the loops fill
  // it.
  course->assetOverrides = {{"H0", "wrong", "wrong"}, {"H1"}};
  course->tournamentGroupFlagOverrides = {{"", "wrong"}, {"G"}};
  game->courseDef = course;
  game->tournamentGroupId = "G";
  int step = 0;
  // Goes from the weakest source to the strongest without clearing the earlier ones: with 1 on the
  // course, 2 on the hole definition and 3 in the H1 override, the answer must be 3.
  for (std::string* id : {&course->flagId, &holeDef->holeData.flagId, &course->assetOverrides[1].flagId,
                          &course->tournamentGroupFlagOverrides[1].flagId, &game->flagAssetId, &hole->flagImage}) {
    *id = std::to_string(++step);
    EXPECT_EQ(CourseLogic::GetFlagAssetId(*game), *id);
  }
  for (std::string* id :
       {&course->teeMarkerId, &course->assetOverrides[1].teeMarkerId, &game->teeMarkerAssetId, &hole->teeMarkers}) {
    *id = std::to_string(++step);
    EXPECT_EQ(CourseLogic::GetTeeMarkerAssetId(game.get()), *id);
  }
}

TEST_F(CourseRules, ResolvesTeeCodesNamesAndDistances) {
  game->teeCodes = {{"a", "T1", 1}, {"b", "T2", 1}, {"a", "T1", 2}, {"b", "T3", 2}};
  game->teeNodes = {{.id = "T1", .name = "Champion"}, {.id = "T2", .name = "blue"}};
  EXPECT_EQ(CourseLogic::FindTeeCode("b"), "T2");
  EXPECT_THROW(CourseLogic::FindTeeCode("b", 3), std::out_of_range);
  EXPECT_FALSE(CourseLogic::HasCustomTees("b"));
  game->tournamentId = "cup";
  // Within a tournament, b counts as custom because its two entries name different tees, T2 and
  // T3; a has T1 in both.
  EXPECT_TRUE(CourseLogic::HasCustomTees("b"));
  EXPECT_FALSE(CourseLogic::HasCustomTees("a"));
  EXPECT_EQ(CourseLogic::TeeColorToName("T1"), "CHAMPIONSHIP TEE");
  EXPECT_EQ(CourseLogic::TeeColorToName("T2"), "BLUE TEE");

  holeDef->holeData.teeDefs = {{.id = "T1", .distance = 160}};
  holeDef->renderObjectPositions = {{"T1", {0, 0, 90}}, {"P", {0, 451.4f, 0}}};
  EXPECT_EQ(CourseLogic::GetScorecardDistance(*hole, "T1", "P"), 160);
  holeDef->holeData.par = 3;
  // On a par 3 the distance is measured between the two positions without the third coordinate:
  // 451.4 feet are 150.5 yards, reported as 150, whereas including the 90 would give 153. An
  // unknown pin falls back to the tee's fixed 160.
  EXPECT_EQ(CourseLogic::GetScorecardDistance(*hole, "T1", "P"), 150);
  EXPECT_EQ(CourseLogic::GetScorecardDistance(*hole, "T1", "unknown"), 160);
  OptionsLogic::Options().unitMeasurement.Set(OptionsLogic::Unit::Metric);
  EXPECT_EQ(CourseLogic::GetScorecardDistance(*hole, "T1", "P"), 137);
}

TEST_F(CourseRules, FiltersAndOrdersTheOfferedCourses) {
  CourseConfig::Instance() = ParseXml<CourseConfig>(R"(<courses>
    <course courseId="C" unlocksAtLevel="9" useInMatchPlay="true"><stroke id="C"><front9/></stroke></course>
    <course courseId="B" useInMatchPlay="true"><stroke id="B"><front9 visibility="SkyTrak"/><random1/></stroke></course>
    <course courseId="A_DR_1" useInMatchPlay="true"/><course courseId="A"/></courses>)");
  std::string order;
  for (const auto* course : CourseLogic::OrderedListOfCourses()) order += course->courseId + " ";
  // C stands first in the XML but needs level 9 and moves to the end; the other three keep their
  // order from the XML, which is not alphabetical.
  EXPECT_EQ(order, "B A_DR_1 A C ");
  const auto matches = CourseLogic::FilteredMatchPlayCourses({{"C"}, {"A_DR_1"}, {"unknown"}, {"A"}, {"B"}});
  ASSERT_EQ(matches.size(), 2u);
  EXPECT_EQ(matches[1].courseUnlockLevel, 9);

  const CourseConfig::Course& front = CourseConfig::Instance().course[0];
  EXPECT_TRUE(CourseSelectLogic::HasVisibleStrokePlay(front));
  EXPECT_FALSE(CourseSelectLogic::HasVisibleStrokePlay(CourseConfig::Instance().course[1]));
  // C lists just front9, so random3 does not come from its XML but is added for Practice; Ranked
  // is left with a single group.
  EXPECT_EQ(front.strokePlay.GetStrokePlayGroups(GameMode::Practice).back().first, "random3");
  EXPECT_EQ(front.strokePlay.GetStrokePlayGroups(GameMode::Ranked).size(), 1u);
  EXPECT_THROW(front.GetHoleGroups(GameType::MatchPlay, "B"), std::invalid_argument);
}
