// Tests the leaderboard screens of tournaments. The pictures are saved as `pictures/board-*.png`.
#include <gmock/gmock.h>

#include "core/strings/StringTable.h"
#include "engine/object/Clock.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/PopupList.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/SignedInTest.h"
#include "net/api/tournaments/GetTournamentResultsRequest.h"
#include "net/api/tournaments/JoinTournamentRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "player/profile/ProfileStatsPanel.h"
#include "player/profile/ShowProfileCommand.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/SampleTournaments.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/TournamentQuickStartCommand.h"
#include "tournaments/TournamentResultsCommand.h"
#include "tournaments/TournamentResultsPanel.h"
#include "tournaments/boards/LeaderboardPanels.h"
#include "tournaments/boards/TournamentLeaderboardCommand.h"
#include "tournaments/boards/Tournaments2021LeaderboardCommand.h"
#include "tournaments/boards/paged/PagedLeaderboardPanel.h"

namespace {
// Runs the real commands and panels against the local server. Tests prepare the server's replies
// first, then run a command, and step the world until the expected panel or request appears.
struct TournamentLeaderboards : SignedInScreenTest {
  // Sets just the id, so whatever else the screen shows about the tournament has to come from the
  // server.
  static std::shared_ptr<BaseTournamentData> Listed(const std::string& id) {
    const auto tournament = std::make_shared<TournamentDataExpanded>();
    tournament->id = id;
    return tournament;
  }
  // Makes the server reply without a paged leaderboard.
  void TellWithoutPages(const std::string& id) {
    // Fetches the server's own reply, changes the version in it and hands it back for the next
    // request. Call it before running the command, and after changes to the server's state,
    // because the reply is a snapshot.
    std::string reply =
        server.Post(server.Https() + "/callspackler/GetTournamentInfo", "tournamentId=" + id + "&csUserId=1001").body;
    const std::string version = "<LeaderBoardVersion>";
    const auto at = reply.find(version);
    // A failed assertion leaves just this helper, and the test itself goes on.
    ASSERT_NE(at, reply.npos) << reply;
    // Overwrites one character in place, which relies on a version of a single digit.
    reply[at + version.size()] = '1';
    server.NextReply("GetTournamentInfo", reply);
  }
  // Returns null for a hidden object as well as for a missing one, so that it can serve as a
  // condition to wait for.
  GameObject* Seen(const std::string& name) {
    GameObject* object = world.Root()->FindByName(name);
    return object && object->IsActiveInTree() ? object : nullptr;
  }
  void Press(const std::string& name) {
    SCOPED_TRACE(name);
    RunUntil([&] { return Seen(name); });
    GameObject* const object = Seen(name);
    if (!object) return;
    // Controls listen either to their Button or to pointer events, so both kinds of click are
    // raised. An object without a Button gets just the second.
    if (const auto* button = object->Find<Button>()) button->onClick.Raise(object);
    PointerEvents::Of(object)->onClick.Raise(object);
  }
  template <class T>
  T* Await() {
    RunUntil([&] { return Find<T>() != nullptr; });
    // Looks again after the wait, so the result is null if the panel still isn't there.
    return Find<T>();
  }
  // Returns the visible rows from top to bottom, such as "1 Marlow 197".
  std::vector<std::string> Rows(BasePanel* panel) {
    std::vector<std::string> rows;
    for (RankingRow* row : panel->gameObject->FindAllInChildren<RankingRow>()) {
      const auto text = [&](const char* field) {
        const auto found = FindFields(row->gameObject, field);
        // A missing field gives an empty text. A row whose name hasn't arrived then reads like "12
        // 197", and the paged test recognises it by the two spaces.
        return found.empty() ? std::string() : found.front()->Find<Label>()->Text();
      };
      // A row counts only while its button is visible too.
      if (row->gameObject->IsActiveInTree() && row->button && row->button->gameObject->IsActiveInTree())
        rows.push_back(text("placeLabel") + " " + text("nameLabel") + " " + text("scoreLabel"));
    }
    return rows;
  }
  // The index counts all active rows, even those with a hidden button, so it may differ from the
  // index in Rows().
  void PressRow(BasePanel* panel, std::size_t index) {
    std::vector<RankingRow*> rows;
    for (RankingRow* row : panel->gameObject->FindAllInChildren<RankingRow>()) {
      if (row->gameObject->IsActiveInTree()) rows.push_back(row);
    }
    ASSERT_LT(index, rows.size());
    rows[index]->button->onClick.Raise(rows[index]->button->gameObject);
  }
  void Look(const std::string& name, BasePanel* panel) {
    Photograph("board-" + name);
    EXPECT_THAT(CheckPanel(panel->gameObject), testing::IsEmpty()) << name;
  }
  // Each frame handles the server's answers first and then advances the world by 0.05 seconds, so
  // 10 frames are half a second.
  void Pass(int frames) {
    while (frames-- > 0) {
      LetServerAnswer();
      world.Step(0.05);
    }
  }
};
}  // namespace

