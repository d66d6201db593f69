#include <gmock/gmock.h>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/web/WebForm.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/match/JoinMpGameCommand.h"
#include "net/LostLine.h"
#include "net/events/SessionEvents.h"
#include "net/events/SocialEvents.h"
#include "social/FriendsLogic.h"
#include "social/SocialDeepLinks.h"
#include "social/chat/TwoPlayersTest.h"
#include "social/friends/FriendList.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InviteFriendsCommand.h"
#include "social/invitations/InviteFriendsPanel.h"
#include "social/invitations/InvitePanel.h"
#include "social/invitations/InvitesCommand.h"
#include "state/game/GameLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

namespace {
struct GameInvitations : TwoPlayersTest {
  using Type = Invitation::Type;
  const std::string decline = std::string("FrontButtonDecline|") + alexId;
  const std::string confirmDecline = std::string(alexId) + "|ButtonAccept_Decline";
  const std::string accept = std::string("FrontButtonAccept|") + alexId;

  InvitePanel* OpenByBanner() {
    Hear();
    Click("ButtonOpenInvite");
    return Await<InvitePanel>();
  }
  static void Age(double seconds) {
    for (const auto& invitation : Invitations())
      invitation->timeStamp = invitation->timeStamp - TimeSpan::FromSeconds(seconds);
  }
  // Makes the client receive an invitation that doesn't exist on the server.
  static void Offer(const std::string& session, const std::string& game, const std::string& userId = alexId,
                    const std::string& data = {}) {
    InvitationEvent event;
    event.actorSessionId = session;
    event.userId = userId;
    event.username = "Alex";
    event.name = game;
    event.data = EscapeUrl(data);
    RavorerRequestHandler::Instance().onEventReceived.Raise(event);
  }
};

TEST_F(GameInvitations, InvitationCountsDownAndAcceptJoinsTheGame) {
  GoHome();
  InviteRobin(alex);
  OpenByBanner();
  EXPECT_EQ(TextOf("gameTypeLabel"), "Larkwater");
  EXPECT_EQ(TextOf("gameTypeDetailsLabel"), "Stroke play - Front 9");
  EXPECT_THAT(Find<InviteEntry>()->gameObject->FindByName("levelLabel")->Find<Label>()->Text(),
              testing::MatchesRegex("[0-9]+"));
  const std::string before = TextOf("expiresLabel");
  Age(30);
  Pass(1);
  EXPECT_LT(TextOf("expiresLabel"), before);
  Photograph("invitation");

  const auto offered = Invitations().at(0);
  Click(accept);
  Await<JoinMpGameCommand>();
  RunUntil([&] { return offered->type == Type::Accepted; });
  EXPECT_TRUE(Invitations().empty());
}

TEST_F(GameInvitations, InvitationsDisappearWhenDeclinedWithdrawnOrExpired) {
  GoHome();
  InviteRobin(alex);
  InvitePanel* panel = OpenByBanner();
  ASSERT_TRUE(panel);
  const auto first = Invitations().at(0);

  FriendsLogic::FindFriendData(alexId)->averageScore = 0;  // none yet
  // There is one card for each game, even if all are from the same player.
  Offer("second", "Type=9;CourseId=LARK;NumOfHoles=random_3;MobileClient=1");
  Offer("third", "Velmora=1;CourseId=RANGE;NumOfHoles=ANY;VelmoraRoomId=7;MobileClient=1");
  RunUntil([&] { return panel->GetInviteCount() == 3; });
  InvitationManager::onInviteEvents->Raise(first);
  EXPECT_EQ(panel->GetInviteCount(), 3);
  AwaitText("–");
  Pass(8);

  Click(decline);
  EXPECT_FALSE(*InvitationManager::activeInvitation);
  Click("Invite.Reason1");
  Click("Invite.Reason3");
  Photograph("invitations");
  Click(confirmDecline);
  RunUntil([&] { return panel->GetInviteCount() == 2; });
  EXPECT_EQ(HeardBy<QuitEvent>(alex).value().data.at("Reason"), "Invite.Reason3");
  EXPECT_FALSE(InvitationManager::GetInvitation(first->actorSessionId));
  EXPECT_TRUE(InvitationManager::GetInvitation("second"));

  InviteRobin(alex);
  Hear();
  RunUntil([&] { return panel->GetInviteCount() == 3; });
  Quit(alex);
  Hear();
  EXPECT_EQ(panel->GetInviteCount(), 2);
  AwaitText("Alex’s game is gone");
  Photograph("invitations-gone");

  Age(122);
  RunUntil([&] { return !Find<InvitePanel>() && Invitations().empty(); });
  Await<TopHomeMenuPanel>();
}

TEST_F(GameInvitations, DeclinedInvitationDisappearsEvenIfTheRequestFails) {
  GoHome();
  InviteRobin(alex);
  Hear();
  Click("ButtonFriends");
  Click(decline);
  server.Fault("operation=Quit&kind=errorCode&value=1");
  Click(confirmDecline);
  CloseDialog();
  RunUntil([&] { return !Find<InvitePanel>(); });
  EXPECT_TRUE(Invitations().empty());
  Await<TopHomeMenuPanel>();
  Pass(1);
  EXPECT_EQ(Seen("ButtonFriends")->FindInChildren<Label>()->Text(), "Friends");
}

TEST_F(GameInvitations, AcceptingDuringAGameAsksForConfirmation) {
  StartRound();
  InviteRobin(alex);
  OpenByBanner();
  Click(accept);
  Pass(1);
  Photograph("invitation-in-game");
  EXPECT_TRUE(Reads("This round ends here")) << "accepting should warn that the round ends";
  Click("ButtonBack_Accept");
  EXPECT_FALSE(*InvitationManager::activeInvitation) << "going back should leave the invitation unanswered";
  Click(accept);
  EXPECT_TRUE(Find<InvitePanel>());
  Click(std::string(alexId) + "|ButtonAccept_Accept");
  Await<JoinMpGameCommand>();
}

TEST_F(GameInvitations, InvitationsDuringTrainingAreDeclinedWithAReason) {
  StartClient("Casey", "first9");
  RunUntil([&] { return GameLogic::HasGameSession() && GameLogic::IsTraining(); });
  InviteRobin(alex);
  alex.Game(kGenericRouter, "Invite", R"("Msg":"%7B%7D","Reserve":"1","Actors_0":"Casey")");
  std::optional<QuitEvent> answer;
  RunUntil([&] { return (answer = HeardBy<QuitEvent>(alex)).has_value(); });
  EXPECT_EQ(answer->data.at("Reason"), "Invite.Reason3");
}

TEST_F(GameInvitations, InvitationsFromBlockedPlayersAreDeclinedSilently) {
  GoHome();
  RunUntil([&] { return CallsOf("GetBlockedPlayers") > 0 && !Find<FriendsLoaderCommand>(); });
  FriendsLogic::AddBlockedPlayer(alexId);
  Offer("rematch", std::string(strokePlay) + ";IsRematch=1", "", std::string(R"({"uid":")") + alexId + "\"}");
  InviteRobin(alex);
  Hear();
  std::optional<QuitEvent> answer;
  RunUntil([&] { return (answer = HeardBy<QuitEvent>(alex)).has_value(); });
  EXPECT_EQ(answer->data.at("Reason"), "Invite.Reason1");
  Pass(2);
  EXPECT_FALSE(Seen("ButtonOpenInvite"));
  EXPECT_EQ(InvitationManager::CountFromPlayers(), 0);
  EXPECT_TRUE(InvitationManager::GetRematchInvitation()) << "a rematch should stay open for the other players";

  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<InvitesDeepLink>());
  Await<InvitePanel>();
  InviteRobin(alex);
  Hear();
  Pass(2);
  EXPECT_FALSE(Reads("game is gone"));
}

