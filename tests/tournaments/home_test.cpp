/*
 * Drives the tournaments page from the home screen: a deep link starts its command, the panel
 * appears once the needed lists have loaded, and tests then choose tabs, open cards and enter
 * codes. World steps alternate with server answers, so pages and replies move on together. Several
 * tests make the server fail, hold back replies or end a tournament midway, and check whether the
 * player stays on the page or gets home. The last test needs no page and compares the ribbon texts
 * of the tables with those of the event calendar.
 */
#include "account/verification/AgeVerificationSelectionPanel.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/web/WebTransfer.h"
#include "menu/HomeTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "play/world/CourseConfig.h"
#include "shop/promotions/PromoAsset.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/card/TournamentDetailCommand.h"
#include "tournaments/entry/TournamentConfirmationPanel.h"
#include "tournaments/home/TournamentHomeCommand.h"
#include "tournaments/home/TournamentHomePanel.h"
#include "tournaments/lists/TournamentFacts.h"
#include "tournaments/lists/TournamentRibbon.h"
#include "ui/dialogs/EnterCodePanel.h"
#include "ui/dialogs/ProgressPanel.h"

namespace {
struct TournamentHome : ::Home {
  using Link = TournamentHomeDeepLink;
  // Reads as null once the command is gone. Tests rely on that to see that the page has closed,
  // since none of them clears it.
  Ref<TournamentHomeCommand> command;

  TournamentHome() {
    // Adds the courses to the shared configuration before a test opens the page. Just their ids
    // are filled in.
    for (const char* id : {"LARK", "GULL", "LARK_SC_01"}) {
      CourseConfig::Course course;
      course.courseId = id;
      CourseConfig::Instance().course.push_back(course);
    }
  }
  // Without an argument this opens the page as an empty link does. The command is looked up right
  // after the dispatch, so it is available before the panel has appeared.
  void Open(const Link& link = {}) {
    menu->DispatchDeepLink(std::make_shared<Link>(link));
    command = Ref<TournamentHomeCommand>(Running<TournamentHomeCommand>());
  }
  // Waits for the panel as well as returning it, so a bare call serves as the wait for the page to
  // open.
  TournamentHomePanel* Panel() { return Await<TournamentHomePanel>(); }
  // Clicks a tab or a toggle, and gives its page time to load.
  void Choose(const char* name) {
    UiInput::Click(world.Root()->FindByName(name));
    Pass(0.3);
  }
  // Lets the server answer after each step of 0.05 seconds, so a request made in one step can have
  // its reply before the next. Passing 0.3 seconds takes about six such rounds.
  void Pass(double seconds) {
    for (double t = 0; t < seconds; t += 0.05) {
      world.Step(0.05);
      LetServerAnswer();
    }
  }
  std::vector<std::string> Cards() {
    std::vector<std::string> names;
    for (const auto* entry : Panel()->gameObject->FindAllInChildren<Tournaments2021SmallEntry>()) {
      // Entries that hold no tournament are skipped, as they have no name to list.
      if (entry->baseTournamentData) names.push_back(entry->baseTournamentData->name);
    }
    return names;
  }
  bool Has(const std::string& name) {
    const auto cards = Cards();
    return std::ranges::find(cards, name) != cards.end();
  }
  // Searches all commands from the root and gives null if none of this type is there, so it can be
  // used as a condition for waiting.
  template <class T>
  T* Running() {
    return BaseCommand::FindCommand<T>(BaseCommand::Root());
  }
};
}  // namespace