TEST_F(TournamentLeaderboards, OpenProfilesAndComeBack) {
  TellWithoutPages(kThreeDays);
  const auto command = Tournaments2021LeaderboardCommand::Create(nullptr, Listed(kThreeDays));
  command->Run();
  auto* panel = Await<Tournaments2021LeaderboardPanel>();
  Look("current", panel);
  EXPECT_GE(Rows(panel).size(), 3U);
  PressRow(panel, 0);
  auto* profile = Await<ProfileStatsPanel>();
  ASSERT_TRUE(profile);
  Pass(10);
  // Ends just the profile. The leaderboard command below it has to go on running, so that the
  // player comes back to the board.
  BaseCommand::FindCommand<ShowProfileCommand>(BaseCommand::Root())->Exit();
  RunUntil([&] { return !Find<ProfileStatsPanel>(); });
  EXPECT_TRUE(command->IsRunning());
  command->Exit();
}

TEST_F(TournamentLeaderboards, LetThePlayerChooseATier) {
  TellWithoutPages(kTwoFlights);
  const auto command = TournamentLeaderboardCommand::Create(nullptr);
  command->selectedTournament = Listed(kTwoFlights);
  // The board has to open with this tier, so the first list loaded is that of the professionals.
  command->tier = Tier::Pro;
  command->Run();
  auto* panel = Await<LeaderboardEventCalendarPanel>();
  Look("tiers", panel);
  // Kept for comparison, because a changed list is the sign that the other tier has arrived.
  const auto pros = Rows(panel);
  EXPECT_GE(pros.size(), 3U);
  panel->sortMenu->gameObject->Find<PopupList>()->SetValue("Amateur");
  RunUntil([&] { return Rows(panel) != pros; });
  EXPECT_EQ(panel->SelectedTier(), Tier::Amateur);
  // One request for the first tier and one for the chosen tier.
  EXPECT_EQ(CallsOf("GetTournamentLeaderboard"), 2);
  panel->sortMenu->gameObject->Find<PopupList>()->SetValue("Amateur");
  // Gives an unwanted request the time to reach the server before the calls are counted.
  Pass(5);
  EXPECT_EQ(CallsOf("GetTournamentLeaderboard"), 2) << "choosing the same tier again should not reload the list";

  // If a leaderboard can't be loaded, an error dialog is shown, and then the previous screen.
  server.Fault("operation=GetTournamentLeaderboard&kind=status&value=500&times=0");
  // Going back to the first tier asks the server again, so this choice runs into the fault set
  // above.
  panel->sortMenu->gameObject->Find<PopupList>()->SetValue("Pro");
  Await<ErrorDialogPanel>();
  Photograph("board-refused");
  Press("Button2_2");
  // Closing the dialog has to end the whole leaderboard command and not just the dialog.
  RunUntil([&] { return !command->IsRunning(); });
}

TEST_F(TournamentLeaderboards, ShowTheResultsOfReadyGoChallenges) {
  const auto tournament = std::make_shared<ReadyGoTournamentData>();
  tournament->id = kSunset;
  tournament->name = "Pins at Sunset";
  tournament->type = TournamentType::SkillChallenge;
  // The time is in seconds, so this is 20 hours. It has to pass before the next line, which copies
  // the reply with the results known by then.
  server.LetTimePass(72000);  // most have played
  TellWithoutPages(kSunset);
  const auto command = TournamentLeaderboardCommand::Create(nullptr);
  command->selectedTournament = tournament;
  command->Run();
  auto* panel = Await<LeaderboardReadyGoPanel>();
  Look("readygo", panel);
  EXPECT_GE(Rows(panel).size(), 5U);
  command->Exit();
}

