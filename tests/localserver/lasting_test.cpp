// Data that the local server keeps between two starts.
#include <cstdlib>
#include <fstream>
#include <gmock/gmock.h>
#include <regex>
#include <set>

#include "Paths.h"
#include "engine/files/UserFiles.h"
#include "localserver/RawClient.h"

namespace {
using testing::HasSubstr, testing::Not;

// Has no server of its own, since these tests start several on the same file. An inner block or a
// loop body ends one server before the next reads what it left.
class LocalServerLasting : public testing::Test {
 protected:
  // Gives an empty text for a file that cannot be opened.
  static std::string TextOf(const std::filesystem::path& path) {
    std::ifstream stream(path);
    return {std::istreambuf_iterator<char>(stream), {}};
  }
  // The saved world without its checksums, so that a test can change it.
  std::string SavedText() const {
    return std::regex_replace(TextOf(file), std::regex(R"(<call sum="\w+">)"), "<call>");
  }

  // The file is built from the folder and so has to come after it.
  const std::filesystem::path folder = UserFiles::Folder() / "server", file = folder / "world.xml";
};

TEST_F(LocalServerLasting, AllSavedRoundsSurviveARestart) {
  std::vector<std::string> left;
  {
    const LocalServer first(sourceFolder / "sample", file);
    RawClient robin(first);
    robin.SignIn("Robin", "green18");
    // Three rounds are left unfinished, each with one hole played, so the file has to hold more
    // than the latest one.
    for (int round = 0; round < 3; ++round) {
      left.push_back(AttributeOf(robin.Game(kGameServer, "GameSetup",
                                            R"("Name":"Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=1;Hole=1")"),
                                 "GameId"));
      robin.Game(kGameServer, "TakeGimme", "\"GameId\":\"" + left.back() + R"(","HoleNumber":"1")");
    }
  }
  const LocalServer second(sourceFolder / "sample", file);
  RawClient robin(second);
  robin.SignIn("Robin", "green18");
  // Goes from the newest to the oldest. Deleting a round has to bring up the one before it, which
  // would fail if the restart had kept only the last.
  for (; !left.empty(); left.pop_back()) {
    EXPECT_THAT(robin.Game(kGameServer, "GetSavedGame", "").body, HasSubstr(left.back()));
    robin.Game(kGameServer, "DeleteSavedGame", "\"GameStateId\":\"" + left.back() + R"(","ReturnResult":"0")");
  }
}

TEST_F(LocalServerLasting, ARestartEntersNobodyInATournament) {
  std::vector<std::string> careers;
  // Both starts use the same file, so the second one finds what the first has saved.
  for (int start = 0; start < 2; ++start) {
    const LocalServer server(sourceFolder / "sample", file);
    RawClient robin(server);
    robin.SignIn("Robin", "green18");
    careers.push_back(robin.Router("GetPlayerStats", "csUserId=1001&category=Tournaments&filter=Career").body);
  }
  // Makes sure the reply has real content; two equal error messages would satisfy the comparison
  // below.
  EXPECT_THAT(careers[0], HasSubstr("Entered"));
  EXPECT_EQ(careers[0], careers[1]);
}

TEST_F(LocalServerLasting, GoalsRestartWhenTheWeekOrTheFirstGoalsEnd) {
  const std::string withFirst = R"("IncludeFte":"1")";
  {
    const LocalServer first(sourceFolder / "sample", file);
    // Both players ask for their milestones once, which puts their goals into the saved world
    // before it is changed.
    for (const auto& [name, password] : {std::pair("Robin", "green18"), std::pair("Casey", "first9")}) {
      RawClient player(first);
      player.SignIn(name, password);
      player.Game(kGameServer, "GetPlayerGoalMilestones", withFirst);
    }
  }
  // Moves each end to the value 1, long past, and keeps the attribute's name through $1:
  // UtcWeekEnd="1790000000000" becomes UtcWeekEnd="1".
  std::string later = std::regex_replace(SavedText(), std::regex(R"((UtcActiveTo|UtcWeekEnd)="\d+")"), R"($1="1")");
  later = std::regex_replace(later, std::regex(R"(CurrentProgress="0")"), R"(CurrentProgress="40")");  // Casey's
  // The temporary stream is closed at the end of this statement, so the whole text is on disk
  // before the second server reads it.
  std::ofstream(file) << later;

  const LocalServer second(sourceFolder / "sample", file);
  RawClient robin(second), casey(second);
  robin.SignIn("Robin", "green18");
  casey.SignIn("Casey", "first9");
  // A progress of 40 is beyond the milestone of 10, and the reward can still be fetched although
  // the goals have ended.
  EXPECT_THAT(casey.Game(kGameServer, "RedeemPlayerGoalMilestone", R"("Milestone":"10")").body, HasSubstr("GearPacks"));
  for (RawClient* player : {&robin, &casey}) {
    // Whichever way their goals ended, both players have to be on ordinary weekly goals now, with
    // nothing done and nothing claimed.
    EXPECT_THAT(player->Game(kGameServer, "GetPlayerGoalMilestones", withFirst).body,
                testing::AllOf(HasSubstr(R"(CurrentProgress="0" IsFte="false")"), HasSubstr(R"(NONE="0")")));
    // The name of a goal proves that the list is not empty, and the pattern rejects any progress
    // that starts with a digit other than 0.
    EXPECT_THAT(player->Game(kGameServer, "GetPlayerGoals", "").body,
                testing::AllOf(HasSubstr("DAILY_SCORE_BIRDIE"), Not(testing::ContainsRegex(" Progress=\"[1-9]"))));
  }
}

TEST_F(LocalServerLasting, OlderFilesGetDefaultAidsAndLoseExpiredBoosts) {
  {
    const LocalServer first(sourceFolder / "sample", file);
    // Signing in is enough to have the account written.
    RawClient(first).SignIn("Casey", "first9");
  }
  // One replacement makes both conditions: the setting for the aids is missing, and a boost with a
  // past end stands in its place.
  const std::string older =
      std::regex_replace(SavedText(), std::regex(R"(CountDoraVezShots="\w+")"),
                         R"(GearStatBoostName="SetBonusMeadow" UtcGearStatBoostExpired="2026-01-01T00:00:00Z")");
  std::ofstream(file) << older;
  const LocalServer second(sourceFolder / "sample", file);
  RawClient casey(second);
  casey.SignIn("Casey", "first9");
  const std::string profile = casey
                                  .Game(kGameServer, "GetProfile",
                                        R"("UserId":"Casey","FlashVersion":"x","IncludeMultiPlayerResults":"0",)"
                                        R"("SwingDeviceType":"0","IncludeInventory":"0")")
                                  .body;
  // A setting the file lacks has to come out as switched on, and the boost must be gone from the
  // profile.
  EXPECT_THAT(profile, testing::AllOf(HasSubstr(R"(CountDoraVezShots="true")"), Not(HasSubstr("SetBonusMeadow"))));
}

TEST_F(LocalServerLasting, ChangesAreSavedAtOnceWithoutPasswords) {
  const LocalServer first(sourceFolder / "sample", file);
  RawClient before(first);
  before.SignIn("Robin", "green18");
  const RawReply setup =
      before.Game(kGameServer, "GameSetup", R"("Name":"Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=1;Hole=1")");
  before.Game(kGameServer, "SaveNotesFor",
              R"("CourseId":"LARK","HoleNumber":"1","FairwayNotes":"keep left","GreenNotes":"")");
  EXPECT_THAT(TextOf(file), Not(HasSubstr("green18")));
  // Only the owner may read or write the file.
  EXPECT_EQ(std::filesystem::status(file).permissions(), std::filesystem::perms(0600));

  // The first server is still running: the copy is what a killed server leaves.
  std::filesystem::copy(file, folder / "copy.xml");
  // Reads the copy, so that two running servers do not share one file.
  const LocalServer second(sourceFolder / "sample", folder / "copy.xml");
  RawClient running(second);
  // Acts as a client that kept running while its server was replaced: it still holds ids the new
  // server never gave out.
  running.clientId = before.clientId;
  running.sessionId = before.sessionId;
  EXPECT_EQ(AttributeOf(running.Game(kGameServer, "GetSavedGame", ""), "ERR"), "107")
      << "an old session should get the error that makes the client sign in again";
  // A new sign-in has to bring back both the round and the notes, though the first server never
  // shut down.
  RawClient after(second);
  after.SignIn("Robin", "green18");
  EXPECT_THAT(after.Game(kGameServer, "GetSavedGame", "").body, HasSubstr(AttributeOf(setup, "GameId")));
  EXPECT_THAT(after.Game(kGameServer, "GetNotesFor", R"("CourseId":"LARK","HoleNumber":"1")").body,
              HasSubstr("keep left"));
}

TEST_F(LocalServerLasting, ChangesAreRefusedWhenTheyCannotBeSaved) {
  // Also creates the folder itself. A directory of that name cannot be opened for writing, so
  // saving fails while the rest of the server works.
  std::filesystem::create_directories(file.string() + ".new");  // blocks the file that is written first
  const LocalServer server(sourceFolder / "sample", file);
  RawClient robin(server);
  robin.SignIn("Robin", "green18");
  const auto write = [&robin] {
    return robin.Game(kGameServer, "SaveNotesFor",
                      R"("CourseId":"LARK","HoleNumber":"1","FairwayNotes":"keep left","GreenNotes":"")");
  };
  EXPECT_EQ(write().status, 507);
  // Signing in and fetching a token have to work as well while nothing can be saved.
  robin.token = robin.Store("/auth/token", "id=").body;
  const char *drivers = "/zazuraz/items/category/Drivers?topshop=1&thumbnails=1",
             *driver = "/zazuraz/item/JEX_12_01_Driver";
  EXPECT_EQ(robin.Store(drivers, "ignore=").status, 200) << "the store should open even if nothing can be saved";
  // A purchase changes the player's data and is refused like the notes, whereas looking at the
  // same goods was allowed above.
  EXPECT_EQ(
      robin.Store(std::string(driver) + "/purchase", "quantity=1&isInVelmoraGame=0&returnRecommendations=0").status,
      507);
  const char* question = R"("CourseId":"LARK","HoleNumber":"1")";
  // The refused change must not stay in memory either, or the player would see notes that are lost
  // at the next start.
  EXPECT_THAT(robin.Game(kGameServer, "GetNotesFor", question).body, Not(HasSubstr("keep left")));
  std::filesystem::remove(file.string() + ".new");
  // The same server recovers as soon as the obstacle is gone; it needs no restart.
  EXPECT_EQ(write().status, 200);
  EXPECT_THAT(TextOf(file), HasSubstr("keep left"));
}

TEST_F(LocalServerLasting, ServerExitsWhenItCannotWriteItsAddress) {
  // Runs the real program. A server that wrongly keeps running is stopped after 60 seconds, and
  // timeout then reports 124 and not the expected 1.
  const std::string start = "timeout 60 '" + (buildFolder / "bin/localserver").string() + "' --data '" +
                            (sourceFolder / "sample").string() + "' ";
  // Each write to /dev/full fails as on a full disk. On Linux std::system returns the wait status,
  // which holds the exit code in its second byte, so exit code 1 reads as 256.
  EXPECT_EQ(std::system((start + "--authority /dev/full </dev/null >/dev/null 2>&1").c_str()), 1 << 8);
  const std::string authority = "--authority '" + (UserFiles::Folder() / "authority.pem").string() + "' ";
  // Here the authority file can be written, and it is the standard output that fails.
  EXPECT_EQ(std::system((start + authority + "</dev/null >/dev/full 2>&1").c_str()), 1 << 8);
}

TEST_F(LocalServerLasting, PlayerChangesSurviveARestart) {
  // Together with the inventory and the credits added in ask, these cover what the changes below
  // touch.
  const struct {
    const char *path, *operation, *parameters;
  } questions[] = {
      {kGameServer, "GetGearProgress", R"("UserId":"")"},
      {kGameServer, "GetItemInboxContent", ""},
      {kGenericRouter, "GetBuddyList", R"("Filter":"","Type":"0","Count":"100","Values":"")"},
  };
  const auto ask = [&](RawClient& player) {
    std::vector<std::string> answers;
    for (const auto& one : questions) answers.push_back(player.Game(one.path, one.operation, one.parameters).body);
    answers.push_back(player.StoreGet("/zazuraz/items/inventory/?equipped=1&topShop=1&returnRecommended=0").body);
    const RawReply profile =
        player.Game(kGameServer, "GetProfile",
                    R"("UserId":"Robin","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")");
    answers.push_back(AttributeOf(profile, "Credits"));
    return answers;
  };
  // Gives back a client that is ready for both sides of the server: signed in for the game and
  // holding a token for the store.
  const auto enter = [](const LocalServer& server, const char* name, const char* password) {
    RawClient player(server);
    player.SignIn(name, password);
    player.token = player.Store("/auth/token", "id=").body;
    return player;
  };

  std::vector<std::string> atFirst, atLast;
  {
    const LocalServer first(sourceFolder / "sample", file);
    RawClient robin = enter(first, "Robin", "green18"), alex = enter(first, "Alex", "larkclub5");
    atFirst = ask(robin);
    // The upgrade alters the gear, the new friend the list of friends, the purchase both the
    // inventory and the credits, and Alex's gift the inbox.
    robin.Game(kGameServer, "UpgradeGear", R"("GearCode":"VelmoraShirt")");
    robin.Game(kGameServer, "AddRemoveManyFriends", R"("UserIDs":"Jordan","Status":"1")");
    robin.Store("/zazuraz/item/JEX_12_01_Driver/purchase",
                "quantity=1&autoEquip=1&isInVelmoraGame=0&returnRecommendations=0");
    alex.Store("/zazuraz/item/JEX_BALL_PEBBLE/gift", "recipient=Robin&quantity=1&returnRecommendations=0");
    atLast = ask(robin);
  }
  // Compares answer by answer and wants each pair to differ. A change that had no effect would
  // otherwise go unnoticed, as equal answers after the restart would prove nothing.
  EXPECT_THAT(atLast, testing::Pointwise(testing::Ne(), atFirst));

  // Taken before the second start, which may write to the file itself.
  const std::string saved = TextOf(file);
  const LocalServer second(sourceFolder / "sample", file);
  const auto accountsIn = [](const std::string& text) {
    // The part before userId cannot run past the end of the tag, so an account without an id does
    // not borrow that of the next one.
    const std::regex account("<account [^>]*userId=\"([^\"]+)\"");
    std::set<std::string> ids;  // the file repeats an account for each change
    for (std::sregex_iterator found(text.begin(), text.end(), account), end; found != end; ++found) {
      ids.insert((*found)[1]);
    }
    return ids.size();
  };
  EXPECT_EQ(accountsIn(TextOf(file)), accountsIn(saved))
      << "a restart should not duplicate accounts (does a sample account lack its userId?)";
  enter(second, "Alex", "larkclub5");  // Robin's list of friends shows who is online
  RawClient robin = enter(second, "Robin", "green18");
  // The answers have to match to the letter, including those shaped by what another player did.
  EXPECT_EQ(ask(robin), atLast);
}

TEST_F(LocalServerLasting, ClubDataSurvivesARestart) {
  // The port and the remaining time differ from one run to the next, so both are blanked out
  // before the answers are compared.
  const std::regex passing(R"(127.0.0.1:[0-9]+|timeToEnd="[0-9]+")");
  const auto ask = [&](const LocalServer& server) {
    RawClient alex(server);
    alex.SignIn("Alex", "larkclub5");
    std::vector<std::string> answers;
    // The order matters for the check after the first run: the leaderboard with the gift has to
    // stay last, where before.back() finds it.
    for (const auto& [operation, parameters] :
         {std::pair("GetCountryClubMembers", R"("csClubId":"1005")"),  // a club that no request has asked for before
          {"GetCountryClubInfo", R"("csClubId":"301")"},
          {"GetCCGoalMilestones", ""},
          {"GetCCLatestMilestone", ""},
          {"GetCCGoalLeaderboard", R"("CountryClubGoalWeekIndex":"0","CountryClubLeaderboardType":"1")"}}) {
      const std::string answer = alex.Game(kGameServer, operation, parameters).body;
      answers.push_back(std::regex_replace(answer, passing, "here"));
    }
    return answers;
  };
  std::vector<std::string> before;
  {
    const LocalServer first(sourceFolder / "sample", file);
    RawClient alex(first);
    alex.SignIn("Alex", "larkclub5");
    alex.Game(kGameServer, "GiftCCGoalLeaderboardCredits", R"("Credits":"500","CountryClubLeaderboardDataType":"0")");
    before = ask(first);
  }
  // Shows that the gift was in force before the restart, so equal answers mean that it was kept.
  EXPECT_THAT(before.back(), HasSubstr("Quantity=\"530\""));
  // The temporary server lives until the comparison is done, long enough for all the requests in
  // ask.
  EXPECT_EQ(ask(LocalServer(sourceFolder / "sample", file)), before);
}

TEST_F(LocalServerLasting, AbsentPlayersGetTheTurfWarResultOnce) {
  {
    const LocalServer first(sourceFolder / "sample", file);
    RawClient robin(first);
    robin.SignIn("Robin", "green18");
    // Moves the clock beyond the end of the war. Kenta has not signed in on this server, so he
    // cannot have heard the result.
    first.LetTimePass(16 * 3600);
    robin.Game(kGenericRouter, "GetEvents", "");  // the war ends with this call
  }
  // Each call is a complete start on the same file: the server begins, Kenta signs in and asks for
  // events, and the server ends.
  const auto hearAtStart = [&] {
    const LocalServer next(sourceFolder / "sample", file);
    RawClient kenta(next);
    kenta.SignIn("Kenta", "turfwar5");
    return kenta.Game(kGenericRouter, "GetEvents", "").body;
  };
  EXPECT_THAT(hearAtStart(), testing::AllOf(HasSubstr(R"(Code="169")"), HasSubstr("Fjordside Putters")));
  // The delivery has to be saved too; otherwise the next start would tell him again.
  EXPECT_THAT(hearAtStart(), Not(HasSubstr(R"(Code="169")")));
}

TEST_F(LocalServerLasting, AFileThatCannotBeReadIsSetAside) {
  // Needed because opening a stream does not create missing folders.
  std::filesystem::create_directories(folder);
  // Breaks off inside a tag, so the text is not well-formed XML.
  std::ofstream(file) << "<world version=\"1\"><acco";
  const LocalServer server(sourceFolder / "sample", file);
  // The server has to start from the sample data in spite of the broken file.
  RawClient(server).SignIn("Robin", "green18");
  std::vector<std::string> others;
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    if (entry.path() != file) others.push_back(TextOf(entry.path()));
  }
  // Exactly one other file may exist, with the broken text unchanged, so that its content can
  // still be recovered by hand.
  EXPECT_THAT(others, testing::ElementsAre("<world version=\"1\"><acco"));
}
}  // namespace