TEST_F(TournamentHome, EveryTabShowsItsTournaments) {
  Open();
  Panel();
  Pass(0.5);
  Photograph("tournaments_featured");
  Choose("02_MenuButton_Limited Time");
  EXPECT_TRUE(Has("Harbour Open"));
  EXPECT_FALSE(Has("Pin Hunters"));
  Photograph("tournaments_limited");
  for (const auto* entry : Panel()->gameObject->FindAllInChildren<Tournaments2021SmallEntry>()) {
    const auto shows = [&](const char* part) { return entry->gameObject->FindByName(part)->IsActive(); };
    EXPECT_NE(shows("tournamentTexture"), shows("emptyPicture"))
        << "either the picture or its placeholder should be active, not both";
  }
  Choose("ctthButton");
  EXPECT_TRUE(Has("Pin Hunters"));
  EXPECT_FALSE(Has("Harbour Open"));
  Choose("03_MenuButton_Ready-Go");
  Photograph("tournaments_ready");
  Choose("05_MenuButton_CC");
  Photograph("tournaments_club");
  Choose("06_MenuButton_MyTournaments");
  // The code button belongs to the player's own tournaments, and its becoming active shows that
  // this page is ready.
  RunUntil([&] { return Panel()->enterCodeButton->gameObject->IsActive(); });
  Photograph("tournaments_mine");
  EXPECT_TRUE(Has("Harbour Sixteen")) << "a bracket whose next match is due should be listed";
  Click("TournamentEntry_0000");
  RunUntil([&] { return Running<TournamentDetailCommand>() != nullptr; });
  Pass(1);
  Photograph("tournaments_mine_bracket");
  EXPECT_TRUE(world.Root()->FindByName("placeholderLabel")->IsActiveInTree())
      << "the card should show the same text as on the brackets' page";
  Click("ButtonCloseCard");
  RunUntil([&] { return !Running<TournamentDetailCommand>(); });

  // A card opens in front of its list, and closing it leads back there.
  Choose("02_MenuButton_Limited Time");
  Click("TournamentEntry_0000");
  RunUntil([&] { return Running<TournamentDetailCommand>() != nullptr; });
  // Ends the card's command directly, where the bracket's card above was closed with its button.
  // Both ways have to lead back to the list.
  Running<TournamentDetailCommand>()->Exit();
  RunUntil([&] { return !Running<TournamentDetailCommand>(); });
  EXPECT_TRUE(Has("Harbour Open"));
  Choose("01_MenuButton_Featured");
  EXPECT_TRUE(command->IsRunning());
}

TEST_F(TournamentHome, FailedListReturnsToTheHomeScreen) {
  // This fault has to outlast a single request, as both passes of the loop below need the bracket
  // list to fail.
  server.Fault("operation=GetActiveBracketTournaments&kind=status&value=500&times=0");
  Link club;
  club.type = Link::Category::CountryClub;
  // Opened normally, the page needs the bracket list at once and fails while loading. Opened at
  // the clubs, it appears first and fails when the bracket tab is chosen. Both have to end at the
  // home screen.
  for (const bool fromClubsPage : {false, true}) {
    Open(fromClubsPage ? club : Link());
    if (fromClubsPage) {
      Panel();
      Choose("04_MenuButton_Bracket");
    }
    Await<ErrorDialogPanel>();
    Click("Button2_2");
    RunUntil([&] { return !command && IsHome(); });
  }
}

TEST_F(TournamentHome, OpensWithoutRecommendationsThatDontCome) {
  const auto waitFor = [&](const std::function<bool()>& condition) {  // ignores replies that the server holds back
    // Gives up after ten seconds and then evaluates the condition once more, so the caller can
    // tell success from a timeout.
    for (const double begin = Clock::Time(); !condition() && Clock::Time() < begin + 10;) {
      WebTransfer::Work(0.02);
      world.Step(0.02);
    }
    return condition();
  };
  server.Fault("operation=GetTournamentRecommendations&kind=hold&times=0");
  Open();
  EXPECT_TRUE(waitFor([&] { return Find<TournamentHomePanel>(); }));
  command->Exit();
  EXPECT_TRUE(waitFor([&] { return !command && IsHome(); }));

  // Unlike the recommendations, the calendar is needed before the page can open. The player is
  // left with the progress panel, whose cancel button has to become usable.
  server.Fault("operation=GetTournamentCalendar&kind=hold&times=0");
  Open();
  EXPECT_TRUE(
      waitFor([&] { return Find<ProgressPanel>() && Find<ProgressPanel>()->cancelButton->IsActiveAndEnabled(); }));
  UiInput::Click(Find<ProgressPanel>()->cancelButton->gameObject);
  EXPECT_TRUE(waitFor([&] { return !command && IsHome(); })) << "cancelling should return to the home screen";
  // Lets go of the replies still held, so that none stays open after the test.
  server.Post(server.Http() + "/control/release", "");
}

TEST_F(TournamentHome, DecliningTheFeaturedTournamentsFeeAsksOnlyOnce) {
  PlayerLogic::CurrentPlayer()->age = 0;
  PlayerLogic::CurrentPlayer()->ageStatus = AgeStatus::Unknown;
  Open();
  Panel();
  Pass(0.5);
  // The featured entry's target is the key of its details. They are changed in the shared map, so
  // this has to come after the page has loaded them and before the button is clicked.
  auto& featured = *(*TournamentLogic::tournamentDetailsDataMap)[(*TournamentLogic::featuredTournament)->target];
  featured.status = PlayerTournamentStatus::NotEligible;
  featured.minAge = 18;
  featured.entryFee = 100;
  UiInput::Click(Panel()->featuredTournament->playNowSignUpButton->gameObject);
  Await<ConfirmPanel>();
  Pass(0.5);
  Photograph("tournaments_featured_fee");
  Click("ButtonCancel");
  // Leaves time for a second question to come up, which must not happen.
  Pass(2);
  EXPECT_FALSE(Find<ConfirmPanel>());
  EXPECT_TRUE(command->IsRunning() && Panel()->clicks) << "declining the fee should not leave the page";
}

