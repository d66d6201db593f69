// Plays every kind of tournament, from the home screen to the score that the server has saved.
#include "chance/Fingers.h"
#include "core/events/ApplicationEventManager.h"
#include "engine/input/Input.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/tournaments/GetTournamentLeaderboardExtRequest.h"
#include "play/RoundTest.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/end/EndOfGameSummaryPanel.h"
#include "shop/gear/GearProgressCommand.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/BaseTournamentData.h"
#include "tournaments/SampleTournaments.h"
#include "tournaments/TournamentDeepLinks.h"
#include "tournaments/boards/paged/PagedLeaderboardPanel.h"
#include "tournaments/brackets/BracketsPanel.h"
#include "tournaments/home/TournamentHomePanel.h"
#include "ui/dialogs/ProgressPanel.h"

namespace {
struct Kind {
  const char *name, *tab;
  bool isChallenge = false;    // closest to the hole
  const char* code = nullptr;  // the code or card digits to enter; null: none
};
constexpr const char *kLimitedTime = "02_MenuButton_Limited Time", *kReadyGo = "03_MenuButton_Ready-Go",
                     *kBracket = "04_MenuButton_Bracket", *kClub = "05_MenuButton_CC";

struct TournamentKinds : RoundTest {
  void OpenCard(const Kind& kind) {
    Click("ButtonPlayMenu");
    Click("Tournaments");
    Click(kind.tab);
    if (kind.isChallenge) Click("ctthButton");
    const Tournaments2021SmallEntry* card = nullptr;
    RunUntil([&] {
      card = CardOf(kind.name);
      return card != nullptr;
    });
    if (!card) return;
    tournament = card->baseTournamentData->id;
    ScrollTo(card->gameObject);
    Click(card->gameObject->name);
  }
  const Tournaments2021SmallEntry* CardOf(const std::string& name) {
    for (const auto* card : world.Root()->FindAllInChildren<Tournaments2021SmallEntry>()) {
      if (!card->gameObject->IsMarked() && card->baseTournamentData &&
          (card->baseTournamentData->name == name || card->baseTournamentData->id == name))
        return card;
    }
    return nullptr;
  }
  void ScrollTo(const GameObject* card) {
    RunUntil([&] {
      if (Fingers::IsInReach(card)) return true;
      const Vector2 middle(700, 300), way(0, Fingers::PixelOf(*card).y < middle.y ? 60 : -60);
      Input::InjectTouch(0, Touch::Phase::Began, middle);
      for (int i = 1; i <= 3; ++i) {
        world.Step(0.05);
        Input::InjectTouch(0, Touch::Phase::Moved, middle + way * float(i));
      }
      world.Step(0.05);
      Input::InjectTouch(0, Touch::Phase::Ended, middle + way * 3.0f);
      return false;
    });
  }

  void Enter(const Kind& kind) {
    Click("ButtonPlayRound");
    if (kind.code) {
      Type("CodeInput", kind.code);
      Click("ButtonConfirm");
      Click("ButtonAgree");
    }
    Click("Button_Buy_Credits");
  }

  // Presses any of these buttons until the condition holds, slowly enough for those that spend credits.
  void Press(const std::vector<std::string>& ways, const std::function<bool()>& until) {
    RunUntil([&, pressedAt = -1.0]() mutable {
      if (until()) return true;
      if (Clock::Time() - pressedAt < 0.7) return false;
      const auto buttons = Fingers::Buttons();
      for (const std::string& way : ways) {
        const auto found = std::ranges::find(buttons, way, [](const GameObject* button) { return button->name; });
        if (found == buttons.end()) continue;
        const Vector2 pixel = Fingers::PixelOf(**found);
        Input::InjectTouch(0, Touch::Phase::Began, pixel);
        world.Step();
        Input::InjectTouch(0, Touch::Phase::Ended, pixel);
        pressedAt = Clock::Time();
        break;
      }
      return false;
    });
    if (!HasFailure()) return;
    std::string reachable;
    for (const GameObject* button : Fingers::Buttons()) reachable += "\n" + Fingers::PlaceOf(button);
    ADD_FAILURE() << Fingers::Screen() << reachable;
  }
  void ExpectBoard(const Kind& kind) {
    auto ways = waysOn;
    std::erase(ways, "ButtonBack");  // would leave the leaderboard while it loads
    Press(ways,
          [&] { return kind.tab == kBracket ? bool(Find<BracketsPanel>()) : bool(Find<PagedLeaderboardPanel>()); });
    Pass(2);
    Photograph(std::string("after ") + kind.name);
  }
  void GoHomeAgain() {
    Press(waysOn, [&, since = Clock::Time()]() mutable {  // home may still give way to a leaderboard
      if (!Fingers::IsInReach(Seen("ButtonPlayMenu"))) since = Clock::Time();
      return Clock::Time() > since + 3;
    });
  }

