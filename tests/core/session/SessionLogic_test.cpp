/*
 * Follows a saved sign-in cookie, a login and a logout through the state that SessionLogic shares
 * with the request handlers, ClientSession and Settings. Saved credentials reach the handlers'
 * cookies on rearming, and a logout clears both the saved and the live side. The last test asks
 * the same questions first without a game and then with one built by hand.
 */
#include "core/session/SessionLogic.h"

#include <gtest/gtest.h>

#include "core/commands/BaseCommand.h"
#include "core/config/EnvironmentConfig.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/ZazUrazRequestHandler.h"
#include "play/game/GameSession.h"

namespace {
struct Session : testing::Test {
  World world;
  Session() {
    EnvironmentConfig::Init("Live");
    BaseCommand::Init();
    RequestHandler::Init();
  }
};
}  // namespace

TEST_F(Session, ASavedCookieTravelsFromTheStart) {
  // With nothing saved, rearming must pass without error and leave the cookie absent.
  SessionLogic::RearmSavedSignIn();
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), std::nullopt);
  SessionLogic::SaveAutoLoginCredentials("social", "Jex=1");
  // The second save replaces the first: its empty first argument makes HasSocialLoginCredentials
  // false, and both handlers later get Jex=2, not Jex=1.
  SessionLogic::SaveAutoLoginCredentials("", "Jex=2");
  EXPECT_FALSE(SessionLogic::HasSocialLoginCredentials());
  SessionLogic::RearmSavedSignIn();
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), "Jex=2");
  EXPECT_EQ(ZazUrazRequestHandler::Instance().cookies.Get("Jex"), "Jex=2");
}

TEST_F(Session, SigningOutLeavesNothingToTheNextPlayer) {
  SessionLogic::SaveAutoLoginCredentials("", "Jex=1");
  SessionLogic::RearmSavedSignIn();
  SessionLogic::HandleCommonLogin("session", "id", "Marlow");
  // A login on top of another one throws, and the name and session id of the first must survive
  // the attempt.
  EXPECT_THROW(SessionLogic::HandleCommonLogin("other", "id", "Juno"), std::logic_error);
  ClientSession& session = ClientSession::Instance();
  EXPECT_EQ(session.username, "Marlow");
  EXPECT_EQ(RavorerRequestHandler::Instance().sessionId, "session");
  session.clientId = "client";
  session.activePlayer = std::make_shared<Player>();
  session.activeShootoutId = "shootout";
  Settings::SetText("apparel.owned", "hat");

  SessionLogic::HandleLogout();
  EXPECT_EQ(session.username, "Guest");
  // The client id outlives the logout, while the data of the player is dropped.
  EXPECT_EQ(session.clientId, "client");
  EXPECT_FALSE(session.activePlayer || SessionLogic::IsLoggedIn() || SessionLogic::HasAutoLoginCredentials());
  EXPECT_EQ(SessionLogic::ActiveShootoutId(), "");
  EXPECT_EQ(RavorerRequestHandler::Instance().sessionId, std::nullopt);
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), std::nullopt);
  EXPECT_FALSE(Settings::Has("apparel.owned"));
  // A logout needs a login, so repeating it throws.
  EXPECT_THROW(SessionLogic::HandleLogout(), std::logic_error);
}

TEST_F(Session, QuestionsWithoutAGameAreAnsweredNo) {
  EXPECT_FALSE(SessionLogic::InGame() || SessionLogic::IsSessionComplete() || SessionLogic::IsMultiplayerGame() ||
               SessionLogic::IsPlayer(0) || SessionLogic::IsActiveSessionPlayer(0) ||
               SessionLogic::AmITheActiveSessionPlayer() || SessionLogic::UsedCCPass());
  // The chained assignment leaves player pointing at the session's own object, so the userId set
  // next is seen there too.
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  player->userId = "id";
  const auto game = ClientSession::Instance().activeGameSession = std::make_shared<GameSession>();
  const auto own = std::make_shared<PlayerGameSession>();
  own->player = player;
  own->usedCountryClubPass = true;
  game->playerGameSessions = {own};
  game->activePlayerGameSession = own;
  EXPECT_TRUE(SessionLogic::InGame() && SessionLogic::AmITheActiveSessionPlayer() && SessionLogic::UsedCCPass());
  // One player's session does not make a multiplayer game, and the plain pass does not count as
  // the super pass.
  EXPECT_FALSE(SessionLogic::IsMultiplayerGame() || SessionLogic::UsedCCSuperPass());
}
