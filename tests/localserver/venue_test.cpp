#include "localserver/Stroke.h"
#include "localserver/VenueDoor.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/events/GameEvents.h"
#include "net/records/HitBallData.h"
#include "venue/VelmoraEvents.h"

namespace {

// Robin and Alex on the range. The server keeps their events until a test polls for them.
struct VenueTest : RoomsTest, VenueDoor {
  using VenueDoor::Enter;

  static constexpr const char* range = "/media/courses/VelmoraQuillmere_16_DR/QAS_16_DR_H01/Hole.xml";

  // Without an order, the ball is hit with a seven iron so that it reaches the green target.
  RawReply Hit(RawClient& client, const std::string& gameId, const std::string& order = {}) {
    constexpr double reach = 435;  // feet
    pugi::xml_document hole;
    hole.load_string(server.Get(server.Http() + range).body.c_str());
    if (!order.empty()) server.OrderShot(order);
    const auto green = hole.child("hole").child("targets").find_child_by_attribute("id", "Green");
    Stroke stroke{.from = Place(hole, "BlackTee"), .kind = "Velmora"};
    stroke.aim = {green.attribute("xPos").as_double(), green.attribute("yPos").as_double()};
    stroke.power = 100 * std::hypot(stroke.aim.x - stroke.from.x, stroke.aim.y - stroke.from.y) / reach;
    return client.Game(kGameServer, "HitBallVelmoraE", stroke.Parameters(gameId));
  }
  LocalHitBallData Score(RawClient& client, const std::string& gameId, const std::string& order) {
    const RawReply reply = Hit(client, gameId, order);
    EXPECT_EQ(ErrorOf(reply), "0") << reply.body;
    return ParseXml<LocalHitBallData>(reply.body);
  }