  std::string PostedScore() {
    const std::int32_t player = PlayerLogic::CurrentPlayer()->csUserId;
    const auto request = New<GetTournamentLeaderboardExtRequest>(tournament, 200);
    request->includeTier = false;
    request->csUserId = player;
    Send(request);
    for (const auto& row : request->response->tournamentLeaderboardData) {
      if (row.csUserId == player) return row.finalScore;
    }
    return "none";
  }

  void Play(const Kind& kind) {
    SCOPED_TRACE(kind.name);
    OpenCard(kind);
    Enter(kind);
    Press({"ButtonNoThanks"}, [&] { return IsMeterReady(); });  // a club offers its passes
    PlayShot("feet=30");
    if (!kind.isChallenge) PlayShot("end=cup");
    if (kind.tab != kBracket) ExpectBoard(kind);
    GoHomeAgain();
    if (HasFailure()) return;
    const int score = std::atoi(PostedScore().c_str());
    if (kind.isChallenge) {
      EXPECT_NEAR(score, 3000, 100) << "the score should be the distance in hundredths of a foot";
    } else {
      EXPECT_EQ(score, 2);
    }
  }

  enum Moment { InHole, BetweenHoles, UnderLastPutt };
  void PlayIntoTheEnd(const Kind& kind, Moment moment, const char* consequence) {
    SCOPED_TRACE(kind.name);
    if (HasFailure()) return;
    const auto end = [&] { server.Post(server.Http() + "/control/contest?name=" + tournament, ""); };
    const auto endUnderStroke = [&](const char* order) {
      AwaitShotSetup();
      end();
      server.OrderShot(order);
      Swing();
    };
    OpenCard(kind);
    Enter(kind);
    Press({"ButtonNoThanks"}, [&] { return IsMeterReady(); });
    if (moment == InHole) {
      endUnderStroke("feet=30");
    } else {
      const char* const last = kind.isChallenge ? "feet=30" : "end=cup";
      PlayShot(last);
      if (moment == BetweenHoles) end();
      CloseCard();
      if (moment == UnderLastPutt) endUnderStroke(last);
    }
    AwaitText("count any more");
    Pass(1);
    Photograph(std::string("ended ") + kind.name);
    EXPECT_TRUE(Reads(consequence));
    Click(moment == UnderLastPutt ? "ButtonCancel" : "ButtonConfirm");
    ExpectBoard(kind);
    GoHomeAgain();
  }

  void SignInAs(const char* name, const char* password, const std::string& holes) {
    server.Post(server.Http() + "/control/holes?mode=" + holes, "");
    StartClient(name, password);
    GoHome();
    OptionsLogic::Options().holeInfoEnabled.Set(false);
  }
  void PlayAs(const char* name, const char* password, std::initializer_list<Kind> kinds) {
    SignInAs(name, password, "hole_1");
    for (const Kind& kind : kinds) {
      if (!HasFailure()) Play(kind);
    }
  }

  const std::vector<std::string> waysOn{"Button_Main_Menu", "ButtonClose",     "Button_Continue", "continueButton",
                                        "ButtonContinue",   "ButtonContinue2", "ButtonConfirm",   "ButtonBack"};
  std::string tournament;
};
}  // namespace

TEST_F(TournamentKinds, ArePlayedFromTheHomeScreenToThePostedScore) {
  PlayAs("Robin", "green18",
         {{"Harbour Open", kLimitedTime},
          {"Pin Hunters", kLimitedTime, true},
          {"Members' Medal", kLimitedTime, false, "BEACON"},
          {"Tidewater Card Classic", kLimitedTime, false, "402198"},
          {"Quick Nine", kReadyGo},
          {"Larkwater Duels", kBracket}});
}

TEST_F(TournamentKinds, ClubMembersCanPlayClubTournaments) {
  PlayAs("Alex", "larkclub5", {{"Larkwater Saturday", kClub}});
}