// The notice waits until the home screen allows it. Its leaderboard isn't loaded twice.
TEST_F(TournamentLeaderboards, OpenFromTheNoticeOfAnEndedTournament) {
  SignIn("Jordan", "returns8");
  const auto former = TournamentResultsCommand::Create(nullptr);
  former->Run();
  RunUntil([&] {
    LetServerAnswer();
    return CallsOf("/tournamentresults/player/top") == 2;  // The first lacks a token.
  });
  // As when a game begins before the reply is handled. The server sends a result only once.
  former->gameObject->DestroyNow();
  Pass(5);
  // The server won't send the result again, so this command can show it only if the first one's
  // reply was kept outside that command.
  const auto notice = TournamentResultsCommand::Create(nullptr);
  notice->Run();
  // The tournament is already fetched while the notice is still waiting.
  RunUntil([&] { return CallsOf("GetTournamentInfo") == 1; });
  // Without these frames, a panel that opens too early would go unnoticed.
  Pass(5);
  EXPECT_FALSE(Find<TournamentResultsPanel>());
  // Changed after the notice has loaded its data but before it may appear, so the picture has to
  // be looked up when the panel opens.
  PlayerLogic::CurrentPlayer()->mobileImageUrl = server.Http() + "/media/made-at-home.png";
  notice->SetPopupAllowed(true);
  Await<TournamentResultsPanel>();
  RunUntil([&] { return CallsOf("/media/made-at-home.png") == 1; });  // the player's current picture
  Press("ButtonShowResults");
  Press("ButtonLeaderboard");
  Await<PagedLeaderboardPanel>();
  // The leaderboard was opened on top of the notice. It has to go first, so that the next click
  // closes the notice.
  BaseCommand::FindCommand<TournamentQuickStartCommand>(BaseCommand::Root())->Exit();
  Press("ButtonClose");
  RunUntil([&] { return !notice->IsRunning(); });

  // Fills a panel directly, without the server, with a player in place 41 who isn't the winner.
  // Such a player gets an entry besides the winner's.
  const auto panel = CreateTournamentResultsPanel();
  PlayerTournamentResult result;
  result.tournamentName = "Gull Bay Classic";
  result.winnerId = 7;
  result.winnerName = "Marlow";
  result.winnerScore = "-4";
  result.winnerPayout = "2500";
  result.winnerPosition = 1;
  result.playerId = 1006;
  result.playerName = "Jordan";
  result.playerScore = "+3";
  result.playerPayout = "0";
  result.playerPosition = 41;
  panel->Init(result);
  Photograph("board-notice");
  EXPECT_TRUE(Seen("playerEntry"));
}

// Two tournaments ended while Robin was away. The better result comes first.
TEST_F(TournamentLeaderboards, ResultNoticesAppearOneAfterAnother) {
  const auto run = [] {
    const auto notice = TournamentResultsCommand::Create(nullptr);
    // Allowed before running, so these notices don't wait for the home screen.
    notice->SetPopupAllowed(true);
    notice->Run();
    return notice;
  };
  // With no ended tournament to report, the command has to finish without a panel or a click.
  const auto nothingNew = run();
  RunUntil([&] { return !nothingNew->IsRunning(); });
  const std::string control = server.Http() + "/control/";
  // The names are already encoded, because they go into an address. The first element is written
  // as a tuple so that the type of the list can be deduced.
  for (const auto& [id, name, score] :
       {std::tuple(kHarbourOpen, "Harbour%20Open", "20"), {kBeatTheClock, "Beat%20the%20Clock", "-20"}}) {
    const auto entry = New<JoinTournamentRequest>();
    entry->tournamentId = id;
    Send(entry);
    const std::string result = std::string(name) + "&player=Robin&card=36&score=" + score;
    // The order matters: Robin enters, then gets a result, and only then is the tournament over.
    EXPECT_EQ(server.Post(control + "result?name=" + result, "").body, "taken");
    EXPECT_EQ(server.Post(control + "contest?name=" + name, "").body, "over");
  }
  const auto notice = run();
  // The reverse of the order in which the results were made. A score of -20 beats 20, so the
  // notices have to be sorted by result.
  for (const std::string name : {"Beat the Clock", "Harbour Open"}) {
    auto* panel = Await<TournamentResultsPanel>();
    ASSERT_TRUE(panel);
    Press("ButtonShowResults");
    Pass(30);
    Look("notice-of-" + name, panel);
    EXPECT_EQ(FindFields(panel->gameObject, "tournamentNameLabel").front()->Find<Label>()->Text(), name);
    Press("ButtonClose");
    // Waits for another panel or, after the last notice, for none. The same panel must not be
    // taken for the next notice.
    RunUntil([&] { return Find<TournamentResultsPanel>() != panel; });
  }
  RunUntil([&] { return !notice->IsRunning(); });
}