TEST_F(GameInvitations, HidingFromFriendsIsSavedAndFailureRestoresTheSwitch) {
  GoHome();
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<InvitesDeepLink>());
  Toggle* visible = Await<InvitePanel>()->visibleToFriendsToggle;
  Pass(1);
  Photograph("invitations-none");
  server.Fault("operation=SetAvailability&kind=errorCode&value=1");
  Click("VisibleToFriends");
  CloseDialog();
  RunUntil([&] { return visible->Value(); });
  EXPECT_TRUE(PlayerLogic::IsPlayerAvailabile());

  Click("VisibleToFriends");
  RunUntil([&] { return !PlayerLogic::IsPlayerAvailabile(); });
  EXPECT_FALSE(OptionsLogic::Options().onlineAvailability.Get());
  KillClientAndStartAgain();
  GoHome();
  EXPECT_FALSE(PlayerLogic::IsPlayerAvailabile());
}

TEST_F(GameInvitations, OnlyJoinableGamesAreListed) {
  GoHome();
  Find<TopMainMenuCommand>()->Destroy();  // The main menu would quit the rejected games.
  world.Step();
  const auto announced = std::make_shared<std::vector<Type>>();
  InvitationManager::onInviteEvents->Add(world.Root(), [announced](const auto& one) {
    announced->push_back(one->type);
    if (one->quitReason.empty()) return;
    EXPECT_NE(StringTable::GetString(one->quitReason), one->quitReason)
        << "a key lets inviters read the reason in their own language";
  });

  enum Fate { Listed, Rejected, Quit };
  const std::string course = "CourseId=LARK;NumOfHoles=front_9;", room = "Velmora=1;MobileClient=1;CourseId=RANGE;";
  const std::vector<std::pair<std::string, Fate>> cases{
      {course + "Type=3;challenge=0;MobileClient=1", Listed},
      {course + "Type=3;challenge=1;MobileClient=1", Rejected},
      {course + "Type=3;challenge=1", Listed},
      {course + "Type=1;MobileClient=", Rejected},
      {course + "Type=one", Rejected},
      {"CourseId=LARK;NumOfHoles=front_1;Type=1;MobileClient=1", Rejected},
      {course + "Type=1;MobileClient=1;SWD=0", Listed},
      {course + "Type=1;MobileClient=1;SWD=1", Quit},
      {course + "Type=1;MobileClient=1;SWD=none", Quit},
      {room + "NumOfHoles=ANY;VelmoraRoomId=", Rejected},
      {room + "NumOfHoles=ANY;VelmoraRoomId=7", Listed},
      {room + "NumOfHoles=ANY;VelmoraRoomId=7;again", Quit},
  };
  int quits = 0;
  for (const auto& [game, fate] : cases) {
    SCOPED_TRACE(game);
    announced->clear();
    Offer(game, game);
    EXPECT_EQ(InvitationManager::GetInvitation(game) != nullptr, fate == Listed);
    if (fate == Quit) ++quits;
    RunUntil([&] { return fate == Quit ? CallsOf("Quit") == quits : !announced->empty(); });
    EXPECT_EQ(*announced,
              fate == Quit ? std::vector<Type>() : std::vector{fate == Listed ? Type::Invite_Client : Type::Expired});
  }

  MobileConfigVars settings = MobileConfigRepository::Vars();
  settings.multiplayer.isEnabled = false;
  MobileConfigRepository::Add(settings);
  announced->clear();
  Offer("closed", strokePlay);
  RunUntil([&] { return !announced->empty(); });
  EXPECT_FALSE(InvitationManager::GetInvitation("closed"));
}

