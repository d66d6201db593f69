#include "localserver/ServerMatchTest.h"
#include "net/api/events/GetShootoutRequest.h"

namespace {

using Status = ShootoutPlayerResults::PlayerState::Status;

struct LocalServerShootouts : ServerMatchTest {
  std::string ProfileOfRobin(const std::string& attribute) {
    return AttributeOf(
        Send(
            robin, "GetProfile",
            {{"UserId", "Robin"}, {"FlashVersion", "1"}, {"IncludeMultiPlayerResults", "1"}, {"SwingDeviceType", "0"}}),
        attribute);
  }
  GetShootoutResponse Look(RawClient& client) const {
    return ParseXml<GetShootoutResponse>(
        Send(client, "GetShootout", {{"ShootoutId", id}, {"ClientType", "mobile"}}).body);
  }
  Status StatusOf(RawClient& client) const { return Look(client).shootoutPlayerResults.playerState.status; }
  std::string Join(RawClient& client, const std::string& level) const {
    return ErrorOf(Send(client, "JoinShootout", {{"ShootoutId", id}, {"ShootoutSectionId", level}}));
  }
  void EndPhase() const { server.Post(server.Http() + "/control/contest?name=" + id, ""); }

  Settings AsEntrant() const { return {{"ShootoutPlayersBlock_String_" + own, "1"}}; }
  void PlayRound(const std::string& mood) {
    Mood("mood=" + mood);
    Game game =
        Begin("Type=1;CV2=500;CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=2;ShotTimeout=30", {"Marlow"}, AsEntrant());
    PlayToEnd(game, [] { return "end=cup"; });
    Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    robin.actorSession.clear();
  }