// ---- Paged leaderboards
TEST_F(TournamentLeaderboards, AreLeafedThroughPageByPage) {
  const auto command = TournamentQuickStartCommand::Create(nullptr, false, kHundred, nullptr);
  command->Run();
  auto* panel = Await<PagedLeaderboardPanel>();
  const auto first = [&] {  // the player's own row may come before the page
    for (const std::string& row : Rows(panel)) {
      // The row begins with its place, and atoi stops at the space, so "61 Marlow 197" gives 61.
      // Without any row but Robin's, the result is 0.
      if (row.find("Robin") == std::string::npos) return std::atoi(row.c_str());
    }
    return 0;
  };
  const auto isThere = [&] {
    const auto rows = Rows(panel);
    return !rows.empty() && rows.front().find("  ") == std::string::npos;  // with a name
  };
  RunUntil(isThere);
  Look("pages", panel);
  EXPECT_EQ(first(), 1);
  EXPECT_FALSE(panel->previousPageButton->IsEnabled());

  // Clicks on the arrows add up while a page loads.
  const int before = CallsOf("GetTournamentPagedLeaderboard");
  // This click starts a request, and a frame later two more come while it is under way. The three
  // together have to lead past place 60 with at most two requests: one for the first click and one
  // for the sum of the others.
  Press("ButtonNextPage");
  Pass(1);
  for (int i = 0; i < 2; ++i) Press("ButtonNextPage");
  RunUntil([&] { return first() > 60 && isThere(); });
  EXPECT_LE(CallsOf("GetTournamentPagedLeaderboard"), before + 2);

  Press("ButtonMyPage");
  RunUntil([&] {
    const auto rows = Rows(panel);
    return isThere() &&
           std::ranges::any_of(rows, [](const std::string& row) { return row.find("Robin") != std::string::npos; });
  });
  Look("own", panel);

  // If a page can't be loaded, the current page stays without an error dialog, and the buttons still work.
  const int shown = first(), calls = CallsOf("GetTournamentPagedLeaderboard");
  server.Fault("operation=GetTournamentPagedLeaderboard&kind=status&value=500");
  // The player's page may be the last one, where just the way back is open.
  Press(panel->nextPageButton->IsEnabled() ? "ButtonNextPage" : "ButtonPreviousPage");
  // Names may be missing while a page loads, so this waits for the request and also for the names
  // to be back.
  RunUntil([&] { return CallsOf("GetTournamentPagedLeaderboard") > calls && isThere(); });
  Pass(3);
  EXPECT_FALSE(Find<ErrorDialogPanel>());
  EXPECT_EQ(first(), shown);
  EXPECT_TRUE(isThere());

  for (const char* tab : {"tiebreakerToggle", "prizesToggle"}) {
    FindFields(panel->gameObject, tab).front()->Find<Toggle>()->Click();
    Look(tab, panel);
  }
  command->Exit();
}

TEST_F(TournamentLeaderboards, ShowTheTimeLeftToEnter) {
  // The remaining time is expected in German below, which begins with "noch".
  StringTable::SetLanguageByCode("de");
  const auto command = TournamentQuickStartCommand::Create(nullptr, false, kBeatTheClock, nullptr);
  command->Run();
  auto* panel = Await<PagedLeaderboardPanel>();
  RunUntil([&] { return !Rows(panel).empty(); });
  Pass(10);
  Look("to-enter", panel);
  const auto time = FindFields(panel->gameObject, "timerLabel");
  ASSERT_FALSE(time.empty());
  EXPECT_THAT(time.front()->Find<Label>()->Text(), testing::StartsWith("noch "));

  // The time to enter ends while the server has trouble.
  const int calls = CallsOf("GetTournamentInfo");
  server.Fault("operation=GetTournamentInfo&kind=status&value=500&times=0");
  // A second has 1e7 ticks, so the client's clock jumps 20 days ahead, past the end of entering.
  // The server's clock stays. The fault is set before, because the jump itself causes the request.
  Clock::SetByHand(Clock::UtcTicks() + std::int64_t(20 * 86400 * 1e7));
  RunUntil([&] { return CallsOf("GetTournamentInfo") > calls; });
  // Leaves a few frames in which an error dialog could appear.
  Pass(3);
  EXPECT_FALSE(Find<ErrorDialogPanel>());
  command->Exit();
}

TEST_F(TournamentLeaderboards, RetryLoadingTheFirstPage) {
  // The first two requests fail and the third succeeds, which makes the three calls awaited below.
  // The player must not notice the failures.
  server.Fault("operation=GetTournamentPagedLeaderboard&kind=status&value=500&times=2");
  const auto command = TournamentQuickStartCommand::Create(nullptr, false, kHundred, nullptr);
  command->Run();
  auto* panel = Await<PagedLeaderboardPanel>();
  RunUntil([&] { return !Rows(panel).empty() && CallsOf("GetTournamentPagedLeaderboard") == 3; });
  EXPECT_FALSE(Find<ErrorDialogPanel>());
  command->Exit();
}
