#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "engine/web/WebTransfer.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/match/CreateInviteMpGameCommand.h"
#include "multiplayer/match/CreateQuickMpGameCommand.h"
#include "multiplayer/match/JoinMpGameCommand.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "multiplayer/match/MatchmakingCriteria.h"
#include "multiplayer/match/MatchmakingTest.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "state/game/GameSession.h"

using HoleGroup = MpGameIdentifier::HoleGroup;

namespace {
TEST(ScoreWindow, BuildsAPatternThatMatchesItsScores) {
  const std::pair<ScoreWindow, const char*> patterns[] = {
      {{3, 8}, "([3-8])"},
      {{23, 27}, "(2[3-7])"},
      {{23, 57}, "(2[3-9]|3[0-9]|4[0-9]|5[0-7])"},
      {{5, 23}, "([5-9]|1[0-9]|2[0-3])"},
      {{95, 150}, "(9[5-9]|10[0-9]|11[0-9]|12[0-9]|13[0-9]|14[0-9]|150)"},
      {{101, 105}, "(10[1-5])"},
      {{152, 150}, "(15[2-9]|150)"},  // of a player above all windows
  };
  for (const auto& [window, pattern] : patterns) EXPECT_EQ(window.ToPattern(), pattern);

  MobileConfig::MatchingCriteria near;
  near.minRangeA = 10;
  near.maxRangeA = 20;
  EXPECT_EQ(ScoreWindow::Of(near, 90, 100).ToPattern(), "(9[0-9]|10[0-9]|11[0-9]|120)");
  EXPECT_EQ(ScoreWindow::Of(near, 90, 0).low, 1) << "below the pivot nothing is set";
  EXPECT_EQ(ScoreWindow::Of(near, 90, 0).high, 150);
}

struct Matches : MatchmakingTest {
  Ref<CreateInviteMpGameCommand> InviteAlex() {
    GoHome();
    const auto command = CreateInviteMpGameCommand::Create(nullptr, {alexId});
    command->holeGroup = HoleGroup::Random3;
    command->Run();
    AlexIsInvited();
    return command;
  }
};

TEST_F(Matches, AnInvitedFriendReachesTheFirstTurn) {
  const auto command = InviteAlex();
  AwaitText("1:5");  // the countdown from two minutes
  Pass(1);
  Photograph("versus-awaiting");
  AlexActivates();
  AlexIs("done");
  RunUntil([&] { return TextOf("nameLabel") == "ROBIN"; });
  RunUntil([&] { return !Reads("1:5"); });
  Photograph("versus-invited");
  AlexHears<StartEvent>();
  AlexIs("readyToPlay");
  AwaitEnd(command);
  ASSERT_EQ(command->result, CreateInviteMpGameCommand::Result::PlayGame);
  EXPECT_EQ(Game().MultiplayerCount(), 2);
  EXPECT_EQ(Game().shotTimeout, 30);
  ASSERT_TRUE(command->versusPanel->Opponent());
  EXPECT_EQ(command->versusPanel->Opponent()->username, "Alex");
  EXPECT_EQ(command->versusPanel->CourseId(), "LARK");
  Pass(1);
  Photograph("versus-found");

  // The versus screen stays open for the command that plays the game.
  command->Destroy();
  Pass(0.1);
  EXPECT_TRUE(Find<MPVersusPanel>());
  bool isClosed = false;
  Find<MPVersusPanel>()->ClosePanel([&] { isClosed = true; });
  RunUntil([&] { return isClosed; });
}

TEST_F(Matches, DeclinedInvitationShowsTheFriendsReason) {
  auto command = InviteAlex();
  AlexQuits("No%20time%20%7B0%7D");
  EXPECT_EQ(TextOf("reasonLabel"), "No time {0}");
  Pass(1);
  Photograph("versus-declined");

  // Another invitation isn't accepted automatically: the player may have put the phone down.
  InviteRobin(alex, "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;MobileClient=1");
  Await<MPBannerNotificationPanel>();
  Pass(1);
  Photograph("versus-declined-invited");
  Click("ButtonRemove");
  AwaitEnd(command);
  EXPECT_EQ(command->result, CreateInviteMpGameCommand::Result::Cancel);
  AlexQuits("");
  Hear();
  command->Destroy();
  Pass(0.1);
  EXPECT_FALSE(Find<MPVersusPanel>());

  Configure([](auto& config) { config.invitedPlay.inviteResponseTimeout = 1; });
  command = InviteAlex();
  EXPECT_EQ(TextOf("reasonLabel"), StringTable::GetString("multiplayer.invite.TimedOut"));
  EXPECT_TRUE(HeardBy<InvitationCanceledEvent>(alex));
  PressBack();
  AwaitEnd(command);
}

// Starts from the menus, with a bot.
TEST_F(Matches, FriendCanBeInvitedFromTheMenu) {
  GoHome();
  InviteFromMenu("Marlow");
  RunUntil([&] { return Find<PlayMpGameCommand>() != nullptr; });
  EXPECT_EQ(Game().MultiplayerCount(), 2);
}

TEST_F(Matches, ASearchGoesOnUntilThePlayerGivesUp) {
  GoHome();
  Configure([](auto& config) { config.quickPlay.sameTierMatchupTimeout = 1; });
  const auto command = CreateQuickMpGameCommand::Create(nullptr);
  command->holeGroup = HoleGroup::Random3;
  command->Run();
  RunUntil([&] { return Seen("ButtonCancel"); });
  Pass(0.5);
  Photograph("versus-searching");
  RunUntil([&] { return CallsOf("OpenGame") >= 2; });
  const Weak<MPAutoLobbyCommand> lobby(Await<MPAutoLobbyCommand>());
  RavorerRequestQueueCommand::Instance().onNotification.Raise(
      RavorerRequestQueueCommand::Notification::ActorSessionKicked);
  Pass(0.1);
  EXPECT_FALSE(lobby) << "the old lobby should close when its session is kicked";
  Await<MPAutoLobbyCommand>();
  Click("ButtonCancel");
  AwaitEnd(command);
  EXPECT_EQ(command->result, CreateQuickMpGameCommand::Result::Cancel);
  EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
}

TEST_F(Matches, SearchPausesBetweenAttemptsWhenKicked) {
  GoHome();
  const int before = CallsOf("OpenGame");
  server.Fault("operation=SetProperty&kind=kick&times=0");
  const auto command = CreateQuickMpGameCommand::Create(nullptr);
  command->holeGroup = HoleGroup::Random3;
  const SteadyTime start = SteadyNow();
  command->Run();
  RunUntil([&] { return CallsOf("OpenGame") > before + 2; });
  EXPECT_GT(SteadyNow() - start, TimeSpan::FromSeconds(3.5));
  Click("ButtonCancel");
  AwaitEnd(command);
}

TEST_F(Matches, AcceptingAnInvitationLeadsIntoItsGame) {
  GoHome();
  InviteRobin(alex, "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;MobileClient=1");
  Hear();
  ASSERT_EQ(Invitations().size(), 1u);
  const auto command = JoinMpGameCommand::Create(nullptr, Invitations().front()->actorSessionId);
  const auto parent = JoinMpGameCommand::Create(nullptr, "");
  command->Reparent(parent);
  AlexIs("done");
  command->Run();
  AlexHears<ActivateEvent>();
  EXPECT_TRUE(Invitations().empty());
  RunUntil(
      [&] { return AttributeOf(alex.Game(kGenericRouter, "Start", R"("Data_String_GameKey":"k")"), "ERR") == "0"; });
  AlexIs("readyToPlay");
  alex.Game(kGameServer, "GameSetup",
            R"("Name":"Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;ShotTimeout=30;Hole=0")");
  AwaitEnd(command);
  EXPECT_EQ(command->result, JoinMpGameCommand::Result::PlayGame);
  EXPECT_EQ(Game().MultiplayerCount(), 2);
}

TEST_F(Matches, GuestSeesThatTheHostHasLeft) {
  GoHome();
  InviteRobin(alex, "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;MobileClient=1");
  Hear();
  const auto parent = JoinMpGameCommand::Create(nullptr, "");
  const auto command = JoinMpGameCommand::Create(parent, Invitations().front()->actorSessionId);
  command->Run();
  AlexHears<ActivateEvent>();
  AlexQuits("");
  EXPECT_EQ(TextOf("reasonLabel"), StringTable::GetString("Invite.Reason4"));
  Pass(1);
  Photograph("versus-host-left");
  ApplicationEventManager::PressBackKey();
  AwaitEnd(command);
  EXPECT_EQ(command->result, JoinMpGameCommand::Result::Cancel);
  EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
}

// The event that the host has left arrives before the client has opened the lobby.
TEST_F(Matches, GuestSeesThatTheHostLeftDuringTheJoin) {
  GoHome();
  Pass(2);  // until home has sent all its requests
  InviteRobin(alex, "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;MobileClient=1");
  Hear();
  WebTransfer::SetLine([](const std::string& url) {
    return WebTransfer::Trip{.delay = url.find("opn=Activate&") != url.npos ? 2.0 : 0, .isLost = false};
  });
  const auto parent = JoinMpGameCommand::Create(nullptr, "");
  const auto command = JoinMpGameCommand::Create(parent, Invitations().front()->actorSessionId);
  for (int calls = 0; calls < 2; ++calls) PollGameServerEventsCommand::PollEventsImmediately();
  command->Run();
  AlexHears<ActivateEvent>();
  AlexQuits("");
  EXPECT_EQ(TextOf("reasonLabel"), StringTable::GetString("Invite.Reason4"));
}

TEST_F(Matches, JoinIsCancelledWhenTheGameNameIsInvalid) {
  GoHome();
  InviteRobin(alex, "Type=1;CourseId=LARK;NumOfHoles=front_9;MobileClient=1");
  Hear();
  const auto parent = JoinMpGameCommand::Create(nullptr, "");
  const auto command = JoinMpGameCommand::Create(parent, Invitations().front()->actorSessionId);
  command->Run();
  AwaitEnd(command);
  EXPECT_EQ(command->result, JoinMpGameCommand::Result::Cancel);
  RunUntil([&] { return HeardBy<QuitEvent>(alex).has_value(); });
}
}  // namespace
