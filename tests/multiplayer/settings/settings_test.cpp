/*
 * Plays through the settings screen as host and as guest and compares three things: the rows
 * shown, the shared data, and the two game identifiers left when the screen ends. The first test
 * goes round the three game modes, so its later steps depend on the choices made earlier. The
 * others look at what a guest leaves open and at the holes each course offers.
 */
#include "core/strings/StringTable.h"
#include "multiplayer/settings/SettingsTest.h"

TEST_F(SettingsTest, AHostChoosesTheConditionsUnlessTheModeDoes) {
  Open(GameType::MatchPlay, PlayerMode::Host);
  Look("lobby-settings");
  Turn("011_Hole Locations", 2);
  Turn("014_Wind Speed", 2);
  Turn("024_ApparelBonus");
  EXPECT_EQ(Chosen("011_Hole Locations") + Chosen("014_Wind Speed"), "HardHigh");

  Turn("001_GameMode");
  Look("lobby-challenge");
  EXPECT_EQ(Chosen("011_Hole Locations"), "(hidden)");
  EXPECT_FALSE(CanCreate()) << "nothing is at stake yet";
  // The last wager has twenty digits and fits no 64-bit integer; it has to leave the button
  // disabled like the other two.
  for (const char* wager : {"9", "100000", "99999999999999999999"}) {
    TypeWager(wager);
    EXPECT_FALSE(CanCreate()) << wager;
  }
  TypeWager("200");
  EXPECT_TRUE(CanCreate());
  EXPECT_EQ(data->wager, 200);
  EXPECT_EQ(Amounts(), "200 - 40 = 160");
  Look("lobby-wager");
  // One credit less than the wager of 200. The button still works, but the screen refuses and
  // stays open.
  PlayerLogic::SetCreditBalance(199);
  Click("ButtonCreateGame");
  AwaitText("Not enough credits");
  CloseDialog();

  Turn("001_GameMode");
  Look("lobby-scored");
  EXPECT_FALSE(Seen("010_Wager"));
  EXPECT_EQ(Chosen("022_Player Rank") + Chosen("024_ApparelBonus"), "HackOff")
      << "only challenges should exclude beginners";
  Turn("022_Player Rank", 2);
  Turn("001_GameMode");
  EXPECT_EQ(Chosen("011_Hole Locations") + Chosen("014_Wind Speed"), "HardHigh") << "as the host has left them";
  // The modes go round in a circle of three, so two turns skip the challenge and reach the scored
  // game again.
  Turn("001_GameMode", 2);
  EXPECT_EQ(Chosen("022_Player Rank"), "Pro");
  EXPECT_EQ(data->wager, 0);
  const auto& ranked = *CourseDifficulties::Instance().GetRankedTierDefaultsForTier(Me().tier);
  EXPECT_EQ(Chosen("011_Hole Locations"), ranked.pin);
  EXPECT_EQ(EnumConverter::StringToGreenSpeed(Chosen("013_Green Speed")), ranked.greenSpeed);
  Click("ButtonCreateGame");
  AwaitEnd(screen);

  EXPECT_EQ(screen->result, GameModeSettingsCommand::CommandResult::Create);
  EXPECT_EQ(data->savedHoleLocation, ranked.pin);
  EXPECT_EQ(data->SavedTeeLocationToTeeId(), ranked.tee);
  EXPECT_EQ(data->SavedWindSpeedId(), ranked.wind);
  const MpGameIdentifier &game = *data->gameIdentifier, &search = *data->searchIdentifier;
  EXPECT_TRUE(game.gameMode == GameMode::Ranked && !game.challenge && !game.isMobileClient);
  EXPECT_EQ(game.courseId, data->selectedCourse->strokePlay.id);
  EXPECT_EQ(search.courseId, "") << "a random course should not restrict the search";
  EXPECT_EQ(game.maxPlayers, 2);
}

TEST_F(SettingsTest, UnchosenGuestSettingsMatchAnyGame) {
  Open(GameType::StrokePlay, PlayerMode::Guest);
  Look("lobby-search");
  EXPECT_FALSE(Row("011_Hole Locations"));
  EXPECT_EQ(Chosen("002_Holes") + Chosen("022_Shot Timer") + Chosen("023_Timeouts"), "AnyAnyAny");
  Click("ButtonCreateGame");
  AwaitEnd(screen);
  const MpGameIdentifier &game = *data->gameIdentifier, &search = *data->searchIdentifier;
  // What is searched for and what would be created differ: the search leaves open what was not
  // chosen, while the player's own game gets 90 and 2.
  EXPECT_TRUE(search.holeGroup == MpGameIdentifier::HoleGroup::Any && !search.shotTimeout && !search.shotTimeoutCount);
  EXPECT_EQ(*game.shotTimeout, 90);
  EXPECT_EQ(*game.shotTimeoutCount, 2);
  EXPECT_NE(data->SavedTeeLocationToTeeId(), "") << "the player may become the host";
}

TEST_F(SettingsTest, AnotherCourseHasOtherHoles) {
  Open(GameType::MatchPlay, PlayerMode::Host);
  Turn("002_Holes", 2);
  EXPECT_EQ(Chosen("002_Holes"), "All 18");
  const auto* drawn = data->selectedCourse;
  ASSERT_TRUE(drawn && data->randomCourseSelected);
  EXPECT_TRUE(drawn->strokePlay.full18) << "the random course should have 18 holes";
  Click("ButtonCourse");
  Await<GameModeCourseEntry>();
  Look("lobby-courses");
  PressBack();
  // Comparing the pointer too shows that going back has not drawn another random course.
  EXPECT_TRUE(data->selectedCourse == drawn && data->randomCourseSelected);

  for (const char* tile : {"ButtonCourse01", "ButtonCourse02", "ButtonCourse01"}) {  // one course has a single choice
    Click("ButtonCourse");
    Pass(1);
    Click(tile);
    Pass(1);
    EXPECT_FALSE(data->randomCourseSelected);
    Turn("002_Holes", 10);
    const auto groups = data->selectedCourse->strokePlay.GetMatchPlayGroups();
    std::set<std::string> offered, expected;
    // One reading more than there are groups: with three groups the fourth reading repeats the
    // first, and an extra choice would show up in the set.
    for (std::size_t i = 0; i <= groups.size(); ++i, Turn("002_Holes")) offered.insert(Chosen("002_Holes"));
    for (const auto& [key, group] : groups) expected.insert(StringTable::GetExpandedString("Course." + NameOf(group)));
    EXPECT_EQ(offered, expected) << data->selectedCourse->courseId;
  }
  Look("lobby-course");
}