  const std::string own = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01";
  std::string id = ProfileOfRobin("ShootoutId");
};

// Robin holes every tee shot.
TEST_F(LocalServerShootouts, WinningAllRoundsGivesABadgeAndAPrize) {
  EXPECT_EQ(StatusOf(robin), Status::NotJoined);
  const int coins = std::stoi(ProfileOfRobin("Coins"));
  ASSERT_EQ(Join(robin, "harbour"), "0");
  EXPECT_EQ(std::stoi(ProfileOfRobin("Coins")), coins - 500);
  EXPECT_EQ(StatusOf(robin), Status::PendingStart);

  for (int round = 1; round <= 3; ++round) {
    SCOPED_TRACE(round);
    PlayRound("loses");
    const auto played = Look(robin);
    const auto& player = played.shootoutPlayerResults.playerState;
    EXPECT_EQ(player.status, Status::PendingRoundComplete);
    EXPECT_EQ(player.roundNumber, round);
    EXPECT_EQ(player.holesPlayedCount, 3);
    EXPECT_EQ(player.holesToPlayCount, 0);
    const auto* result = played.shootoutPlayerResults.FindResult(round, played.shootout.currentCycle);
    ASSERT_TRUE(result);
    EXPECT_EQ(result->totalScore, 3);
    EXPECT_EQ(result->rank, 1);

    EndPhase();  // The scores are counted.
    EXPECT_EQ(Look(robin).shootout.status, ShootoutData::ShootoutStatus::RoundProcessing);
    EXPECT_EQ(StatusOf(robin), Status::PendingRoundComplete);
    do {
      EndPhase();
    } while (StatusOf(robin) == Status::PendingNextRound);  // while others may try again
  }
  EXPECT_EQ(StatusOf(robin), Status::Complete);
  EXPECT_EQ(ProfileOfRobin("PlayerBadges"), "Harbour:Amateur,firstplace");
  const std::string inbox = Send(robin, "GetItemInboxContent").body, mark = "gameEntityId=\"";
  const std::string prize = inbox.substr(inbox.rfind(mark) + mark.size(), 36);  // the newest
  EXPECT_NE(Send(robin, "GetOwnedGameEntity", {{"GameEntityId", prize}}).body.find(R"(rank="1")"), inbox.npos) << inbox;
}

// Players who are on the course when the round ends can finish their holes.
TEST_F(LocalServerShootouts, CountAGameThatWasBegunInTime) {
  ASSERT_EQ(Join(robin, "harbour"), "0");
  const auto secondsLeft = [&] {
    const ShootoutData shootout = Look(robin).shootout;
    return int((shootout.phases.at(1).utcEnd - shootout.utcReference).TotalSeconds());
  };
  server.LetTimePass(secondsLeft() - 5);
  Mood("mood=loses");
  Game game =
      Begin("Type=1;CV2=500;CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=2;ShotTimeout=30", {"Marlow"}, AsEntrant());
  server.LetTimePass(6);
  EXPECT_EQ(Look(alex).shootout.status, ShootoutData::ShootoutStatus::RoundProcessing);
  EXPECT_EQ(StatusOf(robin), Status::PendingRoundComplete);
  EXPECT_NE(Join(alex, "harbour"), "0");
  PlayToEnd(game, [] { return "end=cup"; });
  EXPECT_EQ(Look(robin).shootoutPlayerResults.playerState.holesPlayedCount, 3);
  server.LetTimePass(20 * 60);
  EXPECT_EQ(StatusOf(robin), Status::PendingRoundComplete);
  EndPhase();
  EXPECT_EQ(StatusOf(robin), Status::PendingNextRound);

  EXPECT_TRUE(Look(alex).shootout.isJoinable);
  server.LetTimePass(20 * 3600 - 60);
  EXPECT_FALSE(Look(alex).shootout.isJoinable) << "joining should no longer be possible after the last chance";
  EndPhase(), EndPhase(), EndPhase();
  for (const auto& phase : Look(robin).shootout.phases) {
    EXPECT_LE(phase.utcStart, phase.utcEnd) << "a round that ends early should not end before its start";
  }
}

// The holes were finished before, and a tie-break doesn't count.
TEST_F(LocalServerShootouts, TimeoutsInATieBreakDoNotDisqualify) {
  ASSERT_EQ(Join(robin, "harbour"), "0");
  Mood("mood=ties");
  Game game = Begin("Type=1;CV2=500;CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=2;ShotTimeout=30;STC=2", {"Marlow"},
                    AsEntrant());
  constexpr std::size_t holes = 3;
  for (int polls = 0; polls < 200 && !game.end; ++polls) {
    const bool mayPlay = Listen(game);
    if (game.hole >= holes) {
      server.LetTimePass(61);
    } else if (mayPlay && game.turn == kRobin) {
      Strike(robin, game, "end=cup");
      ReportLoaded(robin, game);
    }
  }
  ASSERT_EQ(game.timeouts.size(), 3U);
  const auto player = Look(robin).shootoutPlayerResults.playerState;
  EXPECT_EQ(player.status, Status::PendingRoundComplete);
  EXPECT_EQ(player.holesPlayedCount, 3);
}

// Otherwise a player could get a new try by having a friend leave the game.
TEST_F(LocalServerShootouts, APlayerFinishesAloneAfterTheOpponentLeaves) {
  for (RawClient* player : {&robin, &alex}) ASSERT_EQ(Join(*player, "harbour"), "0");
  Settings players = AsEntrant();
  players.emplace_back("ShootoutPlayersBlock_String_6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b07", "1");
  Game game = Begin("Type=1;CV2=500;CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=2;ShotTimeout=30", {"Alex"}, players);
  const int coins = std::stoi(ProfileOfRobin("Coins"));
  LetAllLoad(game);
  Strike(robin, game, "feet=6");
  Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  EXPECT_EQ(StatusOf(alex), Status::Disqualified) << "leaving should disqualify a player immediately";
  const char* const strokes[] = {"end=cup", "feet=9"};  // an ace may bring a new level, which pays coins
  PlayToEnd(game, [&, next = 0]() mutable { return strokes[next++ % 2]; });
  EXPECT_EQ(game.end->winnerUsername, "Robin");
  EXPECT_EQ(std::stoi(ProfileOfRobin("Coins")), coins + 900);
  const auto played = Look(robin);
  EXPECT_EQ(played.shootoutPlayerResults.playerState.holesPlayedCount, 3);
  EXPECT_EQ(played.shootoutPlayerResults.FindResult(1, played.shootout.currentCycle)->totalScore, 6);
}

// The coins are won when the opponent leaves. Leaving as well only costs the round.
TEST_F(LocalServerShootouts, LeavingAfterTheOpponentForfeitsOnlyTheRound) {
  ASSERT_EQ(Join(robin, "harbour"), "0");
  Mood("mood=leaves");
  Game game =
      Begin("Type=1;CV2=500;CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=2;ShotTimeout=30", {"Marlow"}, AsEntrant());
  const int coins = std::stoi(ProfileOfRobin("Coins"));
  for (int strokes = 0; strokes < 3;) {
    if (Listen(game) && game.turn == kRobin) {
      Strike(robin, game, "feet=" + std::to_string(20 - strokes++));
      ReportLoaded(robin, game);
    }
  }
  EXPECT_FALSE(game.end);
  Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  EXPECT_EQ(std::stoi(ProfileOfRobin("Coins")), coins + 900);
  EXPECT_EQ(StatusOf(robin), Status::Disqualified);
}

// Alex has won when Robin leaves, even before the first tee has loaded.
TEST_F(LocalServerShootouts, CoinsAreWonWhenTheOpponentLeavesAtOnce) {
  const auto coins = [&] {
    const std::string purse = server.Get(server.Http() + "/control/purse?player=Alex").body;
    return std::stoi(purse.substr(purse.find("Coins=") + 7));
  };
  ASSERT_EQ(Join(alex, "harbour"), "0");
  Game game = Begin("Type=1;CV2=500;CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=2;ShotTimeout=30", {"Alex"},
                    {{"ShootoutPlayersBlock_String_6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b07", "1"}});
  const int before = coins();
  ReportLoaded(robin, game);
  for (RawClient* player : {&robin, &alex}) Send(*player, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  EXPECT_EQ(coins(), before + 900);
}

// All players of a game get the same holes, so players with different next holes must not meet.
TEST_F(LocalServerShootouts, OnlyPlayersWithTheSameNextHoleAreMatched) {
  const std::string name = "Type=1;CV2=100;CourseId=LARK;NumOfHoles=random_1;Mode=1;MP=2;ShotTimeout=30";
  RawClient selma(server);
  selma.SignIn("Selma", "shootout3");  // who has played the first hole
  ASSERT_EQ(Join(robin, "orchard"), "0");
  const auto playersIn = [](const RavorerGame& room) { return room.actors.size() - 1; };
  EXPECT_EQ(playersIn(Open(selma, name, ".*CV2=100.*")), 1u);
  EXPECT_EQ(playersIn(Open(robin, name, ".*CV2=100.*")), 1u)
      << "players with different next holes should not be matched";
  EXPECT_EQ(playersIn(Open(alex, name, ".*CV2=100.*")), 2u)
      << "a player outside the shootout should be matched with Selma";

  EXPECT_EQ(ErrorOf(Send(selma, "Start", {{"Data_String_GameKey", "k"}})), "0");
  const RawReply reply =
      Send(alex, "GameSetup",
           {{"Name", name + ";Hole=1"}, {"ShootoutPlayersBlock_String_6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2f41", "1"}});
  const auto setup = ParseXml<GameSetupData>(reply.body);
  ASSERT_EQ(setup.holeSessions.size(), 1u) << reply.body;
  EXPECT_EQ(setup.holeSessions[0].holeNumber, 2);
  server.LetTimePass(11);
  Hear<JoinEvent>(robin);  // A bot joins Robin.
}

TEST_F(LocalServerShootouts, APlayerWhoseOpponentLeftWinsEvenWhenAbsent) {
  ASSERT_EQ(Join(robin, "harbour"), "0");
  Mood("mood=leaves");
  Game game =
      Begin("Type=1;CV2=500;CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=2;ShotTimeout=30", {"Marlow"}, AsEntrant());
  for (int strokes = 0; strokes < 3;) {
    if (Listen(game) && game.turn == kRobin) {
      Strike(robin, game, "feet=" + std::to_string(20 - strokes++));
      ReportLoaded(robin, game);
    }
  }
  robin.actorSession.clear();
  robin.SignIn("Robin", "green18");
  server.LetTimePass(121);
  Poll(alex);
  const auto lost = Saved(robin);
  ASSERT_TRUE(lost);
  EXPECT_EQ(lost->winnerUsername, "Robin");
  EXPECT_EQ(lost->resultReason, GameResultReason::Regular);
}

TEST_F(LocalServerShootouts, GiveAnotherChanceOnlyInTheFirstRound) {
  const std::pair<const char*, Status> players[] = {{"Selma", Status::Active},
                                                    {"Soren", Status::PendingNextRound},
                                                    {"Silas", Status::RetryAvailable},
                                                    {"Sunny", Status::Disqualified}};
  for (const auto& [name, status] : players) {
    RawClient player(server);
    player.SignIn(name, "shootout3");
    EXPECT_EQ(StatusOf(player), status) << name;
  }

  // Silas has been cut. He joins again, doesn't play, and is out.
  RawClient silas(server);
  silas.SignIn("Silas", "shootout3");
  EXPECT_EQ(Join(silas, "orchard"), "0");
  EXPECT_EQ(StatusOf(silas), Status::PendingStart);
  EndPhase();
  EndPhase();
  EXPECT_EQ(StatusOf(silas), Status::RetryAvailable);
  EndPhase();
  EXPECT_EQ(StatusOf(silas), Status::Disqualified);
  EXPECT_NE(Join(silas, "orchard"), "0");
}

TEST_F(LocalServerShootouts, IneligiblePlayersAreRefused) {
  RawClient casey(server);
  casey.SignIn("Casey", "first9");
  EXPECT_EQ(Join(casey, "lighthouse"), "3154");
  EXPECT_EQ(Join(casey, "nowhere"), "3154");
  const std::string setup = "jex://Type=1;CV2=100;CourseId=LARK;NumOfHoles=random_1;Mode=1;MP=2;Hole=1";
  Settings asEntrant = AsEntrant();
  asEntrant.insert(asEntrant.begin(), {"Name", setup});
  EXPECT_EQ(ErrorOf(Send(robin, "GameSetup", asEntrant)), "3157") << "not joined";
  EXPECT_EQ(Join(robin, "orchard"), "0");
  EndPhase();
  EXPECT_EQ(ErrorOf(Send(robin, "GameSetup", asEntrant)), "3157") << "while scores are counted";
}
}  // namespace
