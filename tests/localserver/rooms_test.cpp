#include "localserver/RoomsTest.h"
#include "net/events/GameEvents.h"
#include "net/events/StakeEvents.h"

namespace {

const std::string coinGame =
    "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;ShotTimeout=30;challenge=0;CV2=100;MobileClient=1;Avg=100";
const std::string lobbyGame = "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=60;STC=2;challenge=0";

TEST_F(RoomsTest, BotsJoinWhenNoOpponentIsFound) {
  Open(robin, coinGame, coinGame);
  EXPECT_FALSE(Find<JoinEvent>(Poll(robin))) << "a bot should not join at once";
  server.LetTimePass(6);
  Send(robin, "Quit", {{"Data_String_Reason", "TimedOut"}, {"Filter", "1"}});
  Open(robin, coinGame, coinGame);
  EXPECT_FALSE(Find<JoinEvent>(Poll(robin)));
  server.LetTimePass(5);
  const auto joined = Hear<JoinEvent>(robin);  // the first search counts, too
  EXPECT_EQ(joined.status, RavorerActorState::Active);
  Open(alex, coinGame, coinGame);
  EXPECT_FALSE(Find<JoinEvent>(Poll(robin))) << "a coin game for two should not accept a third player";

  SetOwn(robin, "Equipping", "done");
  Send(robin, "Start", {{"Data_String_GameKey", "k"}});
  HearOfEquipping(robin, "readyToPlay");

  Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  Open(alex, coinGame, coinGame + ";PB=1");
  EXPECT_NE(Hear<JoinEvent>(alex).userId, joined.userId) << "a bot should not be in two games at the same time";
}

TEST_F(RoomsTest, ArrivalsInAFormerRoomAreNotReported) {
  Open(robin, coinGame, coinGame);
  server.LetTimePass(11);
  Poll(alex);  // gives a bot the time to join
  const RawReply opened = Send(robin, "OpenGame", HostingOf(lobbyGame));
  EXPECT_EQ(ErrorOf(opened), "0");
  EXPECT_FALSE(Find<JoinEvent>(Events(opened)));
}

// The client disables locked rooms, but a modified client might not.
TEST_F(RoomsTest, ExpensiveRoomsNeedAHighTier) {
  const auto open = [&](const std::string& entryFee, const std::string& search) {
    const std::string name = "jex://Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;CV2=" + entryFee;
    return ErrorOf(Send(robin, "OpenGame",
                        {{"CreateIfNoMatch", "1"},
                         {"CreateNew", "0"},
                         {"MinAS", "3"},
                         {"MaxAS", "5"},
                         {"Moderator", "0"},
                         {"Name", name},
                         {"Pool", "3"},
                         {"Search", "regex://" + search},
                         {"Skill", "0"},
                         {"Values", ""},
                         {"ReservedSlots", "0"}}));
  };
  EXPECT_EQ(open("2500", ""), "0");
  EXPECT_EQ(open("10000", ""), "114") << "the room for masters should be refused";
  EXPECT_EQ(open("9999", ""), "114") << "a stake that no room has should be refused";
}

TEST_F(RoomsTest, BlockedPlayersAreNotMatched) {
  robin.token = robin.Store("/auth/token", "id=").body;
  for (const char* path : {"/user/block", "/user/unblock"}) {
    EXPECT_EQ(robin.Store(path, "blockedCsUserId=1007").status, 200) << path;
    const auto meet = [&](RawClient& first, RawClient& second) {
      Open(first, coinGame, coinGame);
      const std::size_t players = Open(second, coinGame, coinGame).actors.size();  // with the server's own actor
      for (RawClient* client : {&first, &second}) Send(*client, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
      return players == 3;
    };
    const bool mayMeet = path == std::string("/user/unblock");
    EXPECT_EQ(meet(alex, robin), mayMeet) << path;
    EXPECT_EQ(meet(robin, alex), mayMeet) << path;
  }
}

TEST_F(RoomsTest, SilentPlayersAreRemovedAfterAMinute) {
  Open(robin, coinGame, coinGame);
  EXPECT_EQ(Open(alex, coinGame, coinGame).actors.size(), 3u);
  Hear<JoinEvent>(robin);
  server.LetTimePass(50);
  EXPECT_FALSE(Find<QuitEvent>(Poll(robin)));
  server.LetTimePass(15);
  EXPECT_TRUE(Find<QuitEvent>(Poll(robin)));
  EXPECT_EQ(ErrorOf(SetOwn(alex, "Equipping", "done")), "113");
}

TEST_F(RoomsTest, InvitationsAreCancelledWhenTheHostLeaves) {
  Host(robin, coinGame);
  Invite(robin, "Alex");
  const RawReply pending = Send(alex, "GetInv", {{"Values", "{a}!#!{n}!#!{ui}"}});
  EXPECT_NE(pending.body.find("!#!" + coinGame + "!#!"), std::string::npos);
  alex.actorSession = Find<InvitationEvent>(Events(pending)).value().actorSessionId;
  Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  EXPECT_EQ(Hear<InvitationCanceledEvent>(alex).actorSessionId, alex.actorSession);
  EXPECT_EQ(ErrorOf(Send(alex, "Activate", {{"Values", ""}})), "133");

  Host(robin, coinGame);
  Invite(robin, "Marlow");
  EXPECT_TRUE(Hear<ActivateEvent>(robin).isInvited) << "a bot should accept the invitation";
  HearOfEquipping(robin, "done");
}

TEST_F(RoomsTest, InvitationsAreDeliveredAgainAfterANewSignIn) {
  Host(robin, lobbyGame);
  Invite(robin, "Alex");
  const auto countInvitations = [this] {
    return std::ranges::count_if(Poll(alex), [](const auto& event) { return event->template As<InvitationEvent>(); });
  };
  EXPECT_EQ(countInvitations(), 1);
  alex.SignIn("Alex", "larkclub5");
  alex.SignIn("Alex", "larkclub5");
  EXPECT_EQ(countInvitations(), 1);
}

TEST_F(RoomsTest, EventsReachAllDevicesOfAPlayer) {
  RawClient tablet{server};
  tablet.SignIn("Robin", "green18");
  Poll(tablet);
  Host(alex, "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4");
  Invite(alex, "Robin");
  EXPECT_TRUE(Find<InvitationEvent>(Poll(tablet)));
  Accept(robin);
  EXPECT_TRUE(Find<InvitationCanceledEvent>(Poll(tablet))) << "the invitation should be withdrawn on the other device";
  Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  EXPECT_TRUE(Find<QuitEvent>(Poll(tablet)));
  EXPECT_TRUE(Find<QuitEvent>(Poll(robin)));
}

TEST_F(RoomsTest, OnlyTheHostCanReserveSeatsAndRemovePlayers) {
  Host(robin, lobbyGame);
  SetOfGame(robin, {{"wind", "Slow"}, {"tee", "Back (Tee_2)"}});
  Invite(robin, "Marlow");
  Hear<ActivateEvent>(robin);
  HearOfEquipping(robin, "settingUp");
  HearOfEquipping(robin, "readyToPlay");

  EXPECT_EQ(Open(alex, lobbyGame, lobbyGame).actors.size(), 2u) << "all seats are reserved";
  Send(robin, "SetReservedSlots", {{"Status", "0"}, {"ReservedSlots", "1"}});
  EXPECT_EQ(Open(alex, lobbyGame, lobbyGame).actors.size(), 4u);
  const auto joined = Hear<JoinEvent>(robin);
  EXPECT_FALSE(joined.isInvited);

  for (const char* operation : {"KickPlayer", "SetReservedSlots", "Invite"}) {
    const Settings parameters = operation == std::string("KickPlayer") ? Settings{{"ActorNr", "3"}, {"Status", "4"}}
                                : operation == std::string("Invite")
                                    ? Settings{{"Msg", ""}, {"Reserve", "1"}, {"Actors_0", "Okoro"}}
                                    : Settings{{"Status", "0"}, {"ReservedSlots", "1"}};
    EXPECT_NE(ErrorOf(Send(alex, operation, parameters)), "0")
        << operation << " should be refused for everyone but the moderator";
  }
  Send(robin, "KickPlayer", {{"ActorNr", std::to_string(joined.sourceActorNum)}, {"Status", "4"}});
  EXPECT_EQ(Hear<KickedEvent>(alex).sourceActorNum, joined.sourceActorNum);
  EXPECT_EQ(ErrorOf(SetOwn(alex, "Equipping", "done")), "133");

  server.LetTimePass(11);
  EXPECT_FALSE(Hear<JoinEvent>(robin).isInvited) << "a bot should take the free seat";
}

TEST_F(RoomsTest, GuestsGetTheProposedStakesWhenReady) {
  const std::string match = "Type=3;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;challenge=1";
  Host(robin, match);
  const auto welcome = Find<WelcomeEvent>(Events(SetOfGame(robin, {{"wind", "Slow"}})));
  ASSERT_TRUE(welcome);
  Invite(robin, "Alex");
  Accept(alex);
  const auto property = Send(alex, "GetProperty", {{"Channel", "#5"}, {"Type", "2"}});
  EXPECT_EQ(Find<WelcomeEvent>(Events(property)).value().gameId, welcome->gameId);

  const std::string id = welcome->gameId;
  Send(robin, "Propose", {{"Credits", "50"}, {"GameId", id}});
  EXPECT_FALSE(Find<ProposeEvent>(Poll(alex)));
  const auto proposal = Find<ProposeEvent>(Events(SetOwn(alex, "ChallengeCredits", "ok")));
  ASSERT_TRUE(proposal);
  EXPECT_EQ(proposal->stake, 50);
  EXPECT_EQ(proposal->sourceActorNum, RavorerGame::kVmActorNum);
  EXPECT_NE(ErrorOf(Send(alex, "Accept", {{"Credits", "999999"}, {"GameId", id}})), "0") << "more than Alex has";
  Send(alex, "Accept", {{"Credits", "50"}, {"GameId", id}});
  const auto answer = Hear<ProposeResponseEvent>(robin);
  EXPECT_TRUE(answer.accepted);
  EXPECT_EQ(answer.sourceActorNum, RavorerGame::kVmActorNum);

  Host(robin, "Type=9;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=4;ShotTimeout=60;challenge=1");
  Send(robin, "SetSkinValuePerHole", {{"Credits", "20"}, {"GameId", "g"}});
  Invite(robin, "Alex");
  Accept(alex);
  const auto offer = Find<WelcomeEvent>(Events(SetOwn(alex, "ChallengeCredits", "ok")));
  for (const auto& event : Events(SetOwn(alex, "Equipping", "done"))) EXPECT_FALSE(event->As<WelcomeEvent>());
  ASSERT_TRUE(offer);
  Send(alex, "AcceptSkinsChallenge", {{"CreditsNeededToPlay", "181"}, {"GameId", "g"}});
  EXPECT_EQ(Hear<SkinsChallengeAcceptedEvent>(robin).creditsNeededToPlay, 181);
}

TEST_F(RoomsTest, BotsHostChallenges) {
  const std::string match = "Type=3;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;STC=2;challenge=1";
  const auto join = [&] {
    const RavorerGame game = Open(robin, match, match);
    EXPECT_EQ(game.moderatorActorNum, 2);
    const RawReply conditions = Send(robin, "GetProperty", {{"Channel", "#5"}, {"Type", "2"}});
    for (const char* name : {"wind", "green", "tee", "pin", "lie"}) {
      EXPECT_NE(conditions.body.find(std::string(" ") + name + "=\""), std::string::npos) << name;
    }
    SetOwn(robin, "ChallengeCredits", "ok");
    return std::to_string(Hear<ProposeEvent>(robin).stake);
  };
  Send(robin, "Decline", {{"Credits", join()}, {"GameId", "g"}});
  EXPECT_EQ(Hear<KickedEvent>(robin).sourceActorNum, 3);

  Send(robin, "Accept", {{"Credits", join()}, {"GameId", "g"}});
  Send(robin, "SetEquipping", {{"Equipping", "settingUp"}, {"IsHost", "0"}});
  SetOwn(robin, "Equipping", "done");
  SetOwn(robin, "Equipping", "readyToPlay");
  EXPECT_EQ(Hear<StartEvent>(robin).sourceActorNum, 2);
  EXPECT_EQ(Hear<GameSetupEvent>(robin).sourceActorNum, 2);
}

TEST_F(RoomsTest, BotsFillTheTeams) {
  const std::string game = "Type=8;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=4;ShotTimeout=60;STC=2;challenge=0";
  Open(robin, game, game);
  server.LetTimePass(11);
  Poll(robin);
  SetOfGame(robin, {{"captainGreen", "2"}, {"partnerGreen", "4"}, {"captainGold", "-1"}, {"partnerGold", "-1"}});
  for (int polls = 0; polls < 12; ++polls) {
    for (const auto& event : Poll(robin)) {
      const auto* change = event->As<PropertyChangedEvent>();
      if (!change || !change->data.contains("captainGold")) continue;
      EXPECT_EQ(change->data.at("captainGreen") + change->data.at("partnerGreen"), "24");
      EXPECT_EQ(change->data.at("captainGold") + change->data.at("partnerGold"), "35");
      return;
    }
  }
  FAIL() << "the bots should have chosen a captain for the gold team";
}

}  // namespace
