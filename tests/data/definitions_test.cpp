/*
 * Checks the rules that apply once configuration XML has been parsed: filled-in defaults, lookups
 * by id, refused input and progress bits. Three tests parse a small document and query the result
 * directly. The GameLogic and FTEProgression tests instead install the parsed definition in shared
 * state and then ask static functions that read it. Both create a World first, and the latter also
 * needs an active Player in ClientSession.
 */
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "net/records/SavedGame.h"
#include "net/transport/ClientSession.h"
#include "play/world/CourseConfig.h"
#include "play/world/CoverageDef.h"
#include "progression/XpConfig.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"
#include "tutorial/state/FTEProgression.h"

TEST(XpConfig, DaysThatAreNotListedAreFilledIn) {
  const auto config = ParseXml<XpConfig>(
      "<xp><consecutiveXp><days defaultMultiplier='1' defaultStreakMultiplier='5' defaultBaseXp='50'>"
      "<day dayNr='7' baseXp='100' baseMultiplier='2' streakMultiplier='10'/></days></consecutiveXp></xp>");
  // Starts at day 4 and returns four days, 4 to 7.
  const auto days = config.GetConsecutiveDayBonusRange(4, 4);
  ASSERT_EQ(days.size(), 4U);
  // Day 4 is not listed and uses the defaults: 50 * 1 + 5 * 4 = 70. Day 7 has its own values: 100
  // * 2 + 10 * 7 = 270. The base multiplier does not apply to the streak part.
  EXPECT_EQ(days[0].StreakXP(), 70);
  EXPECT_EQ(days[3].StreakXP(), 270);
  // A day counts as a milestone by being listed, not by having a bonus.
  EXPECT_TRUE(config.IsMilestone(7) && !config.IsMilestone(4));
}

TEST(CourseConfig, CoursesAreFoundByTheirGames) {
  const auto config = ParseXml<CourseConfig>(
      "<courses><course courseId='A' comingSoon='true'><stroke id='AS'/></course>"
      "<course courseId='B'><stroke id='BS'/><challenges><challenge id='BC'/></challenges></course></courses>");
  // This lookup goes by the ids of a course's games, so challenge BC leads to course B. FindById
  // does not accept such an id.
  EXPECT_EQ(config.FindByCourseId("BC")->courseId, "B");
  EXPECT_EQ(config.FindById("BC"), nullptr);
  // AS is known, but its course is still marked as coming soon; C is not known at all.
  EXPECT_FALSE(config.IsTabletCourse("AS") || config.IsTabletCourse("C"));
  // An id in UUID form counts as a tablet course although the config does not list it.
  EXPECT_TRUE(config.IsTabletCourse("BS") && config.IsTabletCourse("0f8fad5b-d9cb-469f-a165-70867728950e"));
}

TEST(CoverageDef, ReadsCameraViews) {
  const std::string camera = "xPos='1' yPos='2' zPos='3' xRot='0' yRot='0' zRot='0.5' distance='900' centerProjX='667'";
  const auto views =
      ParseXml<CoverageDefConfig>(
          "<CoverageDefConfig><coverage id='a' tags='aerial,green' pinIds='1,2'><cameraPos " + camera +
          " centerProjY='375' label='Tee_x0020_A' forceMapAnchorXPos='7' forceMapAnchorYPos='8'/></coverage>"
          "<coverage id='b' enabled='false' pinIds=''><cameraPos " +
          camera + " centerProjY='1' forceMapAnchorXPos=''/></coverage></CoverageDefConfig>")
          .coverageDefs;
  ASSERT_EQ(views.size(), 2U);
  EXPECT_TRUE(views[0].IsAerial() && views[0].isEnabled && views[0].IsEnabledForPin("2"));
  // The escape _x0020_ stands for a space and is decoded on reading.
  EXPECT_EQ(views[0].cameraPos.label, "Tee A");
  EXPECT_EQ(views[0].cameraPos.forceMapOverride, Vector2(7, 8));
  EXPECT_FALSE(views[1].IsAerial() || views[1].isEnabled || views[1].IsEnabledForPin("2"));
  // An anchor attribute that is present but empty means no override, not the position 0.
  EXPECT_FALSE(views[1].cameraPos.forceMapOverride || views[1].teeMarker);
  // This coverage leaves out attributes that both views above supply, centerProjY among them.
  // Parsing then throws instead of using a default.
  EXPECT_THROW(ParseXml<CoverageDefConfig>("<CoverageDefConfig><coverage><cameraPos " + camera +
                                           "/></coverage></CoverageDefConfig>"),
               XmlParseException);
}

TEST(GameLogic, SavedMatchesOnUnknownCoursesAreHidden) {
  World world;
  CourseConfig::Instance() =
      ParseXml<CourseConfig>("<courses><course courseId='A'><stroke id='AS'/></course></courses>");
  SavedMultiplayerGame game;
  // The saved game's courseId holds the id of a stroke game, AS, and not that of the course, A.
  game.courseId = "AS";
  game.type = GameType::Skins;
  EXPECT_TRUE(GameLogic::IsSavedMpGameVisibleOnMobile(game));
  game.courseId = "B";
  EXPECT_FALSE(GameLogic::IsSavedMpGameVisibleOnMobile(game));
}

TEST(FTEProgression, StepsUpToTheCurrentStepAreComplete) {
  World world;
  const auto define = [](const std::string& steps) {
    FTEProgression::Initialize(
        ParseXml<FTEProgression::FTEProgressionDef>("<fteDefinition><mandatorySteps>" + steps +
                                                    "</mandatorySteps><modules><module id='31' name='M'/></modules>"
                                                    "</fteDefinition>"));
  };
  define("<step newIndex='0' name='FIRST'/><step newIndex='5' name='SECOND'/>");
  for (const char* refused : {"<step newIndex='64' name='SECOND'/>", "<step newIndex='-1' name='SECOND'/>", "",
                              "<step newIndex='1' name='SECOND'/><step newIndex='1' name='THIRD'/>",
                              "<step newIndex='1' name='SECOND'/><step newIndex='2' name='SECOND'/>"}) {
    // A refused definition must leave the previous one in place. The check for step 5 further down
    // relies on it, since only the first definition puts SECOND at 5.
    define(refused);
  }
  // Asked before this test has set an active player, so not even step 0 is complete.
  EXPECT_FALSE(FTEProgression::GetMandatoryCompleted(0));
  // The session and this variable share one Player, so the changes below are seen by
  // FTEProgression.
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  player->fteCurrentStep = "SECOND";
  // Module 31 is the top bit of a 32-bit mask, hence the unsigned 1.
  player->fteModuleProgress = 1U << 31;
  EXPECT_TRUE(FTEProgression::GetMandatoryCompleted(5));
  EXPECT_FALSE(FTEProgression::GetMandatoryCompleted(6));
  EXPECT_TRUE(FTEProgression::GetModularCompleted(31));
  EXPECT_EQ(FTEProgression::GetNameForModularIndex(31), "M");
  // This name is not among the defined steps, so no step counts as reached, not even index 0.
  player->fteCurrentStep = "NOT_STARTED";
  EXPECT_FALSE(FTEProgression::GetMandatoryCompleted(0));
}