TEST_F(TournamentKinds, LeaderboardAppearsAfterEachOfSeveralRounds) {
  const Kind kind{"Three Days at Gullhaven", kLimitedTime};
  PlayAs("Robin", "green18", {kind});
  for (const char* day : {"second day", "third day"}) {
    SCOPED_TRACE(day);
    if (HasFailure()) return;
    EXPECT_EQ(server.Post(server.Http() + "/control/contest?name=" + tournament, "").body, day);
    const std::string entered = tournament;  // the next one has the same name
    OpenCard({entered.c_str(), kLimitedTime});
    Click("ButtonPlayRound");
    Press({"ButtonNoThanks"}, [&] { return IsMeterReady(); });
    PlayShot("feet=30");
    PlayShot("end=cup");
    ExpectBoard(kind);
    GoHomeAgain();
  }
}

// The back key must not interrupt the way to the round.
TEST_F(TournamentKinds, LeaderboardButtonStartsTheRoundDespiteTheBackKey) {
  SignInAs("Robin", "green18", "hole_1");
  const auto link = std::make_shared<TournamentQuickStartDeepLink>();
  link->tournamentId = kHundred;
  Find<TopMainMenuCommand>()->DispatchDeepLink(link);
  Await<PagedLeaderboardPanel>();
  Click("ButtonCallToAction");
  RunUntil([&] { return CallsOf("GameSetup") == 1; });
  RunUntil([&] {
    if (Find<TopMainMenuCommand>() && !Find<ProgressPanel>()) ApplicationEventManager::PressBackKey();
    return Find<HUDCommand>() || Find<TopHomeMenuPanel>();
  });
  EXPECT_TRUE(Find<HUDCommand>());
}

// The player learns between two strokes what happens to the round and the fee.
TEST_F(TournamentKinds, PlayersLearnThatTheTournamentEndedDuringTheirRound) {
  SignInAs("Robin", "green18", "random_2");
  PlayIntoTheEnd({"Harbour Open", kLimitedTime}, InHole, "keep their place");
  PlayIntoTheEnd({"Three Days at Gullhaven", kLimitedTime}, BetweenHoles, "fee is not paid back");
  PlayIntoTheEnd({"Pin Hunters", kLimitedTime, true}, BetweenHoles, "fee is not paid back");
  PlayIntoTheEnd({"Daily Nine", kLimitedTime}, UnderLastPutt, "keep their place");
}

// After the end, the server refuses another try, and the leaderboard lacks this one.
TEST_F(TournamentKinds, LateChallengeResultHasNoRankAndNoSecondTry) {
  SignInAs("Robin", "green18", "hole_1");
  OpenCard({"Pin Hunters", kLimitedTime, true});
  Enter({"Pin Hunters", kLimitedTime, true});
  AwaitShotSetup();
  server.Post(server.Http() + "/control/contest?name=" + tournament, "");
  PlayShot("feet=30");
  AwaitText("count any more");
  Click("ButtonCancel");
  Press(waysOn, [&] { return bool(Find<EndOfGameSummaryPanel>()); });
  Pass(1);
  Photograph("late challenge");
  EXPECT_FALSE(Seen("Button_Continue"));
  EXPECT_FALSE(Seen("yourStandingLabel"));
  Click("Button_Main_Menu");
}

TEST_F(TournamentKinds, PlayersLearnThatAClubTournamentEndedDuringTheirRound) {
  SignInAs("Alex", "larkclub5", "random_2");
  PlayIntoTheEnd({"Larkwater Saturday", kClub}, InHole, "keep their place");
}

// A player who is still playing when the bracket goes on has lost the match.
TEST_F(TournamentKinds, PlayersLearnThatTheBracketMovedOnDuringTheirRound) {
  SignInAs("Robin", "green18", "random_2");
  PlayIntoTheEnd({"Larkwater Duels", kBracket}, InHole, "decide your match");
}

TEST_F(TournamentKinds, RoundResumedAfterTheTournamentEndedDoesNotCount) {
  SignInAs("Robin", "green18", "random_2");
  OpenCard({"Daily Nine", kLimitedTime});
  Enter({"Daily Nine", kLimitedTime});
  PlayShot("feet=30");
  server.Post(server.Http() + "/control/contest?name=" + tournament, "");
  KillClientAndStartAgain();
  Click("Button_Resume");
  AwaitText("count any more");
  Photograph("ended while away");
  Click("ButtonCancel");  // plays on
  PlayShot("end=cup");
  CloseCard();
  PlayShot("end=cup");
  ExpectBoard({"Daily Nine"});
  EXPECT_EQ(PostedScore(), "none");
}

