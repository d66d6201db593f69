// Tests reading a saved world from a damaged file.
#include <fstream>
#include <gmock/gmock.h>
#include <random>
#include <unistd.h>

#include "Paths.h"
#include "common/Xml.h"
#include "contests/ContestFile.h"
#include "contests/Contests.h"
#include "play/Career.h"
#include "play/Round.h"
#include "world/ClubRecords.h"
#include "world/SavedCalls.h"
#include "world/SavedWorld.h"
#include "world/ShootoutRecords.h"
#include "world/WorldFile.h"

namespace localserver {

namespace {

class DamagedWorldFile : public testing::Test {
 protected:
  struct Start {
    explicit Start(const std::filesystem::path& file) : saved(file, world) {}
    int CreditsOf(const std::string& player) {
      return world.FindByName(player)->profile.first_child().attribute("Credits").as_int();
    }
    World world{sourceFolder / "sample"};
    WorldFile saved;
  };
  struct Call {
    std::size_t begin, end;  // positions in the file
    std::string player;
  };
  using State = std::map<std::string, std::string>;  // by player; "" for shared data

  DamagedWorldFile() { std::filesystem::create_directories(folder); }
  ~DamagedWorldFile() override { std::filesystem::remove_all(folder); }

  static std::string Text(const std::filesystem::path& path) {
    std::ifstream stream(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(stream), {}};
  }
  static void PlayHole(World& world, const std::string& name) {
    Player& player = *world.FindByName(name);
    auto profile = player.profile.first_child();
    Set(profile, "Credits", profile.attribute("Credits").as_int() + 7);
    Round round;
    round.cards.push_back({.par = 3, .strokes = 3, .isComplete = true});
    CountHole(world, player, round);
    AddToCareer(world, player, round, "Larkwater");
  }
  static int CreditsIn(const std::string& state) {
    const std::string name = " Credits=\"";
    return std::atoi(state.c_str() + std::min(state.find(name) + name.size(), state.size()));
  }

  static State StateOf(World& world) {
    State state;
    for (const Player* player : world.Everybody()) {
      pugi::xml_document all;
      WriteAccount(*player, all.append_child("account"));
      all.append_copy(player->profile.first_child());
      for (const auto& [operation, reply] : player->replies) all.append_copy(reply.first_child());
      state[player->username] = ToText(all) + std::to_string(player->career.size());
    }
    pugi::xml_document shared;
    shared.append_copy(world.clubs.first_child());
    for (const auto& contest : world.contests) WriteContest(*contest, shared.append_child("contest"));
    state[""] = ToText(shared) + std::to_string(world.keys.size()) + ' ' + std::to_string(world.began);
    return state;
  }
  static const Contest& ShootoutIn(const World& world) {
    const auto shootouts = ContestsOf(world, "shootout");
    return **std::ranges::find_if(shootouts,
                                  [](const Contest* one) { return one->IsOn() && one->Now()->takesResults; });
  }
  static std::string LevelOnBoard(World& world) {
    const Contest& shootout = ShootoutIn(world);
    pugi::xml_document board;
    DescribeShootoutBoard(world, shootout, *world.FindByName("Robin"), ShootoutRoundOf(shootout, shootout.phase),
                          board.append_child("board"));
    return board.first_child().attribute("ShootoutSectionId").value();
  }
  // Makes a call's XML invalid, but gives it a matching checksum.
  static std::string Garble(const std::string& call) {
    const auto begin = call.find('>') + 1;
    std::string parts = call.substr(begin, call.rfind("</call>") - begin);
    return SavedCall(parts.replace(parts.find("key="), 4, "k ey="));
  }
  // The state of a server that starts with these two files.
  State Read(const std::string& text, const std::string& textBefore) {
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    std::ofstream(file, std::ios::binary) << text;
    std::ofstream(before, std::ios::binary) << textBefore;
    Start start(file);
    LevelOnBoard(start.world);  // must work even if a player on the board has lost the account
    return StateOf(start.world);
  }

