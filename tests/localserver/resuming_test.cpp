#include "Paths.h"
#include "engine/files/UserFiles.h"
#include "localserver/ServerMatchTest.h"
#include "net/api/social/GetInvitationsRequest.h"

namespace {

struct ResumingTest : ServerMatchTest {
  std::string id;

  void Begin(int type, const std::string& opponent = "Alex") { Begin(type, robin, alex, opponent); }
  void Begin(int type, RawClient& host, RawClient& guest, const std::string& opponent = "Alex") {
    const std::string game = "Type=" + std::to_string(type) +
                             ";CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;STC=2;challenge=0";
    Host(host, game + ";MobileClient=1");
    Invite(host, opponent);
    if (opponent == "Alex") {
      Accept(guest);
    } else {
      HearOfEquipping(host, "done");
    }
    ASSERT_EQ(ErrorOf(Send(host, "Start", {{"Data_String_GameKey", "k"}})), "0");
    const RawReply setup = Send(host, "GameSetup", {{"Name", game + ";Hole=0"}});
    id = AttributeOf(setup, "GameId");
    EXPECT_EQ(AttributeOf(Send(host, "GameSetup", {{"Name", game + ";Hole=0"}}), "GameId"), id);
    Poll(host);
    Poll(guest);
  }
  static std::string Wait(RawClient& client, const std::string& name) {
    return ErrorOf(Send(client, "WaitForOpponent", {{"IsResumeScreen", "0"}, {"Name", name}}));
  }
  // Sends a client's requests for resuming, up to the wait for the other players.
  static void ComeBack(RawClient& client) {
    const auto game = Saved(client);
    ASSERT_TRUE(game && game->isResumable);
    if (!client.actorSession.empty())
      EXPECT_EQ(ErrorOf(Send(client, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}})), "0");
    ASSERT_EQ(Wait(client, game->gameName), "0");
    const auto pending = ParseXml<GetInvitationsResponse>(Send(client, "GetInv", {{"Values", ""}}).body).actorSessions;
    ASSERT_EQ(pending.size(), 1u);
    EXPECT_EQ(pending[0].name, game->gameName);
    client.actorSession = pending[0].id;
    ASSERT_EQ(ErrorOf(Send(client, "Activate", {{"Values", ""}})), "0");
  }
  void SignInAnew() {
    robin.actorSession.clear();
    robin.SignIn("Robin", "green18");
  }
};

TEST_F(ResumingTest, MatchResumesWhenAllPlayersAreBack) {
  Begin(1);
  SignInAnew();
  const auto interrupted = Hear<ResumableGameEvent>(alex);
  EXPECT_EQ(interrupted.gameStateId, id);
  EXPECT_EQ(std::ranges::count(interrupted.name, '_'), 1) << interrupted.name;
  EXPECT_TRUE(interrupted.name.ends_with("_" + id));
  EXPECT_EQ(ErrorOf(SetOwn(alex, "Equipping", "done")), "113");

  const auto saved = Saved(robin);
  for (const auto& timeout : saved->timeouts) {
    EXPECT_EQ(timeout.seconds > 0, timeout.userId.ends_with("b01"))
        << "only Robin, who left, should have a time limit for the return";
  }
  ComeBack(robin);
  EXPECT_FALSE(Find<MultiplayerResumeEvent>(Poll(robin))) << "the match should not resume before Alex is back";
  ComeBack(alex);
  const auto resumed = Hear<MultiplayerResumeEvent>(robin);
  EXPECT_EQ(resumed.data.nextUserActorNum, 2);
  EXPECT_EQ(resumed.data.gameState.size(), 2u);
  Send(robin, "ShotLoadComplete", {{"GameId", id}});
  Send(alex, "ShotLoadComplete", {{"GameId", id}});
  Hear<ShotStartEvent>(alex);

  SignInAnew();
  EXPECT_EQ(Wait(robin, interrupted.name), "1096") << "the name of an earlier interruption should no longer be valid";
}

TEST_F(ResumingTest, MatchPlayResumesAtTheHostsRequest) {
  Begin(3);
  SignInAnew();
  ComeBack(alex);
  const std::string name = Saved(robin)->gameName;
  ComeBack(robin);
  EXPECT_FALSE(Find<MultiplayerResumeEvent>(Poll(alex)));
  EXPECT_EQ(AttributeOf(Send(robin, "ResumeMpGame", {{"Name", name}}), "NextUserActorNum"), "2");
  Hear<MultiplayerResumeEvent>(alex);
}

TEST_F(ResumingTest, BotsWaitForAnInterruptedPlayer) {
  Begin(1, "Marlow");
  SignInAnew();
  ComeBack(robin);
  Send(robin, "ShotLoadComplete", {{"GameId", id}});
  Hear<ShotStartEvent>(robin);
}

TEST_F(ResumingTest, OnlyTheDeviceThatResumedTheMatchCanPlay) {
  Game game = ServerMatchTest::Begin("Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60", {"Marlow"});
  const auto expectRefusal = [&] {
    EXPECT_EQ(ErrorOf(Call(robin, game, "HitBallClientTimeout")), "1078");
    EXPECT_EQ(ErrorOf(Strike(robin, game, "")), "1078");
  };
  RawClient second(server);
  second.SignIn("Robin", "green18");
  expectRefusal();
  ComeBack(second);
  ReportLoaded(second, game);
  Hear<ShotStartEvent>(second);
  expectRefusal();
  EXPECT_EQ(ErrorOf(SetOwn(second, "Equipping", "done")), "0") << "the second device should still be in the match";
  EXPECT_EQ(ErrorOf(Strike(second, game, "feet=100")), "0");
  expectRefusal();

  SignInAnew();
  ComeBack(robin);
  ReportLoaded(robin, game);
  for (int polls = 0; polls < 100 && !(Listen(game) && game.turn == kRobin); ++polls) {
  }
  EXPECT_TRUE(game.timeouts.empty());
  EXPECT_EQ(ErrorOf(Strike(robin, game, "feet=10")), "0");
}

