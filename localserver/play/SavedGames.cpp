#include "common/Xml.h"
#include "game/Answers.h"
#include "game/Shootouts.h"
#include "match/Matches.h"
#include "match/rules/Rules.h"
#include "play/GameDescription.h"
#include "rooms/SavedMatches.h"
#include "world/Clashes.h"
#include "world/TournamentRecords.h"

namespace localserver {

static Round& OpenRoundOf(GameCall& call) {
  Round& round = RoundOf(call);
  if (!round.IsOpen()) throw GameError{kNoSavedGame, "no game is open"};
  return round;
}

static void DescribeSavedGame(const World& world, const Round& round, pugi::xml_node game) {
  DescribeSavedRound(round, game);
  Set(game, "InitialNumPlayers", 1);
  DescribeTournament(world, round, game);
  if (!round.tournamentId.empty()) Set(game, "TournamentSubtype", round.type);
  if (const auto tournament = FindTournament(world, round.tournamentId)) Set(game, "Name", tournament->name);
}

static void DescribeCard(const Round& round, const HoleCard& card, pugi::xml_node hole) {
  Set(hole, "Score", card.strokes);
  Set(hole, "IsComplete", card.isComplete);
  Set(hole, "GIR", card.HitGreenInRegulation());
  Set(hole, "Fairway", card.HitFairway());
  Set(hole, "Putts", card.Putts());
  Set(hole, "Penalty", card.Penalties());
  Set(hole, "PointsAwarded", BattlePoints(round, card));
  if (card.isGivenUp) Set(hole, "HasConcededHole", round.type != kSkins);
  if (!round.IsChallenge() || card.shots.empty()) return;
  Set(hole, "Distance", card.strokes - card.Penalties());
  Set(hole, "Surface", card.shots.back().EndId());
}

void GetSavedGame(GameCall& call, pugi::xml_node response) {
  DescribeSavedGame(call.world, OpenRoundOf(call), response.append_child("Game"));
}

void DeleteSavedGame(GameCall& call, pugi::xml_node response) {
  if (DeleteSavedMatch(call, response)) return;
  const auto round = call.player->round;
  if (!round || round->gameId != call.Parameter("GameStateId")) return;  // already deleted
  if (call.Parameter("ReturnResult") == "1") DescribeSavedGame(call.world, *round, response.append_child("Game"));
  if (!round->IsOpen()) return;
  RefundTry(call.world, *round, *call.player);
  RemovePlayNotices(call.world, *round, *call.player);
  call.player->round.reset();
  call.player->isOnCourse = false;
  RestoreRound(call.world, *call.player);
}

static void DescribeState(const World& world, const Player& player, const Round& round, pugi::xml_node state) {
  Set(state, "UserId", player.userId);
  Set(state, "Username", player.username);
  Set(state, "FinalPosition", ToText(round.lie.ball));
  Set(state, "SurfaceId", SurfaceId(round.lie.surface));
  Set(state, "SurfaceDepth", round.lie.depth);
  Set(state, "TotalScore", round.TotalStrokes());
  Set(state, "Type", round.type);
  Set(state, "UsePass", round.hasPass);
  Set(state, "UseSuperPass", round.hasSuperPass);
  DescribeTournament(world, round, state);
  auto holes = state.append_child("Holes");
  for (const HoleCard& card : round.cards) DescribeCard(round, card, holes.append_child("e"));
}

void ResumeGame(GameCall& call, pugi::xml_node response) {
  Round& round = OpenRoundOf(call);
  if (IsBattleOver(call.world, round)) throw GameError{kBattleOver, "its battle is over"};
  call.player->isOnCourse = true;
  round.session = call.session;
  if (round.Card().shots.empty()) PlaceOnTee(call, round);
  DescribeGame(call, round, nullptr, response);
  PaintAhead(call, round);
  if (!StillCounts(call.world, round)) call.player->events.push_back(ClosedRoundEvent(call.world, round));
  Set(response, "IsHioChallengeActive", round.Card().wager > 0);
  DescribeState(call.world, *call.player, round, response.append_child("GameData").append_child("e"));
}

void DescribeMatch(GameCall& call, const Match& match, pugi::xml_node response) {
  DescribeGame(call, *match.seats.front().round, &match, response);
  Set(response, "NextUserActorNum", match.next);
  if (match.type == kSkins) {
    Set(response, "SkinValuePerHole", match.stakes.skinValue);
    Set(response, "SkinsCarriedOver", SkinsCarriedOver(match));
  }
  DescribeShootoutOf(call.world, match, response);
  auto states = response.append_child("GameData");
  for (const Seat& seat : match.seats) {
    auto state = states.append_child("e");
    DescribeState(call.world, *seat.player, *seat.round, state);
    Set(state, "TotalScore", RulesOf(match).total(match, seat.side));
    auto hole = state.child("Holes").first_child();
    for (const HoleResult& result : match.holes) {
      if (match.type == kSkins && result.side == seat.side) Set(hole, "SkinsWon", result.skins);
      hole = hole.next_sibling();
    }
  }
}

}  // namespace localserver