// The guest has already given an age for a multiplayer game.
TEST_F(TournamentHome, GuestsWithAKnownAgeCanEnterTheFeaturedTournament) {
  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 1);
  Open();
  Panel();
  Pass(0.5);
  // Opens the card and closes it again first, so that signing up is tried on a page that the
  // player has come back to.
  UiInput::Click(Panel()->featuredTournament->learnMoreButton->gameObject);
  RunUntil([&] { return Running<TournamentDetailCommand>(); });
  Running<TournamentDetailCommand>()->Exit();
  RunUntil([&] { return !Running<TournamentDetailCommand>(); });
  Pass(0.5);
  UiInput::Click(Panel()->featuredTournament->playNowSignUpButton->gameObject);
  // Reaching the confirmation means that no question about the age came in between.
  Await<TournamentConfirmationPanel>();
}

TEST_F(TournamentHome, ALinkToTheClubsPageWaitsForNoOtherLists) {
  // The bracket list would fail if it were requested, so an error dialog would show that the
  // clubs' page had waited for it.
  server.Fault("operation=GetActiveBracketTournaments&kind=status&value=500");
  Link club;
  club.type = Link::Category::CountryClub;
  Open(club);
  Panel();
  Pass(0.3);
  EXPECT_FALSE(Find<ErrorDialogPanel>());
  // The fault may not have been used up. It has to go before another tab loads its lists.
  server.Post(server.Http() + "/control/clear", "");
  Choose("02_MenuButton_Limited Time");
  RunUntil([&] { return Has("Harbour Open"); });
}

TEST_F(TournamentHome, LinksOpenAPageOrReportAnUnknownTournament) {
  Link readyGo;
  readyGo.type = Link::Category::ReadyGo;
  readyGo.tournamentType = TournamentType::SkillChallenge;
  Open(readyGo);
  Panel();
  Pass(0.2);
  // The toggle being on shows that the link's tournament type was applied along with its category.
  EXPECT_TRUE(Panel()->ctthButton->Value());
  command->Exit();
  RunUntil([&] { return IsHome(); });

  // The first id doesn't have the usual form; the second does, but belongs to no tournament. Both
  // have to be reported.
  for (const char* unknown : {"123", "5a0c1f6e-3d52-4c1b-9f5e-000000000000"}) {
    Link link;
    link.tournamentId = unknown;
    Open(link);
    EXPECT_TRUE(Await<ErrorDialogPanel>()) << unknown;
    EXPECT_TRUE(command->IsRunning());
    command->Exit();
    // The dialog has to be gone too, or the next pass would take the old one for its own.
    RunUntil([&] { return IsHome() && !Find<ErrorDialogPanel>(); });
  }
}

TEST_F(TournamentHome, CardOpensAgainAfterTheAgeCheck) {
  PlayerLogic::CurrentPlayer()->age = 0;
  PlayerLogic::CurrentPlayer()->ageStatus = AgeStatus::Unknown;
  Open();
  Panel();
  Choose("02_MenuButton_Limited Time");
  for (const auto* entry : Panel()->gameObject->FindAllInChildren<Tournaments2021SmallEntry>()) {
    if (entry->baseTournamentData && entry->baseTournamentData->name == "Captain's Table") {
      UiInput::Click(entry->gameObject);
      break;
    }
  }
  RunUntil([&] { return Running<TournamentDetailCommand>(); });
  // Remembered now, since this command ends during the age check and a new one has to show the
  // same tournament.
  const std::string id = Running<TournamentDetailCommand>()->ShownId();
  for (const char* button : {"ButtonPlayRound", "Button_Next", "Button_Next", "Button_Confirm"}) {
    RunUntil([&] { return world.Root()->FindByName(button) && world.Root()->FindByName(button)->IsActiveInTree(); });
    Pass(0.5);
    // The year can be asked for at one of these steps, so each looks for it before pressing on.
    // The button is pressed only after the selection reports 1990, as the click alone doesn't
    // prove that the year was taken.
    if (GameObject* year = world.Root()->FindByName("yearSelection"); year && year->IsActiveInTree()) {
      UiInput::Click(year->FindByName("1990"));
      RunUntil([&] { return year->Find<AgeVerificationSelectionPanel>()->GetSelectedString() == "1990"; });
    }
    Click(button);
  }
  // The old card has to close before waiting for the new one. Otherwise the second wait would be
  // met at once by the card that was open all along.
  RunUntil([&] { return !Running<TournamentDetailCommand>(); });
  RunUntil([&] { return Running<TournamentDetailCommand>(); });
  EXPECT_EQ(Running<TournamentDetailCommand>()->ShownId(), id);
  Pass(1);
  Photograph("tournaments_open_again");
  // A position of 0 means that the description begins with this sentence.
  EXPECT_EQ(TextOf("description").find("You can enter now."), 0U);
  Running<TournamentDetailCommand>()->Exit();
  RunUntil([&] { return !Running<TournamentDetailCommand>(); });
  EXPECT_TRUE(Has("Captain's Table")) << "closing the card should return to the page it was opened from";
}