TEST_F(GameInvitations, InviterProfilesThatFailToLoadAreRequestedAgain) {
  GoHome();
  RunUntil([&] { return CallsOf("GetBlockedPlayers") > 0 && !Find<FriendsLoaderCommand>(); });
  ClientSession::Instance().friends.clear();
  server.Fault("operation=GetMiniProfile&kind=errorCode&value=1");
  Offer("first", strokePlay);
  RunUntil([&] { return CallsOf("GetMiniProfile") == 1; });
  Pass(1);
  EXPECT_FALSE(Invitations().at(0)->playerData);

  Offer("second", strokePlay);
  RunUntil([&] { return Invitations().at(1)->playerData.has_value(); });
  EXPECT_TRUE(Invitations().at(0)->playerData);

  std::optional<LostLine> cut(std::in_place);
  Offer("third", strokePlay);
  Pass(10);
  cut.reset();
  RunUntil([&] { return Invitations().at(2)->playerData.has_value(); });
}

TEST_F(GameInvitations, CancelledRematchesAreDeclinedEvenAfterARestart) {
  GoHome();
  const std::string rematch = std::string(strokePlay) + ";IsRematch=1";
  InvitationManager::CancelRematch("first");
  KillClientAndStartAgain();
  GoHome();

  Offer("other", rematch, "", std::string(R"({"rematch_gid":"second","uid":")") + alexId + "\"}");
  RunUntil([&] { return Invitations().at(0)->playerData.has_value(); });
  EXPECT_EQ(Invitations().at(0)->playerData->userId, alexId) << "the rematch should name Alex as the inviter";
  Offer("late", rematch, "", R"({"rematch_gid":"first"})");
  EXPECT_FALSE(InvitationManager::GetInvitation("late"));
  EXPECT_EQ(InvitationManager::CancelledGameID(), "");

  server.NextReply("Quit", R"(<response ERR="0"><Events><e Code="119" Credits="777"/></Events></response>)");
  InvitationManager::CancelRematch("second");
  RunUntil([&] { return Invitations().empty(); });
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, 777) << "events in the reply should be handled";
  EXPECT_EQ(CallsOf("Quit"), 2);
}

