/*
 * Runs the turns of players who share a game. Each player holds a Round of their own, and those
 * with the same gameId form the party, which is looked up anew by PlayersOf instead of being
 * stored. EndTurn writes the scores and the next actor into the reply and may move all rounds to
 * the next hole. ShareTurn then sends that same reply to the others as an event and ends the game
 * if the reply says so, so EndTurn has to come first.
 */
#include "play/Party.h"

#include <algorithm>
#include <limits>

#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Tidings.h"
#include "world/Achievements.h"
#include "world/Bonuses.h"
#include "world/Goals.h"

namespace {

enum PartyEvent { kSetup = 101, kLoaded = 103, kAllLoaded = 104, kFirstTurn = 105, kGameEnd = 106, kOutOfGame = 128 };
// Values of ResultReason: the last hole was finished, or somebody left.
constexpr int kRegular = 0, kForfeit = 2;

void AddScores(const std::vector<Player*>& players, pugi::xml_node response) {
  auto holeScores = response.append_child("HoleScores"), totals = response.append_child("TotalScores");
  for (const Player* player : players) {
    auto hole = holeScores.append_child("e");
    Set(hole, "UserId", player->userId);
    Set(hole, "HoleScore", player->round->Card().strokes);
    auto total = totals.append_child("e");
    Set(total, "UserId", player->userId);
    Set(total, "Username", player->username);
    Set(total, "TotalScore", player->round->TotalStrokes());
  }
}

bool HaveFinishedHole(const std::vector<Player*>& players) {
  return std::all_of(players.begin(), players.end(), [](const Player* p) { return p->round->Card().isComplete; });
}

void EndGame(const World& world, const std::vector<Player*>& players, int reason) {
  // Lowest total wins. On a tie min_element gives the first, so the order of the list decides who
  // is named. The list must not be empty.
  Player& winner = **std::min_element(players.begin(), players.end(), [](const Player* a, const Player* b) {
    return a->round->TotalStrokes() < b->round->TotalStrokes();
  });
  auto event = MakeEvent(kGameEnd, kOwnActor);
  auto end = event.first_child();
  Set(end, "Winner", winner.round->actor);
  Set(end, "WinnerUsername", winner.username);
  Set(end, "ResultReason", reason);
  auto results = end.append_child("Result");
  for (const Player* player : players) {
    auto result = results.append_child("e");
    Set(result, "ActorNum", player->round->actor);
    Set(result, "UserId", player->userId);
    Set(result, "Score", player->round->TotalStrokes());
  }
  for (Player* player : players) {
    Tell(*player, event);
    AdvanceGoals(world, *player, "FTE_COMPLETE_HEAD_TO_HEAD_1");
  }
  // A shared lowest total earns nobody the achievement: with 70, 70 and 74 the count is 2, though
  // the first 70 is still named as winner.
  const auto isAsGood = [&](const Player* p) { return p->round->TotalStrokes() == winner.round->TotalStrokes(); };
  if (std::ranges::count_if(players, isAsGood) == 1) AddToAchievement(world, winner, "TO_THE_VICTOR", 1);
}

// The reply's own attributes and children, as an event.
pugi::xml_document AsEvent(const pugi::xml_node& response, int code, const Round& round) {
  auto event = MakeEvent(code, round.actor);
  auto node = event.first_child();
  for (const auto attribute : response.attributes()) node.append_copy(attribute);
  for (const auto child : response.children()) node.append_copy(child);
  // These belong to the reply to one caller and mean nothing in an event. Names that aren't there
  // are simply skipped.
  for (const char* name : {"Operation", "ERR", "DBG"}) node.remove_attribute(name);
  return event;
}

}  // namespace

std::vector<Player*> PlayersOf(const World& world, const Round& round) {
  auto players = world.Everybody();
  // Players without a round are dropped first, as the gameId can't be read from them.
  std::erase_if(players, [&](const Player* p) { return !p->round || p->round->gameId != round.gameId; });
  std::sort(players.begin(), players.end(),
            [](const Player* a, const Player* b) { return a->round->actor < b->round->actor; });
  return players;
}

// Who hasn't teed off yet, then who lies farthest from the pin.
int NextActor(GameCall& call, const Round& round) {
  // Starts below zero so that a ball lying at distance 0 can still be chosen. If all cards are
  // complete, -1 is returned.
  int next = -1;
  double farthest = -1;
  for (const Player* player : PlayersOf(call.world, round)) {
    const Round& other = *player->round;
    const HoleCard& card = other.cards[other.current];
    if (card.isComplete) continue;
    const Vec2 ball{other.lie.ball.x, other.lie.ball.y};
    const double distance =
        card.strokes == 0 ? std::numeric_limits<double>::max() : Length(ball - PinOf(HoleOf(call, other), card.pinId));
    // Equal distances keep the earlier player. On a fresh hole all count as farthest, so the
    // lowest actor number tees off first.
    if (distance <= farthest) continue;
    farthest = distance;
    next = other.actor;
  }
  return next;
}

