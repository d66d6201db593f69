#include "state/session/SessionLogic.h"

#include <gtest/gtest.h>

#include "account/consent/GDPRManager.h"
#include "core/commands/BaseCommand.h"
#include "core/commands/CommandHook.h"
#include "core/config/EnvironmentConfig.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "net/api/events/GetWinnersCircleEventsRequest.h"
#include "net/api/multiplayer/GetChallengeValuesRequest.h"
#include "net/api/players/AddToProfileRequest.h"
#include "net/events/PlayerEvents.h"
#include "net/events/SocialEvents.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "play/shot/setup/ShotDefaults.h"
#include "progression/goals/GoalsConfig.h"
#include "social/FriendsLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"
#include "state/session/SessionMessages.h"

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

TEST_F(Session, SavedSignInCookieIsSentFromTheStart) {
  SessionLogic::RestoreSavedCookie();
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), std::nullopt);
  SessionLogic::SaveAutoLoginCredentials("social", "Jex=1");
  SessionLogic::SaveAutoLoginCredentials("", "Jex=2");
  EXPECT_FALSE(SessionLogic::HasSocialLoginCredentials());
  SessionLogic::RestoreSavedCookie();
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), "Jex=2");
  EXPECT_EQ(ZazUrazRequestHandler::Instance().cookies.Get("Jex"), "Jex=2");
}

TEST_F(Session, SigningOutLeavesNothingToTheNextPlayer) {
  SessionLogic::SaveAutoLoginCredentials("", "Jex=1");
  SessionLogic::RestoreSavedCookie();
  SessionLogic::HandleCommonLogin("session", "id", "Marlow");
  EXPECT_THROW(SessionLogic::HandleCommonLogin("other", "id", "Juno"), std::logic_error);
  ClientSession& session = ClientSession::Instance();
  EXPECT_EQ(session.username, "Marlow");
  EXPECT_EQ(RavorerRequestHandler::Instance().sessionId, "session");
  session.clientId = "client";
  session.activePlayer = std::make_shared<Player>();
  session.activeShootoutId = "shootout";
  EXPECT_TRUE(SessionLogic::NeedsChallengeValues());
  SessionLogic::SetChallengeValues({});
  EXPECT_FALSE(SessionLogic::NeedsChallengeValues());
  session.multiplayerGameResults->gameEndResult.winnerUsername = "Marlow";
  session.newCountryClubLevelMessages.resize(1);
  Settings::SetText("apparel.owned", "hat");
  GoalsConfig& goals = GoalsConfig::Instance();
  goals.pendingClaimedCCMilestone = true;
  goals.shouldUpdateMilestones = false;
  GoalsConfig::Defs().goalDefs.emplace();
  *GameLogic::fteStarterClubs = false;

  SessionLogic::HandleLogout();
  EXPECT_TRUE(!goals.pendingClaimedCCMilestone && goals.shouldUpdateMilestones && *GameLogic::fteStarterClubs);
  EXPECT_TRUE(GoalsConfig::Defs().goalDefs) << "signing out should keep the goal definitions";
  EXPECT_EQ(session.username, "Guest");
  EXPECT_EQ(session.clientId, "client");
  EXPECT_FALSE(session.activePlayer || SessionLogic::IsLoggedIn() || SessionLogic::HasAutoLoginCredentials());
  EXPECT_EQ(SessionLogic::ActiveShootoutId(), "");
  EXPECT_TRUE(SessionLogic::NeedsChallengeValues() && session.newCountryClubLevelMessages.empty());
  EXPECT_EQ(session.multiplayerGameResults->gameEndResult.winnerUsername, "");
  EXPECT_EQ(RavorerRequestHandler::Instance().sessionId, std::nullopt);
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), std::nullopt);
  EXPECT_FALSE(Settings::Has("apparel.owned"));
  EXPECT_THROW(SessionLogic::HandleLogout(), std::logic_error);
}