TEST_F(ResumingTest, MatchesAgainstBotsSurviveAServerRestart) {
  const auto file = UserFiles::Folder() / "matches" / "world.xml";
  const std::string game = "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;STC=2;challenge=0";
  {
    const LocalServer first(sourceFolder / "sample", file);
    RawClient client(first);
    client.SignIn("Robin", "green18");
    Open(client, game, game + ";PB=1");
    Hear<JoinEvent>(client);
    Send(client, "Start", {{"Data_String_GameKey", "k"}});
    id = AttributeOf(Send(client, "GameSetup", {{"Name", game + ";Hole=0"}}), "GameId");
  }
  const LocalServer second(sourceFolder / "sample", file);
  RawClient client(second);
  client.SignIn("Robin", "green18");
  ComeBack(client);
  Send(client, "ShotLoadComplete", {{"GameId", id}});
  Hear<ShotStartEvent>(client);
}

// The server ends together with the last client.
TEST_F(ResumingTest, UnseenResultsSurviveAServerRestart) {
  const auto file = UserFiles::Folder() / "matches" / "ended.xml";
  for (const bool hasSeenIt : {false, true}) {
    SCOPED_TRACE(hasSeenIt);
    {
      const LocalServer first(sourceFolder / "sample", file);
      RawClient winner(first), leaver(first);
      winner.SignIn("Robin", "green18");
      leaver.SignIn("Alex", "larkclub5");
      Begin(1, winner, leaver);
      for (RawClient* client : {&winner, &leaver}) Send(*client, "ShotLoadComplete", {{"GameId", id}});
      Send(leaver, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
      Hear<GameEndEvent>(winner);
      if (hasSeenIt) Send(winner, "GetStatsInGame", {{"GameId", id}, {"UseCoinGameEogFlow", "1"}});
    }
    const LocalServer second(sourceFolder / "sample", file);
    RawClient winner(second), leaver(second);
    winner.SignIn("Robin", "green18");
    leaver.SignIn("Alex", "larkclub5");
    EXPECT_FALSE(Saved(leaver));
    const auto told = Saved(winner);
    ASSERT_EQ(told.has_value(), !hasSeenIt);
    if (!told) continue;
    EXPECT_EQ(told->winnerUsername, "Robin");
    EXPECT_FALSE(told->isResumable);
    Send(winner, "DeleteSavedGame", {{"GameStateId", id}, {"ReturnResult", "1"}});
  }
}

TEST_F(ResumingTest, APlayerWhoDoesNotReturnLoses) {
  Begin(1);
  SignInAnew();
  ComeBack(alex);
  server.LetTimePass(121);
  EXPECT_EQ(Hear<GameEndEvent>(alex).resultReason, GameResultReason::DisconnectTimeout);

  const auto lost = Saved(robin);
  ASSERT_TRUE(lost);
  EXPECT_FALSE(lost->isResumable);
  EXPECT_EQ(lost->resultReason, GameResultReason::DisconnectTimeout);
  EXPECT_EQ(lost->winnerUsername, "Alex");
  const auto remove = [&] {
    const RawReply reply = Send(robin, "DeleteSavedGame", {{"GameStateId", id}, {"ReturnResult", "1"}});
    return ParseXml<SavedGameResponse<SavedMultiplayerGame>>(reply.body).game.has_value();
  };
  EXPECT_TRUE(remove());
  EXPECT_FALSE(remove());
  EXPECT_FALSE(Saved(robin));
}

TEST_F(ResumingTest, NobodyWinsWhenAllStayAway) {
  Begin(1);
  SignInAnew();
  server.LetTimePass(121);
  RawClient somebody{server};
  somebody.SignIn("Tilly", "trained3");
  Poll(somebody);
  for (RawClient* client : {&robin, &alex}) EXPECT_TRUE(Saved(*client).value().isTie);
}

TEST_F(ResumingTest, ARematchInvitesBothPlayers) {
  Begin(1);
  for (RawClient* client : {&robin, &alex}) Send(*client, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  EXPECT_EQ(AttributeOf(Send(robin, "Rematch", {{"GameId", id}, {"Name", "ShotTimeout=30"}}), "IsHost"), "1");
  EXPECT_EQ(AttributeOf(Send(alex, "Rematch", {{"GameId", id}}), "IsHost"), "0");
  const auto invitation = Hear<InvitationEvent>(robin);
  EXPECT_NE(invitation.name.find("ShotTimeout=30;STC=2"), std::string::npos);
  EXPECT_NE(invitation.name.find("IsRematch=1"), std::string::npos);
  robin.actorSession = invitation.actorSessionId;
  Send(robin, "Activate", {{"Values", ""}});
  Hear<WelcomeEvent>(robin);
  EXPECT_EQ(Accept(alex).actors.size(), 3u);
}

TEST_F(ResumingTest, DecliningAnInvitationKeepsTheSavedMatch) {
  Begin(1, "Marlow");
  Host(alex, "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=60;challenge=0");
  Invite(alex, "Robin");
  robin.actorSession = Hear<InvitationEvent>(robin).actorSessionId;
  EXPECT_EQ(ErrorOf(Send(robin, "Quit", {{"Data_String_Reason", "Busy"}, {"Filter", "1"}})), "0");
  EXPECT_TRUE(Saved(robin)->isResumable);
}

}  // namespace