// A saved round has the distances for a challenge's card, but not the pars for a stroke play card.
TEST_F(TournamentKinds, ScorecardIsHiddenWhenTheParsAreMissing) {
  SignInAs("Robin", "green18", "random_2");
  for (const Kind& kind : {Kind{"Pin Hunters", kLimitedTime, true}, Kind{"Daily Nine", kLimitedTime}}) {
    SCOPED_TRACE(kind.name);
    if (HasFailure()) return;
    OpenCard(kind);
    Enter(kind);
    PlayShot("feet=30");
    KillClientAndStartAgain();
    server.Fault("kind=hold&operation=GetGearProgress");
    Click("Button_Resume");
    Await<GearProgressCommand>();  // cancelling an earlier step would lead elsewhere
    Click("ButtonCancel");
    server.Post(server.Http() + "/control/release", "");
    ExpectBoard(kind);
    EXPECT_EQ(Seen("scorecardToggle") != nullptr, kind.isChallenge);
    if (kind.isChallenge) Click("scorecardToggle");
    GoHomeAgain();
  }
}

// A round has a single try, which a "Cancel" before the first tee must not use up, however late the server answers.
TEST_F(TournamentKinds, CancellingBeforeTheFirstTeeKeepsTheOnlyTry) {
  SignInAs("Robin", "green18", "hole_1");
  const Kind kind{"Three Days at Gullhaven", kLimitedTime};
  const std::int32_t credits = PlayerLogic::CurrentPlayer()->credits;
  OpenCard(kind);
  struct {
    const char *mishap, *wayOut;
  } const cases[] = {
      {"kind=delay&value=4000", "ButtonCancel"}, {"kind=hold", "ButtonCancel"}, {"kind=drop&times=0", "Button2_2"}};
  for (const auto& [mishap, wayOut] : cases) {
    SCOPED_TRACE(mishap);
    server.Fault(std::string("operation=GameSetup&") + mishap);
    Click("ButtonPlayRound");
    Press({"Button_Buy_Credits"}, [&, wayOut = wayOut] { return Seen(wayOut); });
    Photograph(std::string("preparing ") + mishap);
    Click(wayOut);
    Pass(1);
    Photograph(std::string("called off ") + mishap);
    server.Post(server.Http() + "/control/release", "");
    server.Post(server.Http() + "/control/clear", "");
    if (HasFailure()) return;
  }
  server.Post(server.Http() + "/control/holes?mode=hole_1", "");
  Click("ButtonPlayRound");
  Press({"Button_Buy_Credits"}, [&] { return IsMeterReady(); });
  PlayShot("end=cup");
  ExpectBoard(kind);
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, credits - 20);
}

// Matches with a waiting opponent come first.
TEST_F(TournamentKinds, BracketsWithAMatchToPlayAreListedFirst) {
  SignInAs("Robin", "green18", "hole_1");
  Click("ButtonPlayMenu");
  Click("Tournaments");
  Click(kBracket);
  RunUntil([&] { return CardOf("Harbour Sixteen") != nullptr; });
  Pass(1);
  Photograph("match that waits");
  std::vector<const Tournaments2021SmallEntry*> cards;
  for (const auto* card : world.Root()->FindAllInChildren<Tournaments2021SmallEntry>()) {
    if (card->baseTournamentData && card->gameObject->IsActiveInTree()) cards.push_back(card);
  }
  ASSERT_GT(cards.size(), 1U);
  const auto* first = *std::ranges::min_element(cards, {}, [](const auto* card) {
    const Vector3 corner = card->gameObject->template Find<Widget>()->WorldCorners()[1];
    return std::pair(-corner.y, corner.x);
  });
  EXPECT_EQ(first->baseTournamentData->status, PlayerTournamentStatus::NeedsToPlay);
}

TEST_F(TournamentKinds, SayWhenTheNextMatchIsTheFinal) {
  SignInAs("Robin", "green18", "hole_1");
  const Kind bracket{"Harbour Sixteen", kBracket};
  OpenCard(bracket);
  AwaitText("Win, and you move on.");
  for (int won = 0; won < 3; ++won) {
    const std::string result = "/control/result?player=Robin&score=-9&card=27&name=" + tournament;
    EXPECT_EQ(server.Post(server.Http() + result, "").status, 200);
    EXPECT_EQ(server.Post(server.Http() + "/control/contest?name=" + tournament, "").status, 200);
  }
  KillClientAndStartAgain();
  GoHome();
  OpenCard(bracket);
  AwaitText("This is the final. Play 9 holes and win.");
  Pass(1);
  Photograph("bracket-final");
}
