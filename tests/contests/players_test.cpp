#include <gmock/gmock.h>
#include <regex>

#include "Paths.h"
#include "store/Catalogue.h"
#include "world/ClubGoals.h"
#include "world/ClubRecords.h"
#include "world/Experience.h"
#include "world/Goals.h"

namespace localserver {

TEST(Progress, ALevelAnnouncesOnlyWhatThePlayerCanHave) {
  World world{sourceFolder / "sample"};
  Player& player = *world.FindByName("Casey");
  const auto riseTo = [&](int level) {
    const auto profile = player.profile.first_child();
    while (profile.attribute("Level").as_int() < level) {
      player.events.clear();
      AddExperience(
          world, player,
          profile.attribute("ExperienceRequiredNextLevel").as_int() - profile.attribute("Experience").as_int());
    }
  };
  const auto announced = [&] {
    std::vector<std::string> items;
    const std::regex id("item id=\"(\\w+)\"");
    for (const std::string& event : player.events) {
      const std::string now = event.substr(0, event.find("<NextLevelData"));
      for (std::sregex_iterator item(now.begin(), now.end(), id), end; item != end; ++item) items.push_back((*item)[1]);
    }
    player.events.clear();
    return items;
  };
  riseTo(4);
  EXPECT_THAT(announced(), testing::IsEmpty()) << "items that need a higher tier should not be announced yet";
  RaiseTierIfDue(world, player, 90);
  EXPECT_THAT(announced(), testing::ElementsAre("JEX_12_01_Driver", "JEX_GALE_Wood"));
  riseTo(6);
  EXPECT_THAT(announced(), testing::ElementsAre("JEX_12_01_4H"));
}

TEST(Progress, AnnouncedItemsUnlockAtTheirLevel) {
  const World world{sourceFolder / "sample"};
  const Catalogue catalogue(world);
  pugi::xml_document progression;
  ASSERT_TRUE(progression.load_file((world.data / "server/levels.xml").c_str()));
  for (const auto item : progression.select_nodes("//level/unlocks/item")) {
    const char* id = item.node().attribute("id").value();
    const int level = item.node().parent().parent().attribute("id").as_int();
    const Ware* ware = catalogue.Find(id);
    ASSERT_TRUE(ware) << id;
    EXPECT_EQ(ware->minimumLevel, level) << id;
  }
  for (int level = 14; level <= 28; ++level) {
    const std::string items = "//level[@id='" + std::to_string(level) + "']//item";
    EXPECT_TRUE(progression.select_node(items.c_str())) << "some item should unlock at level " << level;
  }
}

// Bots keep their level, whatever their experience.
TEST(Progress, EverybodyHasTheLevelOfTheirExperience) {
  const World world{sourceFolder / "sample"};
  const auto needed = [](int level) { return 25 * (level - 1) * (level + 2); };
  int count = 0;
  for (const Player* player : world.Everybody()) {
    if (player->IsBot()) continue;
    SCOPED_TRACE(player->username);
    const auto profile = player->profile.first_child();
    const auto figure = [&](const char* name) { return profile.attribute(name).as_int(); };
    const int level = figure("Level");
    EXPECT_EQ(figure("ExperienceRequiredThisLevel"), needed(level));
    EXPECT_EQ(figure("ExperienceRequiredNextLevel"), needed(level + 1));
    EXPECT_GE(figure("Experience"), needed(level));
    EXPECT_LT(figure("Experience"), needed(level + 1));
    ++count;
  }
  EXPECT_GT(count, 20);
}

TEST(Progress, OutdatedGoalGetsAPlayableCourseTheNextDay) {
  World world{sourceFolder / "sample"};
  Player& player = *world.FindByName("Robin");
  const auto course = [&] {
    const auto goals = EachGoal(world, player);
    const auto goal = std::ranges::find(goals, std::string("DAILY_PLAY_CTTH_COURSE"),
                                        [](const auto& one) { return one.attribute("GoalType").value(); });
    return goal->child("Replacements").find_child_by_attribute("Name", "CourseId").attribute("Value");
  };
  const std::string today = course().value();
  course().set_value("LARK");
  const TimeOf tomorrow(UtcMilliseconds() + 24 * 3'600'000);
  EXPECT_EQ(course().value(), today);
}

TEST(Progress, AMemberTakesNoGoalsToTheNextClubAndNoRewardTwice) {
  World world{sourceFolder / "sample"};
  Player& player = *world.FindByName("Casey");
  const auto stars = [&] { return ClubMilestonesOf(world, player).attribute("CurrentProgress").as_int(); };
  const auto reachAll = [&] {
    for (const auto goal : EachClubGoal(world, player)) {
      for (int times = 0; times < 100; ++times) AdvanceClubGoal(world, player, goal);
    }
    return player.profile.first_child().attribute("Credits").as_int();
  };
  const auto clubs = AllClubs(world);
  const int before = player.profile.first_child().attribute("Credits").as_int();
  ASSERT_TRUE(JoinClub(world, clubs[0], player));
  EXPECT_EQ(stars(), 0);
  const auto paid = reachAll();
  EXPECT_GT(paid, before);
  const int reached = stars();
  EXPECT_GT(reached, 20);
  ASSERT_TRUE(JoinClub(world, clubs[1], player));
  EXPECT_EQ(stars(), 0);
  EXPECT_EQ(reachAll(), paid);
  EXPECT_EQ(stars(), reached);
}

}  // namespace localserver
