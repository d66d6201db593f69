/*
 * Follows the player from the play menu into a custom game and home again. Choose sends a deep
 * link to the main menu and stops at the choice between hosting and joining; the tests go on from
 * there by clicks or a second deep link. Trouble is arranged at the server before Choose, and each
 * test ends with the home menu in place.
 */
#include "clubs/CountryClubDeepLinks.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/title/BackDropPanel.h"
#include "multiplayer/lobby/GameModeLobbyCommand.h"
#include "multiplayer/settings/GameModeCommand.h"
#include "multiplayer/settings/GameModeHostOrJoinCommand.h"
#include "multiplayer/settings/GameModeSettingsCommand.h"
#include "social/FriendsTest.h"

// From the play menu into a game with rules of the player's choice.
struct CustomGames : FriendsTest {
  void Choose(TopMenuPlayEntryMode mode) {
    Arrive();
    const auto link = std::make_shared<GameModeDeepLink>();
    link->gameMode = mode;
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    Await<GameModeHostOrJoinPanel>();
    Pass(1);
  }
};

TEST_F(CustomGames, LeadFromTheSettingsToTheLobbyAndBack) {
  Choose(TopMenuPlayEntryMode::StrokePlayMP);
  Photograph("lobby-host-or-join");
  Click("ButtonCreate");
  Await<GameModeSettingsCommand>();
  Click("ButtonCreateGame");
  Await<GameModeLobbyCommand>();
  Pass(3);
  Photograph("lobby-host");
  EXPECT_EQ(CallsOf("GetChallengeValues"), 1);
  Click("ButtonBack");
  Await<GameModeSettingsCommand>();
  // The settings may be back before the lobby's Quit request has gone out, so the server's log is
  // awaited before leaving.
  RunUntil([&] { return CallsOf("Quit") > 0; });
  Pass(1);
  Click("ButtonBack");
  Await<TopHomeMenuPanel>();
  EXPECT_FALSE(Find<GameModeCommand>());
}

TEST_F(CustomGames, BackdropStaysWhenTheNextScreenNeedsIt) {
  Choose(TopMenuPlayEntryMode::StrokePlayMP);
  const auto search = std::make_shared<CountryClubsDeepLink>();
  search->clubRental = true;
  Find<TopMainMenuCommand>()->DispatchDeepLink(search);
  Pass(1);
  EXPECT_TRUE(Find<BackdropCoverPanel>());
  PressBack();
  // Both conditions have to hold at the same moment: the home menu is back and the backdrop's
  // cover is gone.
  RunUntil([&] { return Find<TopHomeMenuPanel>() && !Find<BackdropCoverPanel>(); });
}

TEST_F(CustomGames, SearchWithoutResultShowsMessageAndReturnsHome) {
  server.Post(server.Http() + "/control/bots?mood=off", "");
  Choose(TopMenuPlayEntryMode::StrokePlayMP);
  Click("ButtonJoin");
  Await<GameModeSettingsCommand>();
  Click("ButtonCreateGame");
  AwaitText("Looking for a game");
  Photograph("lobby-searching");
  AwaitText("There is no such game right now");
  CloseDialog();
  Await<TopHomeMenuPanel>();
  EXPECT_EQ(CallsOf("Quit"), 1) << "the client should leave the room of the failed search";
}

TEST_F(CustomGames, CloseWhenChallengeAmountsCannotBeLoaded) {
  // The fault is in place before the menu is entered, as the amounts are requested on the way in.
  Fail("GetChallengeValues");
  Choose(TopMenuPlayEntryMode::Skins);
  CloseDialog();
  Await<TopHomeMenuPanel>();
  EXPECT_FALSE(Find<GameModeCommand>());
}