TEST_F(Session, FailedSignInKeepsSavedDataOnlyForTheSamePlayer) {
  using enum GDPRManager::State;
  const auto signInAndFail = [](const char* userId) {
    SessionLogic::HandleCommonLogin("session", userId, "");
    SessionLogic::AbandonSignIn();
    return std::pair(Settings::Has("apparel.owned"), GDPRManager::GetState());
  };
  signInAndFail("marlow");
  Settings::SetText("apparel.owned", "hat");
  GDPRManager::SetState(CONSENT_GRANTED);
  EXPECT_EQ(signInAndFail("marlow"), std::pair(true, CONSENT_GRANTED));
  EXPECT_EQ(signInAndFail("juno"), std::pair(false, CONSENT_REQUIRED));
}

TEST_F(Session, GameQueriesAreFalseWithoutAGame) {
  EXPECT_FALSE(SessionLogic::InGame() || SessionLogic::IsSessionComplete() || SessionLogic::IsMultiplayerGame() ||
               SessionLogic::IsPlayer(0) || SessionLogic::IsActiveSessionPlayer(0) ||
               SessionLogic::AmITheActiveSessionPlayer() || SessionLogic::UsedCCPass());
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  player->userId = "id";
  const auto game = ClientSession::Instance().activeGameSession = std::make_shared<GameSession>();
  const auto own = std::make_shared<PlayerGameSession>();
  own->player = player;
  own->usedCountryClubPass = true;
  game->playerGameSessions = {own};
  game->activePlayerGameSession = own;
  EXPECT_TRUE(SessionLogic::InGame() && SessionLogic::AmITheActiveSessionPlayer() && SessionLogic::UsedCCPass());
  EXPECT_FALSE(SessionLogic::IsMultiplayerGame() || SessionLogic::UsedCCSuperPass() ||
               SessionLogic::HasGameEndResultsObtained());
  ClientSession::Instance().gameEndResultObtained = true;
  EXPECT_TRUE(SessionLogic::HasGameEndResultsObtained());
  ClientSession::Instance().multiplayerGameResults->gameEndResult.stake = 50;
  EXPECT_FALSE(SessionLogic::HasGameEndResultsObtained());
}

namespace {
template <class T>
void Tell(const std::function<void(T&)>& fill) {
  T event;
  fill(event);
  RavorerRequestHandler::Instance().onEventReceived.Raise(event);
}
std::vector<std::string> PendingIds() {
  std::vector<std::string> ids;
  for (const MessageDef& one : ClientSession::Instance().pendingMessages) ids.push_back(one.messageId);
  return ids;
}
}  // namespace

