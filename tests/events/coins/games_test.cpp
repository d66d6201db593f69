/*
 * Plays coin games against a bot called Marlow and follows the money: stake, prize, refund and
 * sponsor pack. The fixture sets up and wins a match and can click through whatever screens follow
 * it. The tests then compare the player's coins and goals, stop the client before the rewards are
 * seen, time the prompts before the first tee, and count the rooms offered in the tutorial.
 */
#include "clubs/passes/CC_UsePassPanel.h"
#include "engine/data/FindFirst.h"
#include "engine/ui/touch/UiInput.h"
#include "events/coins/RoomSelectEntry.h"
#include "events/coins/RoomSelectPanel.h"
#include "events/coins/SponsorAwardPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "play/game/flow/PlayGameCommand.h"
#include "play/game/holeinfo/HoleInfoPanel.h"
#include "shop/gear/packs/SponsorPackOpeningPanel.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

struct CoinGames : LiveMatchTest {
  // Can be called with a client already signed in or as the first step of a test. It stops at the
  // result, before any reward screen is clicked away.
  void WinAgainstMarlow() {
    server.Post(server.Http() + "/control/bots?mood=loses", "");
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = "hole_3";
    setup->hole = 3;
    setup->gameType = GameType::StrokePlay;
    setup->coinsEntryFee = "100";
    StartAgainst({"Marlow"}, setup);
    server.OrderLuck(true);
    PlayToEnd("end=cup");
    // Passes if both texts are there or both are missing; only one without the other fails.
    EXPECT_EQ(Reads("Continue"), Reads("Winner")) << "the Continue button should appear together with the result";
  }
  // Clicks any button that leads on, until a T is open.
  template <class T>
  void GoOnTo() {
    RunUntil([&] {
      // Checked before the clicks, so that the buttons of the awaited panel itself are left alone.
      if (Find<T>()) return true;
      for (const char* way :
           {"Button_Continue", "continueButton", "ButtonGeneric", "Button_Close", "Button_Main_Menu"}) {
        if (GameObject* button = Seen(way)) UiInput::Click(button);
      }
      return false;
    });
  }
};

// Sasha has one sponsor, and wears a complete set of gear from another.
TEST_F(CoinGames, AWinWithAGearSetRefundsTheStakeAndGivesAPack) {
  StartClient("Sasha", "sponsor6");
  GoHome();
  // Asks the server for the goals each time, so the win is counted there and not just in the
  // client's memory.
  const auto countWins = [&] {
    const auto request = New<GetPlayerGoalsRequest>();
    Send(request);
    return FindFirst(request->response->goalData.weeklyGoals, &PlayerGoal::goalType, "WEEKLY_WIN_COIN_GAMES")->progress;
  };
  const int wins = countWins();
  WinAgainstMarlow();
  GoOnTo<SponsorAwardPanel>();
  Pass(0.5);
  Photograph("coin-game-set-bonus");
  GoOnTo<SponsorPackOpeningPanel>();
  Pass(1);
  Photograph("coin-game-pack");
  GoOnTo<TopHomeMenuPanel>();
  // The sum is 125,180. Without the refund of the entry fee of 100 it would be 125,080.
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->coins, 125000 + 80 + 100)
      << "the player should get the prize and the refunded stake";
  EXPECT_EQ(countWins(), wins + 1);
}

TEST_F(CoinGames, WinningsArePaidEvenIfTheClientCrashes) {
  WinAgainstMarlow();
  // Stopped before any reward screen was clicked, so the payment can't depend on the player seeing
  // them.
  KillClientAndStartAgain();
  GoHome();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->coins, 125000 + 80 + 100) << "the stake should be refunded, too";
}

// A player who ignores all questions before the first tee is still ready before the server gives up after 90 seconds.
TEST_F(CoinGames, UnansweredPromptsCloseBeforeTheLoadingTimeout) {
  StartClient("Alex", "larkclub5");
  GoHome();
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->hole = 3;
  setup->gameType = GameType::StrokePlay;
  setup->coinsEntryFee = "100";
  StartAgainst({"Marlow"}, setup);
  Await<PlayGameCommand>();
  const double begin = Clock::RealTime();
  // Leaves 35 of the 90 seconds for both prompts, which nobody answers.
  world.Step(55);  // seconds of loading
  // Makes the second prompt appear as well, for the longest possible wait.
  OptionsLogic::Options().holeInfoEnabled.Set(true);
  Await<CC_UsePassPanel>();
  Await<HoleInfoPanel>();
  RunUntil([&] { return !Find<HoleInfoPanel>(); });
  RunUntil([&] { return CallsOf("ShotLoadComplete") > 0; });
  EXPECT_LT(Clock::RealTime() - begin, 90);
}

// The tutorial's first match is played in the only open room, against a bot.
TEST_F(CoinGames, TutorialOffersExactlyOneOpenRoom) {
  StartClient("Tilly", "trained3");
  GoHome();
  Pass(2);
  Photograph("coin-first-home");
  Click("ButtonPlay");
  const auto* rooms = Await<RoomSelectPanel>();
  Pass(1);
  Photograph("coin-first-room");
  std::vector<RoomSelectEntry*> open;
  for (RoomSelectEntry* room : rooms->gameObject->FindAllInChildren<RoomSelectEntry>()) {
    // Rooms that are hidden or locked don't count as open, although their entries exist.
    if (room->gameObject->IsActive() && !room->IsLocked()) open.push_back(room);
  }
  ASSERT_EQ(open.size(), 1U);
  Click(open.front()->gameObject->name);
  Await<MPVersusPanel>();
  Await<PlayMpGameCommand>();
  EXPECT_EQ(Game().MultiplayerCount(), 2);
}