  GetProfileResponse OwnProfile(RawClient& client, const std::string& name) {
    return ParseXml<GetProfileResponse>(Send(client, "GetProfile",
                                             {{"UserId", name},
                                              {"FlashVersion", ""},
                                              {"IncludeMultiPlayerResults", "0"},
                                              {"SwingDeviceType", "0"},
                                              {"CancelOpenGames", "1"}})
                                            .body);
  }
  // Sends requests while time passes, because a player who is silent for a minute loses their place.
  void PlayOn(int seconds, const std::vector<RawClient*>& clients) const {
    for (; seconds > 0; seconds -= 50) {
      server.LetTimePass(std::min(seconds, 50));
      for (RawClient* client : clients) Send(*client, "GetRiskPools");
    }
  }
  void TellBots(const std::string& mood) const { server.Post(server.Http() + "/control/bots?mood=" + mood, ""); }
};

TEST_F(VenueTest, FourPlayersPlayTwoGamesInARow) {
  EXPECT_FALSE(Find<VelmoraGamePendingEvent>(Enter(robin, Room()))) << "no countdown should start for a single player";
  const EventList seen = Enter(alex, Room());
  const auto own = Find<VelmoraJoinEvent>(seen);
  ASSERT_TRUE(own && own->username == "Alex");
  EXPECT_EQ(Find<VelmoraPlayerDataEvent>(seen)->data.size(), 2u);
  const auto pending = Find<VelmoraGamePendingEvent>(seen);
  ASSERT_TRUE(pending && pending->totalSecondsToStart == 20);
  EXPECT_EQ(Hear<VelmoraJoinEvent>(robin).gsActorNr, own->gsActorNr);

  for (int arrivals = 0; arrivals < 2; ++arrivals) {
    server.LetTimePass(6);
    EXPECT_TRUE(Hear<VelmoraJoinEvent>(robin).totalSecondsToStart) << "a bot should join during the countdown";
  }
  server.LetTimePass(9);
  const RawReply begun = Send(robin, "GetEvents");
  const VelmoraStartEvent start = Find<VelmoraStartEvent>(Events(begun)).value();
  EXPECT_EQ(start.players.size(), 4u);
  EXPECT_EQ(Hear<VelmoraStartEvent>(alex).utcNow, start.utcNow);
  EXPECT_NEAR((start.utcNow - pending->utcNow).TotalSeconds(), pending->totalSecondsToStart, 0.01);
  pugi::xml_document document;
  document.load_string(begun.body.c_str());
  const auto bonusTargets = document.select_nodes("//BonusTargets/e");
  ASSERT_EQ(bonusTargets.size(), 20u);

  // Hits on the bonus target count double and then triple, other hits once. The fee is charged with the first ball.
  const auto bonus = [&](std::size_t ball) -> std::string {
    return bonusTargets[ball].node().attribute("TargetId").value();
  };
  const auto coins = OwnProfile(robin, "Robin").coins;
  const auto first = Score(robin, start.gameId, "ring=0&target=" + bonus(0));
  const int middle = bonus(0) == "Yellow" ? 20 : 30;
  EXPECT_EQ(std::tuple(first.shotScore, first.streakMultiplier, first.ring), std::tuple(2 * middle, 2, 0));
  EXPECT_EQ(std::tuple(first.target, first.surface, first.newSurface),
            std::tuple(bonus(0), "Target Velmora", "Tee Box"));
  EXPECT_EQ(OwnProfile(robin, "Robin").coins, coins - 50);
  const auto second = Score(robin, start.gameId, "ring=1&target=" + bonus(1));
  EXPECT_EQ(std::tuple(second.shotScore, second.streakMultiplier), std::tuple(bonus(1) == "Yellow" ? 30 : 60, 3));
  const auto missed = Score(robin, start.gameId, "surface=Rough1");
  EXPECT_EQ(std::tuple(missed.target, missed.ring, missed.segment, missed.shotScore), std::tuple("", -1, -1, 0));
  EXPECT_EQ(missed.totalScore, first.shotScore + second.shotScore);
  EXPECT_EQ(Score(alex, start.gameId, "").target, "Green")
      << "a normal shot should hit the target at which it was aimed";

  server.LetTimePass(30);
  int total = 0, ofBots = 0;
  for (int polls = 0; polls < 3; ++polls) {
    for (const auto& event : Poll(alex)) {
      const auto* hit = event->As<ShotHitBallEvent>();
      if (!hit) continue;
      (hit->sourceActorNum == 2 ? total : ofBots) = hit->data.totalScore + (hit->sourceActorNum == 2 ? 0 : 1);
    }
  }
  EXPECT_EQ(total, missed.totalScore);
  EXPECT_GT(ofBots, 0) << "the bots should score points";
  for (const auto& event : Poll(robin)) {
    const auto* hit = event->As<ShotHitBallEvent>();
    EXPECT_FALSE(hit && hit->sourceActorNum == 2) << "players should not receive their own shots as events";
  }
  EXPECT_EQ(OwnProfile(robin, "Robin").coins, coins - 50);

  PlayOn(280, {&robin, &alex});
  const auto end = Hear<VelmoraGameEndEvent>(alex);
  ASSERT_EQ(end.results.size(), 4u);
  const auto robins =
      std::ranges::find(end.results, std::to_string(missed.totalScore), [](const auto& row) { return row.score; });
  ASSERT_NE(robins, end.results.end());
  EXPECT_TRUE(
      std::ranges::is_sorted(end.results, std::greater(), [](const auto& row) { return std::stoi(row.score); }));
  EXPECT_EQ(OwnProfile(robin, "Robin").coins, coins - 50 + robins->coinsEarned);
  EXPECT_EQ(ErrorOf(Hit(robin, start.gameId)), "3089") << "time is up";
  const auto board =
      ParseXml<GetCoinsLeaderboardResponse>(Send(robin, "GetCoinsLeaderboard", {{"VelmoraLeaderboard", "1"}}).body);
  EXPECT_TRUE(std::ranges::count(board.leaderboardEntries, end.results[0].userId, &CoinsLeaderboardEntry::userId));
  EXPECT_GT(board.leaderboardEntries.size(), 5u);

  server.LetTimePass(11);
  EXPECT_NE(Hear<VelmoraGamePendingEvent>(robin).gameId, start.gameId);
  server.LetTimePass(21);
  const auto next = Hear<VelmoraStartEvent>(robin);
  EXPECT_EQ(Score(robin, next.gameId, "target=White").totalScore, Score(alex, next.gameId, "target=White").totalScore);
}

TEST_F(VenueTest, APlayerRejoinsWithAllPointsAfterACrash) {
  TellBots("off");
  Enter(robin, Room());
  Enter(alex, Room());
  server.LetTimePass(21);
  const auto start = Hear<VelmoraStartEvent>(robin);
  const int score = Score(robin, start.gameId, "target=White").shotScore;
  PlayOn(100, {&robin, &alex});

  const std::string before = robin.actorSession;
  robin.actorSession.clear();
  robin.SignIn("Robin", "green18");
  EXPECT_TRUE(OwnProfile(robin, "Robin").hasVelMoraGame);
  Score(alex, start.gameId, "target=Blue&ring=2");
  EXPECT_EQ(ErrorOf(Send(robin, "GetActiveVelMoraGame")), "0");
  robin.actorSession = Hear<InvitationEvent>(robin).actorSessionId;
  EXPECT_NE(robin.actorSession, before);
  const auto back = Find<VelmoraRejoinGameEvent>(Activate(robin));
  ASSERT_TRUE(back && back->timeTillEndOfGame);
  EXPECT_NEAR(*back->timeTillEndOfGame, 200, 3);
  const auto own = std::ranges::find_if(
      back->playerShotSessions, [&](const auto& one) { return one.shots.size() == 1 && one.shots[0].score == score; });
  EXPECT_NE(own, back->playerShotSessions.end());
  EXPECT_EQ(Hear<VelmoraJoinEvent>(alex).playerState, VelmoraActorState::Playing);
  EXPECT_GE(Score(robin, start.gameId, "target=White&ring=2").totalScore, score + 10);

  // Players can only free their own place. The last player waits for others.
  const std::string robinsId = OwnProfile(robin, "Robin").userId;
  EXPECT_NE(ErrorOf(Send(alex, "RemoveActiveVelMoraGame", {{"UserId", robinsId}})), "0");
  EXPECT_EQ(ErrorOf(Send(robin, "RemoveActiveVelMoraGame", {{"UserId", robinsId}})), "0");
  EXPECT_EQ(ErrorOf(Hit(robin, start.gameId)), "3088");
  EXPECT_FALSE(OwnProfile(robin, "Robin").hasVelMoraGame);
  PlayOn(201, {&alex});
  Hear<VelmoraWaitingForPlayersEvent>(alex);
}

TEST_F(VenueTest, APrivateRoomHasAHostWhoInvitesAndRemoves) {
  Enter(robin, Room("a-1"));
  Invite(robin, "Alex");
  Invite(robin, "Marlow");
  const EventList arrival = Poll(robin);
  EXPECT_EQ(Find<VelmoraJoinEvent>(arrival)->username, "Marlow") << "a bot should accept the invitation";
  EXPECT_EQ(Find<VelmoraGamePendingEvent>(arrival)->totalSecondsToStart, 120)
      << "the game should wait longer for Alex's answer";
  alex.actorSession = Hear<InvitationEvent>(alex).actorSessionId;
  const EventList seen = Activate(alex);
  EXPECT_EQ(Find<VelmoraGameModeratorChangedEvent>(seen)->userId, OwnProfile(robin, "Robin").userId);
  EXPECT_TRUE(Find<VelmoraGamePendingEvent>(seen));

  const EventList news = Poll(robin);
  EXPECT_EQ(Find<VelmoraGamePendingEvent>(news)->totalSecondsToStart, 20)
      << "the game should start without waiting for more players";
  const auto alexs = Find<VelmoraJoinEvent>(news)->gsActorNr;
  const RawReply kicked = Send(robin, "KickPlayer", {{"ActorNr", std::to_string(alexs)}, {"Status", "0"}});
  EXPECT_EQ(Find<KickedEvent>(Events(kicked))->sourceActorNum, alexs);
  EXPECT_EQ(ErrorOf(Send(alex, "GetEvents")), "133");

  RawClient cleo(server), casey(server);
  cleo.SignIn("Cleo", "pennies3");
  server.LetTimePass(15);
  Invite(robin, "Cleo");
  PlayOn(80, {&robin});  // Cleo's invitation now shows 0:40.
  cleo.actorSession = Hear<InvitationEvent>(cleo).actorSessionId;
  EXPECT_TRUE(Find<VelmoraGamePendingEvent>(Activate(cleo)));
  EXPECT_EQ(Hear<VelmoraGamePendingEvent>(robin).totalSecondsToStart, 20);
  server.LetTimePass(21);
  const auto start = Hear<VelmoraStartEvent>(robin);
  EXPECT_EQ(ErrorOf(Hit(cleo, start.gameId)), "3083");
  EXPECT_EQ(OwnProfile(cleo, "Cleo").coins, 30);
  casey.SignIn("Casey", "first9");
  Invite(robin, "Casey");
  casey.actorSession = Hear<InvitationEvent>(casey).actorSessionId;
  const auto late = Find<VelmoraRejoinGameEvent>(Activate(casey));
  ASSERT_TRUE(late);
  EXPECT_EQ(late->gameId, start.gameId);
  EXPECT_EQ(ErrorOf(Hit(casey, start.gameId)), "3089")
      << "a late player should not be able to play before the next game";
  Poll(casey);
  Send(robin, "RemoveActiveVelMoraGame", {{"UserId", "Robin"}});
  EXPECT_EQ(Hear<VelmoraGameModeratorChangedEvent>(casey).userId, OwnProfile(cleo, "Cleo").userId);
}

TEST_F(VenueTest, APrivateGameDoesNotWaitForAbsentGuests) {
  Enter(robin, Room("a-2"));
  Invite(robin, "Marlow");
  const auto game = Hear<VelmoraGamePendingEvent>(robin);
  EXPECT_EQ(game.totalSecondsToStart, 20);
  const std::function<void(int)> decline = [&](int) {
    Send(alex, "Quit", {{"Data_String_Reason", "Invite.Reason1"}, {"Filter", "1"}});
  };
  const std::function<void(int)> kick = [&](int actor) {
    Send(robin, "KickPlayer", {{"ActorNr", std::to_string(actor)}, {"Status", "0"}});
  };
  for (const auto& keepAway : {decline, kick}) {
    const RawReply invited = Send(robin, "Invite", {{"Msg", "%7B%7D"}, {"Reserve", "1"}, {"Actors_0", "Alex"}});
    const auto longer = Find<VelmoraGamePendingEvent>(Events(invited));
    ASSERT_TRUE(longer) << invited.body;
    EXPECT_EQ(longer->gameId, game.gameId);
    EXPECT_GT(longer->totalSecondsToStart, 40);
    alex.actorSession = Hear<InvitationEvent>(alex).actorSessionId;
    keepAway(Find<JoinEvent>(Events(invited))->sourceActorNum);
    EXPECT_EQ(Hear<VelmoraGamePendingEvent>(robin).totalSecondsToStart, 20);
  }
}

}  // namespace