  const std::vector<std::string> players = {"Robin", "Casey", "Alex", "Jordan"};
  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("zuzu-damage-" + std::to_string(getpid()));
  const std::filesystem::path file = folder / "world.xml", before = folder / "world.xml.before";
};

TEST_F(DamagedWorldFile, LosesOnlyChangesInTheDamagedPart) {
  {
    Start first(file);
    AdvanceContests(first.world);
    JoinClub(first.world, first.world.clubs.first_child().child("club"), *first.world.FindByName("Casey"));
    for (const std::string& player : players) PlayHole(first.world, player), first.saved.Save();
  }
  std::vector<Call> calls;
  {
    Start second(file);
    const auto change = [&](const std::string& player, const auto& action) {
      const std::size_t begin = std::filesystem::file_size(file);
      action();
      ASSERT_TRUE(second.saved.Save());
      calls.push_back({begin, std::filesystem::file_size(file), player});
    };
    change("Young", [&] { second.world.AddPlayer("Young").isSeen = true; });  // not in the previous file
    change("", [&] {
      const std::string shootout = ShootoutIn(second.world).id, young = second.world.FindByName("Young")->userId;
      AddEntrant(second.world, shootout, young, LevelOnBoard(second.world));
      ASSERT_TRUE(PostResult(second.world, shootout, young, -3));
    });
    for (int i = 0; i < 8; ++i) {
      const std::string player = players[i % players.size()];
      change(player, [&] { PlayHole(second.world, player); });
    }
  }
  const std::string whole = Text(file), older = Text(before);
  State atStart = Read(whole.substr(0, calls.front().begin), older);
  const State atEnd = Read(whole, older);
  ASSERT_EQ(CreditsIn(atStart["Casey"]) + 14, CreditsIn(atEnd.at("Casey")));
  ASSERT_TRUE(atEnd.contains("Young") && !atStart.contains("Young"));

  std::mt19937 dice(97);
  const auto upTo = [&](std::size_t most) { return std::uniform_int_distribution<std::size_t>(0, most)(dice); };
  for (int i = 0; i < 80; ++i) {
    // Every second case damages the small part with the players' calls.
    std::size_t place =
        i % 2 ? upTo(whole.size() - 1) : calls.front().begin - 5000 + upTo(whole.size() - calls.front().begin + 4999);
    std::size_t end = whole.size();
    std::string damaged = whole;
    if (i >= 60) {
      const Call& call = calls[std::size_t(i) % calls.size()];
      place = call.begin, end = call.end;
      damaged.replace(place, end - place, Garble(whole.substr(place, end - place)));
    } else if (i % 3 == 0) {
      damaged.resize(place);
    } else {
      end = std::min(end, place + (i % 3 == 1 ? 4096 : 3));
      for (std::size_t at = place; at < end; ++at) damaged[at] = i % 3 == 1 ? '\0' : damaged[at] == 'e' ? 'a' : 'e';
    }
    SCOPED_TRACE(testing::Message() << "case " << i << ", from " << place << " to " << end);
    State found = Read(damaged, older);
    for (const Call& call : calls) {
      if (call.end > place && call.begin < end)
        EXPECT_GE(CreditsIn(found[call.player]), CreditsIn(atStart[call.player])) << call.player;
    }
    for (const Call& call : calls) {
      if (call.end > place && call.begin < end) found[call.player] = atEnd.at(call.player);
    }
    for (const auto& [player, state] : atEnd) EXPECT_TRUE(found[player] == state) << player;
    EXPECT_EQ(found.size(), atEnd.size());
  }
}

TEST_F(DamagedWorldFile, DamagedFileStaysUntilANewOneCanBeWritten) {
  {
    Start first(file);
    PlayHole(first.world, "Robin");
    first.saved.Save();
  }
  {
    Start second(file);
  }
  const std::string older = Text(before);
  std::string damaged = Text(file);
  damaged.replace(damaged.find("Robin"), 5, 5, '\0');
  std::ofstream(file, std::ios::binary) << damaged;
  std::filesystem::create_directory(file.string() + ".new");  // as if the disk were full
  {
    Start third(file);
    EXPECT_EQ(third.CreditsOf("Robin"), 4207);
    EXPECT_FALSE(third.saved.HasRoom());
    EXPECT_EQ(Text(file), damaged);
    std::filesystem::remove(file.string() + ".new");
    EXPECT_TRUE(third.saved.HasRoom());
  }
  EXPECT_EQ(Text(before), older) << "a damaged file should never replace the previous one";
  std::vector<std::string> kept;
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    if (entry.path() != file && entry.path() != before) kept.push_back(Text(entry.path()));
  }
  EXPECT_EQ(kept, std::vector{damaged});
  EXPECT_EQ(Start(file).CreditsOf("Robin"), 4207);

  std::filesystem::remove(file);  // starts a new world
  EXPECT_EQ(Start(file).CreditsOf("Robin"), 4200);
  EXPECT_FALSE(std::filesystem::exists(before));
}

}  // namespace

}  // namespace localserver