TEST_F(TournamentHome, ListReloadsAfterShowingAnEndedTournament) {
  Open();
  Panel();
  Choose("02_MenuButton_Limited Time");
  const auto press = [&](const char* button) {
    RunUntil([&] { return world.Root()->FindByName(button) && world.Root()->FindByName(button)->IsActiveInTree(); });
    Pass(0.5);
    Click(button);
  };
  // Takes the field to compare as an argument, so one search serves for both name and id. It gives
  // null when no entry matches, so idOf and open need a tournament that is listed.
  const auto entryOf = [&](auto BaseTournamentData::* field, const std::string& value) {
    const auto entries = Panel()->gameObject->FindAllInChildren<Tournaments2021SmallEntry>();
    const auto found = std::ranges::find_if(entries, [&](const auto* entry) {
      return entry->baseTournamentData && (*entry->baseTournamentData).*field == value;
    });
    return found == entries.end() ? nullptr : *found;
  };
  const auto idOf = [&](const char* name) { return entryOf(&BaseTournamentData::name, name)->baseTournamentData->id; };
  const auto open = [&](const std::string& id) {
    UiInput::Click(entryOf(&BaseTournamentData::id, id)->gameObject);
    RunUntil([&] { return Running<TournamentDetailCommand>(); });
  };
  // Moves the contest on at the server alone. The list on the device still shows it until it is
  // loaded again.
  const auto end = [&](const std::string& id) { server.Post(server.Http() + "/control/contest?name=" + id, ""); };
  const auto closeAndExpectListWithout = [&](const std::string& id) {
    // Counted before the card closes, so that the wait sees the reload caused by closing and not
    // an earlier one.
    const int loads = CallsOf("GetTournamentCalendar");
    press("ButtonCloseCard");
    RunUntil([&] { return CallsOf("GetTournamentCalendar") > loads && !Running<TournamentDetailCommand>(); });
    Pass(1);
    // Some entry has to be left, or the ended tournament would be missing merely because the list
    // is empty.
    EXPECT_TRUE(Find<Tournaments2021SmallEntry>());
    EXPECT_FALSE(entryOf(&BaseTournamentData::id, id));
  };

  std::string id = idOf("Captain's Table");
  end(id);  // before its card opens
  open(id);
  closeAndExpectListWithout(id);

  id = idOf("Harbour Open");
  open(id);
  press("ButtonPlayRound");
  // Ends the tournament while the fee is being confirmed, so it is the entry itself that fails and
  // brings up the error.
  end(id);
  press("Button_Buy_Credits");
  RunUntil([&] { return Find<ErrorDialogPanel>(); });
  Photograph("tournaments_over");
  press("Button1");
  RunUntil([&] { return !Find<ErrorDialogPanel>(); });
  closeAndExpectListWithout(id);
}

