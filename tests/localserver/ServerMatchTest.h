#pragma once
#include <functional>

#include "localserver/RoomsTest.h"
#include "localserver/Stroke.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/events/StakeEvents.h"

// Robin plays with others, and every stroke ends where a test wants it to.
struct ServerMatchTest : RoomsTest {
  struct Game {
    std::string id;
    GameSetupData setup;
    int turn = 0;     // actor number; -1 at the end
    int partner = 0;  // actor number of the player who shares the ball
    std::size_t hole = 0;
    std::optional<Point> lie;         // null on the tee
    std::optional<GameEndEvent> end;  // null until the game has ended
    std::optional<HeadToHeadChallengeEvent> coins;
    std::vector<HoleScore> holeScores;
    std::vector<TotalScore> totalScores;
    std::vector<HitBallTimeoutEvent> timeouts;
  };

  // Opens a room, waits for the invited players, and begins.
  Game Begin(const std::string& name, const std::vector<std::string>& guests, const Settings& more = {},
             const char* stake = nullptr) {
    Host(robin, name);
    for (const std::string& one : guests) {
      Invite(robin, one);
      if (one == "Alex") {
        Accept(alex);
      } else {
        Hear<ActivateEvent>(robin);
      }
    }
    const bool hasAlex = std::ranges::count(guests, "Alex") > 0;
    if (stake && name.starts_with("Type=9")) {
      Send(robin, "SetSkinValuePerHole", {{"Credits", stake}, {"GameId", "g"}});
      if (hasAlex) Send(alex, "AcceptSkinsChallenge", {{"CreditsNeededToPlay", stake}, {"GameId", "g"}});
      for (std::size_t i = 0; i < guests.size(); ++i) Hear<SkinsChallengeAcceptedEvent>(robin);
    } else if (stake) {
      Send(robin, "Propose", {{"Credits", stake}, {"GameId", "g"}});
      if (hasAlex) Send(alex, "Accept", {{"Credits", stake}, {"GameId", "g"}});
      EXPECT_TRUE(Hear<ProposeResponseEvent>(robin).accepted);
    }
    EXPECT_EQ(ErrorOf(Send(robin, "Start", {{"Data_String_GameKey", "k"}})), "0");
    Settings parameters = {{"Name", name + ";Hole=1"}};
    const bool isForCoins = name.find("CV2") != name.npos;  // ends as soon as the winner is certain
    if (isForCoins) parameters.insert(parameters.begin(), {"CoinGameEndClinchLogic", "1"});
    parameters.insert(parameters.end(), more.begin(), more.end());
    const RawReply reply = Send(robin, "GameSetup", parameters);
    Game game{.id = AttributeOf(reply, "GameId"), .setup = ParseXml<GameSetupData>(reply.body)};
    game.turn = Hear<FirstTurnEvent>(robin).actorNum;
    ReportLoaded(robin, game);
    return game;
  }

  static RawReply ReportLoaded(RawClient& client, const Game& game) {
    return Send(client, "ShotLoadComplete", {{"GameId", game.id}});
  }
  void LetAllLoad(const Game& game) {
    for (RawClient* client : {&robin, &alex}) ReportLoaded(*client, game);
  }
  static RawReply Call(RawClient& client, const Game& game, const std::string& operation, const Settings& more = {}) {
    Settings parameters = {{"GameId", game.id}};
    parameters.insert(parameters.end(), more.begin(), more.end());
    return Send(client, operation, parameters);
  }

  RawReply Strike(RawClient& client, Game& game, const std::string& order) {
    const HoleSession& hole = game.setup.holeSessions.at(game.hole);
    pugi::xml_document places;
    places.load_string(server.Get(server.Http() + "/media/" + hole.holeDefUrl).body.c_str());
    const Point from = game.lie.value_or(Place(places, hole.teeId.c_str()));
    if (!order.empty()) server.OrderShot(order);
    const RawReply reply =
        client.Game(kGameServer, "HitBallE", Stroke{from, Place(places, hole.pinId.c_str())}.Parameters(game.id));
    if (ErrorOf(reply) == "0") {
      const auto hit = ParseXml<LocalHitBallData>(reply.body);
      game.lie = Point{hit.endPosition.x, hit.endPosition.y, hit.endPosition.z};
      Take(game, hit);
    }
    return reply;
  }
  // The other player's ball stays where it lies.
  void StrikeFromTee(RawClient& client, Game& game, const std::string& order) {
    const auto other = std::exchange(game.lie, std::nullopt);
    Strike(client, game, order);
    game.lie = other;
  }

  // Handles the events of one poll. Returns true if a shot may be played.
  bool Listen(Game& game) {
    bool mayPlay = false, hasTurned = false;
    const auto take = [&](const GameSessionUpdateData& update) {
      Take(game, update);
      hasTurned = true;
    };
    for (const auto& event : Poll(robin)) {
      if (event->As<ShotStartEvent>()) mayPlay = true;
      if (const auto* hit = event->As<ShotHitBallEvent>()) {
        const Vector3& end = hit->data.endPosition;
        if (hit->sourceActorNum == game.partner) game.lie = Point{end.x, end.y, end.z};
        take(hit->data);
      }
      if (const auto* gimme = event->As<ShotGimmeEvent>()) take(gimme->data);
      if (const auto* conceded = event->As<HoleConcededEvent>()) take(conceded->data);
      if (const auto* leaver = event->As<PlayerOutOfGameEvent>()) take(*leaver);
      if (const auto* late = event->As<HitBallTimeoutEvent>()) take(game.timeouts.emplace_back(*late));
      if (const auto* result = event->As<HeadToHeadChallengeEvent>()) game.coins = *result;
      if (const auto* end = event->As<GameEndEvent>()) game.end = *end;
    }
    if (hasTurned && game.turn >= 0) ReportLoaded(robin, game);
    return mayPlay && !hasTurned;
  }

  // Plays Robin's turns as ordered. Robin is actor 2, the first after the server.
  void PlayToEnd(Game& game, const std::function<std::string()>& order) {
    for (int polls = 0; polls < 400 && !game.end; ++polls) {
      if (!Listen(game) || game.turn != kRobin) continue;
      const RawReply reply = Strike(robin, game, order());
      ASSERT_EQ(ErrorOf(reply), "0") << reply.body;
      if (game.turn >= 0) ReportLoaded(robin, game);
    }
    ASSERT_TRUE(game.end) << "the game didn't end";
  }
  // Returns the match that a player can resume, or that has ended while they were away.
  static std::optional<SavedMultiplayerGame> Saved(RawClient& client) {
    return ParseXml<SavedGameResponse<SavedMultiplayerGame>>(Send(client, "GetSavedMpGame").body).game;
  }
  void Mood(const std::string& query) const {
    EXPECT_EQ(server.Post(server.Http() + "/control/bots?" + query, "").status, 200) << query;
  }

  static constexpr int kRobin = 2;

 private:
  static void Take(Game& game, const GameSessionUpdateData& update) {
    game.turn = update.nextUserActorNum;
    game.holeScores = update.holeScores;
    game.totalScores = update.totalScores;
    auto& holes = game.setup.holeSessions;
    holes.insert(holes.end(), update.holeSessions.begin(), update.holeSessions.end());
    if (!update.isHoleComplete) return;
    EXPECT_EQ(update.isGameComplete, game.turn < 0);
    ++game.hole;
    game.lie.reset();
  }
};