TEST_F(GameInvitations, FriendPickerSendsToExactlyOneFriendByDefault) {
  GoHome();
  Find<TopHomeMenuPanel>()->Hide(true);
  const auto picker = InviteFriendsCommand::Create(nullptr);
  const auto pressed = std::make_shared<int>(0);
  picker->OnInvitePressed.Add(picker, [pressed] { ++*pressed; });
  picker->Run();
  RunUntil([&] { return Find<InviteFriendsPanel>()->friendList->Players().size() >= 2; });
  const auto friends = Find<InviteFriendsPanel>()->friendList->Players();
  const Button* send = Find<VelMoraInviteNavPanel>()->buttonSendInvite;
  EXPECT_FALSE(send->IsEnabled());

  Click("PlayerButton_" + friends[0]->userId);
  Click("PlayerButton_" + friends[1]->userId);
  EXPECT_FALSE(send->IsEnabled()) << "sending should be disabled with two friends selected";
  Click("PlayerButton_" + friends[0]->userId);
  Pass(1);
  Photograph("invite-friends");
  Click("ButtonSendInvite");
  EXPECT_EQ(*pressed, 1);
  EXPECT_EQ(picker->selectedFriends, FriendsLogic::Friends{friends[1]});

  PressBack();
  RunUntil([&] { return !picker->IsRunning(); });
}

TEST_F(GameInvitations, ForAClubThePickerListsFriendsWhoAreOfflineToo) {
  GoHome();
  Find<TopHomeMenuPanel>()->Hide(true);
  const auto picker = InviteFriendsCommand::Create(nullptr);
  picker->dataType = FriendsLoaderCommand::DataType::NonCCFriends;
  picker->maxCount = 200;
  picker->Run();
  RunUntil([&] { return !Find<InviteFriendsPanel>()->friendList->Players().empty(); });
  const auto friends = Find<InviteFriendsPanel>()->friendList->Players();
  EXPECT_GT(friends.size(), FriendsLogic::GetOnlineFriends().size());
  Click("PlayerButton_" + friends.at(0)->userId);
  Click("PlayerButton_" + friends.at(1)->userId);
  EXPECT_TRUE(Find<VelMoraInviteNavPanel>()->buttonSendInvite->IsEnabled());
  Pass(1);
  Photograph("invite-friends-club");
}
}  // namespace