TEST_F(TournamentHome, APrivateTournamentIsFoundByItsCode) {
  Open();
  Panel();
  Choose("06_MenuButton_MyTournaments");
  RunUntil([&] { return Panel()->enterCodeButton->gameObject->IsActive(); });
  Click("ButtonEnterCode");
  auto* screen = Await<EnterCodePanel>();
  auto* input = screen->gameObject->FindInChildren<TextInput>();
  input->SetValue("CANDLE");
  Click("ButtonConfirm");
  RunUntil([&] { return Find<ErrorDialogPanel>() != nullptr; });
  Click("Button1");
  RunUntil([&] { return !Find<ErrorDialogPanel>(); });
  Pass(0.2);
  // A rejected code stays in the input, and the screen is still the one that was opened first.
  EXPECT_EQ(screen->Code(), "CANDLE");

  input->SetValue("LANTERN");
  // The code is right this time, but the request fails with an error. The same input has to be
  // accepted when it is confirmed again without typing.
  server.Fault("operation=GetHiddenTournament&kind=errorCode&value=1");
  Click("ButtonConfirm");
  RunUntil([&] { return Find<ErrorDialogPanel>() != nullptr; });
  Click("Button2_2");
  Pass(2);
  EXPECT_FALSE(Find<ErrorDialogPanel>()) << "an error doesn't mean that the code is wrong";
  Click("ButtonConfirm");
  RunUntil([&] { return Running<TournamentDetailCommand>() != nullptr; });
  // The code has to travel with the card, since the tournament was found by it and isn't in a
  // list.
  EXPECT_EQ(Running<TournamentDetailCommand>()->tournamentCode, "LANTERN");
}

TEST_F(TournamentHome, RibbonShowsThePlayersStatus) {
  using Status = PlayerTournamentStatus;
  using Reason = PlayerTournamentStatusReason;
  // The map holds this same object, so the status and reason that each row sets are also what a
  // lookup by id finds.
  const auto played = std::make_shared<TournamentDataExpanded>();
  played->id = "played";
  played->rounds.resize(3);
  played->rounds[0].playType = TournamentRoundType::Single;
  played->rounds[1].playType = TournamentRoundType::Unlimited;
  // Makes the second round, the unlimited one, the current one. The calendar can then report round
  // 1 as played.
  played->currentRound = 2;
  (*TournamentLogic::tournamentDetailsDataMap)["played"] = played;
  const auto repeated = Reason::EnteredActiveUnlimitedPlayRoundScorePosted;
  const struct {
    Status status;
    Reason reason;
    // An empty key stands for no text. The two columns differ where the table and the calendar
    // word the same status differently.
    const char *inTable, *inCalendar;  // keys of texts
  } rows[] = {
      {Status::NotEntered, Reason::None, "", ""},
      {Status::NotEligible, Reason::NotEnteredNotStarted, "Tournaments.StartingSoon",
       "TournamentStatusMessageNotEligible"},
      {Status::NotEligible, Reason::NotEnteredTooYoung, "TournamentStatusMessageNotEligible",
       "TournamentStatusMessageNotEligible"},
      {Status::NeedsToPlay, repeated, "playAgain", "playAgain"},
      {Status::NeedsToPlay, Reason::None, "TournamentStatusMessageNeedsToPlay", "TournamentStatusMessageNeedsToPlay"},
      {Status::Played, repeated, "playAgain", "Round 1 played"},
      {Status::Played, Reason::EnteredCompletedTourneyWithNoPlayoffNotOver, "TournamentStatusMessagePlayed",
       "TournamentStatusMessagePlayed"},
      {Status::Played, Reason::EnteredMissedCutTourneyNotOver, "TournamentStatusMessagePlayed",
       "TournamentStatusMessageMissedCut"},
      {Status::NeedsToQualify, Reason::None, "", "needsToQualify"},
  };
  // Makes a missing ribbon and one with an empty text compare alike, so the rows don't tell these
  // two apart.
  const auto textOf = [](const std::optional<TournamentRibbon>& ribbon) { return ribbon ? ribbon->text : ""; };
  const auto text = [](const char* key) { return *key ? StringTable::GetString(key) : ""; };
  for (const auto& row : rows) {
    played->status = row.status;
    played->reason = row.reason;
    EXPECT_EQ(textOf(TournamentRibbon::InTable(*played, 3)), text(row.inTable)) << NameOf(row.status);
    EXPECT_EQ(textOf(TournamentRibbon::InEventCalendar(*played, Tier::Pro, 3)), text(row.inCalendar))
        << NameOf(row.status);
  }

  BracketTournamentData bracket;
  bracket.status = Status::NotEntered;
  bracket.maxPlayers = 10;
  // Of ten places, 2 players leave eight, which is not worth a text. With 8 players two are left,
  // and with 9 the singular is used.
  for (const auto& [players, spots] : {std::pair{2, ""}, {8, "2 spots left"}, {9, "1 spot left"}}) {
    bracket.currentPlayers = players;
    EXPECT_EQ(textOf(TournamentRibbon::InTable(bracket, 3)), spots);
  }
  // A bracket for another tier than the player's has to be marked as closed, which also requires
  // that a ribbon is there at all.
  bracket.tier = Tier::Pro;
  EXPECT_TRUE(TournamentRibbon::InEventCalendar(bracket, Tier::Amateur, 3)->isClosed);
}
