// What the local server keeps from one start to the next.
#include <fstream>
#include <gmock/gmock.h>
#include <regex>

#include "engine/files/UserFiles.h"
#include "localserver/RawClient.h"

namespace {
using testing::HasSubstr, testing::Not;

class LocalServerLasting : public testing::Test {
 protected:
  static std::string TextOf(const std::filesystem::path& path) {
    std::ifstream stream(path);
    return {std::istreambuf_iterator<char>(stream), {}};
  }

  const std::filesystem::path folder = UserFiles::Folder() / "server", file = folder / "world.xml";
};

TEST_F(LocalServerLasting, GoalsBeginAnewWhenTheirTimeOrTheFirstOnesAreOver) {
  const std::string withFirst = R"("IncludeFte":"1")";
  {
    const LocalServer first(sourceFolder / "sample", file);
    for (const auto& [name, password] : {std::pair("Robin", "green18"), std::pair("Casey", "first9")}) {
      RawClient player(first);
      player.SignIn(name, password);
      player.Game(kGameServer, "GetPlayerGoalMilestones", withFirst);
    }
  }
  std::string later = std::regex_replace(TextOf(file), std::regex(R"((UtcActiveTo|UtcEndTime)="\d+")"), R"($1="1")");
  later = std::regex_replace(later, std::regex(R"(CurrentProgress="0")"), R"(CurrentProgress="40")");  // Casey's
  std::ofstream(file) << later;

  const LocalServer second(sourceFolder / "sample", file);
  RawClient robin(second), casey(second);
  robin.SignIn("Robin", "green18");
  casey.SignIn("Casey", "first9");
  EXPECT_THAT(casey.Game(kGameServer, "RedeemPlayerGoalMilestone", R"("Milestone":"10")").body, HasSubstr("GearPacks"));
  for (RawClient* player : {&robin, &casey}) {
    EXPECT_THAT(player->Game(kGameServer, "GetPlayerGoalMilestones", withFirst).body,
                testing::AllOf(HasSubstr(R"(CurrentProgress="0" IsFte="false")"), HasSubstr(R"(NONE="0")")));
    EXPECT_THAT(player->Game(kGameServer, "GetPlayerGoals", "").body,
                testing::AllOf(HasSubstr("DAILY_SCORE_BIRDIE"), Not(testing::ContainsRegex(" Progress=\"[1-9]"))));
  }
}

TEST_F(LocalServerLasting, EveryAnsweredCallIsInTheFileAndNoPassword) {
  const LocalServer first(sourceFolder / "sample", file);
  RawClient before(first);
  before.SignIn("Robin", "green18");
  const RawReply setup =
      before.Game(kGameServer, "GameSetup", R"("Name":"Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=1;Hole=1")");
  before.Game(kGameServer, "SaveNotesFor",
              R"("CourseId":"LARK","HoleNumber":"1","FairwayNotes":"keep left","GreenNotes":"")");
  EXPECT_THAT(TextOf(file), Not(HasSubstr("green18")));
  EXPECT_EQ(std::filesystem::status(file).permissions(), std::filesystem::perms(0600));

  // The first one never ends in order: this is what a killed one leaves.
  std::filesystem::copy(file, folder / "copy.xml");
  const LocalServer second(sourceFolder / "sample", folder / "copy.xml");
  RawClient after(second);
  after.SignIn("Robin", "green18");
  EXPECT_THAT(after.Game(kGameServer, "GetSavedGame", "").body, HasSubstr(AttributeOf(setup, "GameId")));
  EXPECT_THAT(after.Game(kGameServer, "GetNotesFor", R"("CourseId":"LARK","HoleNumber":"1")").body,
              HasSubstr("keep left"));
}

TEST_F(LocalServerLasting, AFileThatCannotBeReadIsSetAside) {
  std::filesystem::create_directories(folder);
  std::ofstream(file) << "<world version=\"1\"><acco";
  const LocalServer server(sourceFolder / "sample", file);
  RawClient(server).SignIn("Robin", "green18");
  std::vector<std::string> others;
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    if (entry.path() != file) others.push_back(TextOf(entry.path()));
  }
  EXPECT_THAT(others, testing::ElementsAre("<world version=\"1\"><acco"));
}
}  // namespace