void EndTurn(GameCall& call, Round& round, pugi::xml_node response) {
  const auto players = PlayersOf(call.world, round);
  // Both flags are taken before the rounds move on, since afterwards they would describe the new
  // hole.
  const bool isHoleComplete = HaveFinishedHole(players);
  const bool isLast = round.current + 1 == round.cards.size();
  Set(response, "IsPlayerHoleComplete", round.Card().isComplete);
  Set(response, "IsHoleComplete", isHoleComplete);
  Set(response, "IsGameComplete", isHoleComplete && isLast);
  AddScores(players, response);
  if (isHoleComplete && !isLast) {
    for (const Player* player : players) {
      // All rounds of the party advance together, so they stay on the same hole. This comes after
      // AddScores, which reports the hole just finished.
      ++player->round->current;
      PlaceOnTee(call, *player->round);
    }
  }
  if (isHoleComplete && isLast) NoteGameFinished(call.world, *call.player);
  // Asked after the move to the next hole, so the answer is already about the new tee.
  if (players.size() > 1) Set(response, "NextUserActorNum", NextActor(call, round));
}

void ShareTurn(GameCall& call, const Round& round, int eventCode, const pugi::xml_node& response, Audience audience) {
  const auto players = PlayersOf(call.world, round);
  // A player alone has the answer in the reply, and gets neither events nor a result.
  if (players.size() < 2) return;
  const auto event = AsEvent(response, eventCode, round);
  for (Player* player : players) {
    if (player != call.player || audience == Audience::Everybody) Tell(*player, event);
  }
  // Comes after the loop, so that the final turn reaches the players before the result. Without
  // the attribute the game goes on.
  if (response.attribute("IsGameComplete").as_bool()) EndGame(call.world, players, kRegular);
}

void StartTogether(GameCall& call, const std::vector<Player*>& players, const pugi::xml_node& setup) {
  auto event = AsEvent(setup, kSetup, *call.player->round);
  auto first = MakeEvent(kFirstTurn, kOwnActor);
  Set(first.first_child(), "ActorNum", players.front()->round->actor);
  Set(first.first_child(), "GameId", players.front()->round->gameId);
  Set(first.first_child(), "UserId", players.front()->userId);
  for (Player* player : players) {
    // The caller already has the setup as the reply, but needs the first turn like everybody else.
    if (player != call.player) Tell(*player, event);
    Tell(*player, first);
  }
}

void LeaveGame(GameCall& call, Player& player) {
  // The round is taken from the player before PlayersOf is called, so the leaver no longer counts
  // in the party. The local copy still gives the actor number and gameId.
  const auto round = std::move(player.round);
  player.round.reset();
  const auto others = PlayersOf(call.world, *round);
  // Nobody is left to tell, or the hole is finished by the others and the leaver's round was
  // complete, so there is nothing to forfeit.
  if (others.empty() || (HaveFinishedHole(others) && round->IsComplete())) return;
  Round& left = *others.front()->round;
  auto event = MakeEvent(kOutOfGame, round->actor);
  auto out = event.first_child();
  Set(out, "ActorNum", round->actor);
  Set(out, "UserId", player.userId);
  Set(out, "ResultReason", kForfeit);
  // Leaving can finish a hole: if two of three players are done and the third leaves, the
  // remaining two move on.
  EndTurn(call, left, out);
  // EndTurn leaves this out when a single player remains.
  Set(out, "NextUserActorNum", NextActor(call, left));
  for (Player* other : others) Tell(*other, event);
  if (others.size() == 1) EndGame(call.world, others, kForfeit);
}

// The clock of the next shot starts when everybody sees the hole.
void ShotLoadComplete(GameCall& call, pugi::xml_node) {
  Round& round = RoundOf(call);
  const auto players = PlayersOf(call.world, round);
  if (players.size() < 2) return;
  round.hasLoaded = true;
  auto event = MakeEvent(kLoaded, round.actor);
  Set(event.first_child(), "ActorNum", round.actor);
  Set(event.first_child(), "UserId", call.player->userId);
  for (Player* player : players) {
    if (player != call.player) Tell(*player, event);
  }
  // Works as a gate: whoever loads last opens it for the whole party.
  if (!std::all_of(players.begin(), players.end(), [](const Player* p) { return p->round->hasLoaded; })) return;
  for (Player* player : players) {
    // Cleared for the next shot, otherwise the first player to load then would open the gate
    // alone.
    player->round->hasLoaded = false;
    Tell(*player, MakeEvent(kAllLoaded, kOwnActor));
  }
}