TEST_F(Session, PushedEventsAreHeardOnceWhilePlayersAreSignedIn) {
  const auto setCoins = [](CoinBalanceChangedEvent& event) { event.coins = 5'000'000'000; };
  SessionLogic::HandleCommonLogin("session", "id", "Marlow");
  Tell<CoinBalanceChangedEvent>(setCoins);  // the profile is still on its way

  ClientSession::Init();  // as a restart of the client does
  SessionLogic::HandleCommonLogin("session", "id", "Marlow");
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  int updates = 0;
  player->onPlayerUpdate.Add(world.Root(), [&](Player&) { ++updates; });
  Tell<CoinBalanceChangedEvent>(setCoins);
  EXPECT_EQ(player->coins, 5'000'000'000);
  EXPECT_EQ(updates, 1);

  SessionLogic::HandleLogout();
  Tell<CoinBalanceChangedEvent>(setCoins);
  EXPECT_EQ(updates, 1);
}

TEST_F(Session, MessagesAreQueuedOnce) {
  SessionLogic::HandleCommonLogin("session", "id", "Marlow");
  ClientSession& session = ClientSession::Instance();
  session.activePlayer = std::make_shared<Player>();
  session.activePlayer->level = 7;
  NewLevelMessage reached, ahead;
  reached.messageId = "seven";
  reached.level = 7;
  ahead.messageId = "eight";
  ahead.level = 8;
  Tell<NewLevelMessageEvent>([&](auto& event) { event.newLevelMessages = {reached, ahead, ahead}; });
  SessionLogic::AddNewLevelMessages({ahead});
  ASSERT_EQ(session.newLevelMessages.size(), 1U);
  EXPECT_EQ(session.newLevelMessages[0].messageId, "eight");

  PlayerLogic::AddPendingMessageId("news", false);
  EXPECT_FALSE(SessionLogic::IsUrgentMessageQueued());
  for (const char* id : {"urgent", "", "urgent"}) {
    Tell<NewUrgentMessageEvent>([&](auto& event) { event.messageId = id; });
  }
  EXPECT_EQ(PendingIds(), (std::vector<std::string>{"urgent", "news"}));
  EXPECT_TRUE(SessionLogic::IsUrgentMessageQueued());
}

TEST_F(Session, FriendshipsFollowTheEvents) {
  SessionLogic::HandleCommonLogin("session", "id", "Marlow");
  ClientSession& session = ClientSession::Instance();
  session.activePlayer = std::make_shared<Player>();
  const auto tell = [](const std::string& userId, int type) {
    Tell<BuddyEvent>([&](auto& event) {
      event.userId = userId;
      event.type = type;
    });
  };
  int requests = 0;
  SessionLogic::onFriendEvent->Add(world.Root(),
                                   [&](const BuddyItem& item) { requests += item.type == BuddyItem::Type::Requests; });
  const auto juno = std::make_shared<FriendData>();
  juno->userId = "juno";
  SessionLogic::HandleFriendList({juno}, FriendListCacheType::Friends);

  tell("robin", 4);
  tell("robin", 4);
  EXPECT_EQ(FriendsLogic::NumPendingFriends(), 1);
  EXPECT_EQ(requests, 2);
  tell("robin", 8);
  EXPECT_EQ(FriendsLogic::NumPendingFriends(), 0);
  Tell<PresenceEvent>([](auto& event) {
    event.userId = "juno";
    event.online = 1;
  });
  EXPECT_TRUE(juno->isOnline);
  tell("juno", 1);
  EXPECT_TRUE(FriendsLogic::IsPlayerBlocked("juno"));
  EXPECT_FALSE(FriendsLogic::IsFriend("juno"));
  tell("robin", 4);
  tell("robin", 1);
  EXPECT_EQ(FriendsLogic::NumPendingFriends(), 0) << "blocking a player should remove the friend request";
}

TEST_F(Session, AgeCountsBirthdays) {
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  const DateTime today = DateTime::Now().Date();
  const DateTime birthday(today.Year() - 18, today.Month(), std::min(today.DayOfMonth(), 28));
  AddToProfileRequest request;
  request.response = std::make_shared<AddToProfileResponse>();
  const auto ageOf = [&](const DateTime& born) {
    request.dateOfBirth = born;
    SessionLogic::VerifyPlayer(request);
    return player->age;
  };
  EXPECT_EQ(ageOf(birthday), 18);
  EXPECT_EQ(ageOf(birthday + TimeSpan::FromDays(4)), 17);
}

TEST_F(Session, TheWinnersCircleIsFetchedAgainOnceAnEventHasEnded) {
  EXPECT_TRUE(SessionLogic::ShouldCheckForWinnersCircle());
  GetWinnersCircleEventsResponse response;
  response.winnersCircleEvents.emplace_back().endDate = DateTime::UtcNow() + TimeSpan::FromHours(1);
  SessionLogic::HandleWinnersCircle(response);
  EXPECT_FALSE(SessionLogic::ShouldCheckForWinnersCircle());
  ClientSession::Instance().winnersCircleEvents[0].endDate = DateTime::UtcNow() - TimeSpan::FromHours(1);
  EXPECT_TRUE(SessionLogic::ShouldCheckForWinnersCircle());
}

TEST_F(Session, TheDebugCommandShowsPutts) {
  SessionLogic::ListenToDebugCommands();
  for (const char* line : {"session puttv more", "session", "puttv session"}) CommandHook::Dispatch(line);
  EXPECT_FALSE(SessionLogic::IsPuttVisualizationEnabled());
  CommandHook::Dispatch("SESSION PuttV");
  EXPECT_TRUE(SessionLogic::IsPuttVisualizationEnabled());
}
