/*
 * Presents a player's match as a saved game, either live from the match while it exists or from a
 * stored copy once the player has lost it. KeepLostMatch writes that copy into the player's
 * replies under kOperation, and FindKept reads it back from the same place, so both depend on the
 * layout "response" with a "Game" inside. DescribeMatchAsSaved writes the part common to both
 * forms, and AddResult turns it into a finished game. DeleteSavedMatch ends whichever of the two
 * the given id belongs to.
 */
#include "rooms/SavedMatches.h"

#include <algorithm>

#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Matches.h"
#include "match/rules/Rules.h"
#include "play/GameDescription.h"
#include "rooms/Resuming.h"
#include "rooms/Seats.h"

namespace localserver {

namespace {

constexpr const char* kOperation = "GetSavedMpGame";  // its stored reply holds the lost match

// In alternate shot the players are listed by team, and each team has one total. Four seats with
// the sides 0, 0, 1, 1 give two names per team and two totals; for a team's second seat the
// existing "TeamId" is found and the loop goes on. In other types "teams" is a null node, and each
// seat gets a total of its own.
void DescribeScores(const Match& match, pugi::xml_node game) {
  auto totals = game.append_child("TotalScores");
  auto teams = match.type == kAlternateShot ? game.append_child("Teams") : pugi::xml_node();
  for (const Seat& seat : match.seats) {
    const char* team = seat.side == 0 ? "Green" : "Gold";
    if (teams)
      Set(ChildOrNew(teams, (std::string(team) + "Team").c_str()).append_child("e"), "attValue", seat.player->userId);
    if (teams && totals.find_child_by_attribute("TeamId", team)) continue;
    auto total = totals.append_child("e");
    Set(total, teams ? "TeamId" : "UserId", teams ? team : seat.player->userId);
    Set(total, "Username", teams ? team : seat.player->username);
    Set(total, "TotalScore", RulesOf(match).total(match, seat.side));
  }
}

// The player must have a seat in the match. The fields taken from the room are left out if no room
// has the match's id any more.
void DescribeMatchAsSaved(const World& world, const Match& match, const Player& player, pugi::xml_node game) {
  const Seat& own = *match.FindSeat(player);
  const Round& round = *own.round;
  DescribeSavedRound(round, game);
  Set(game, "HostUsername", match.seats.front().player->username);
  Set(game, "InitialNumPlayers", static_cast<int>(match.seats.size()));
  Set(game, "IsActiveMultiplayer", true);
  Set(game, "ShotTimeout", match.shotTimeout);
  Set(game, "ShotTimeoutCount", match.triesAllowed);
  Set(game, "ApplyApparelBonus", !round.ignoresApparel);
  DescribeScores(match, game);
  for (const auto& room : world.rooms) {
    if (room->gameId != match.gameId) continue;
    Set(game, "GameName", NameToResume(*room));
    Set(game, "CoinEntryFee", room->Setting("CV2"));
    Set(game, "IsAllInRiskPool", room->Setting("CV2") == "-1");
    DescribeTimeToReturn(world, *room, game.append_child("TimeoutSeconds"));
  }
}

// The player is out by now, or the game is over. When one side is left, it has won.
void AddResult(const Match& match, const Player& player, EndReason reason, pugi::xml_node game) {
  const int ownSide = match.FindSeat(player)->side;
  if (ownSide == match.lastSide) reason = EndReason::Regular;  // had already won before the match broke off
  Set(game, "IsResumable", false);
  Set(game, "ResultReason", static_cast<int>(reason));
  Set(game, "Purse", match.stakes.purse);
  Set(game, "Stake", match.stakes.price);
  // DescribeMatchAsSaved adds this for a match that can be resumed; a finished one has no time
  // left to return.
  game.remove_child("TimeoutSeconds");
  if (reason == EndReason::Regular) {
    const auto winners = WinnersOf(match);
    // With no single winning side the result names no winner.
    if (winners.size() != 1) return;
    const bool hasWon = ownSide == winners[0];  // perhaps with a partner
    const Player& winner = hasWon ? player : *match.SeatOf(winners[0]).player;
    Set(game, "WinnerUserId", winner.userId);
    return Set(game, "WinnerUsername", winner.username);
  }
  // The first seat that isn't out stands for the side that is left. If there is none, the match is
  // reported as a tie, and if a second side is still in, no winner is named.
  const auto winner = std::ranges::find(match.seats, false, &Seat::isOut);
  if (winner == match.seats.end()) return Set(game, "IsTie", true);
  const auto isOther = [&](const Seat& seat) { return !seat.isOut && seat.side != winner->side; };
  if (std::ranges::any_of(match.seats, isOther)) return;
  Set(game, "WinnerUserId", winner->player->userId);
  Set(game, "WinnerUsername", winner->player->username);
}

// Returns a null node unless the stored game has this id, so a request with an old id doesn't
// touch a newer result.
pugi::xml_node FindKept(const Player& player, const std::string& id) {
  const auto kept = player.replies.find(kOperation);
  if (kept == player.replies.end()) return {};
  const auto game = kept->second.child("response").child("Game");
  return game.attribute("Id").value() == id ? game : pugi::xml_node();
}

pugi::xml_document DescribeLost(const World& world, const Match& match, const Player& player, EndReason reason) {
  pugi::xml_document document;
  auto game = document.append_child("Game");
  DescribeMatchAsSaved(world, match, player, game);
  AddResult(match, player, reason, game);
  return document;
}

}  // namespace

void KeepLostMatch(const World& world, const Match& match, Player& player, EndReason reason) {
  if (player.IsBot()) return;
  auto& reply = player.replies[kOperation];
  // Just one lost match is kept per player; a new one replaces the one before.
  reply.reset();
  reply.append_child("response").append_copy(DescribeLost(world, match, player, reason).first_child());
}

void MarkResultSeen(Match& match, Player& player) {
  match.FindSeat(player)->hasSeenEnd = true;
  // The result was kept if the player signed in again while the last ball was rolling.
  const auto kept = FindKept(player, match.gameId);
  // Removes only a regular result. One kept for another reason, such as a forfeit, stays until the
  // player deletes it.
  if (kept && kept.attribute("ResultReason").as_int() == static_cast<int>(EndReason::Regular))
    player.replies.erase(kOperation);
}

bool HasSavedMatch(const World& world, const Player& player) {
  return FindMatchOf(world, player) || player.replies.contains(kOperation);
}

void GetSavedMpGame(GameCall& call, pugi::xml_node response) {
  const auto match = FindMatchOf(call.world, *call.player);
  if (!match) return;  // the stored reply holds the lost match, if any
  response.remove_child("Game");
  auto game = response.append_child("Game");
  DescribeMatchAsSaved(call.world, *match, *call.player, game);
  Set(game, "IsResumable", true);
}

// Tries the current match first, then the stored result. Returns true as well if nothing is stored
// but the id is that of the player's round and the round has an actor.
bool DeleteSavedMatch(GameCall& call, pugi::xml_node response) {
  Player& player = *call.player;
  const std::string id = call.Parameter("GameStateId");
  const bool isAsked = call.Parameter("ReturnResult") == "1";
  if (const auto match = FindMatchOf(call.world, player); match && match->gameId == id) {
    // Read before LeaveMatch, which may change the phase.
    const bool wasInterrupted = match->phase == MatchPhase::Halted;  // leaving a running match needs no result
    const bool isForfeited = isAsked && wasInterrupted;
    if (isForfeited) match->FindSeat(player)->hasBegun = true;  // the client has asked the player to confirm
    LeaveMatch(call, player);
    // Described after LeaveMatch, because AddResult works out the winner from the seats that
    // aren't out.
    if (isForfeited) response.append_copy(DescribeLost(call.world, *match, player, EndReason::Forfeit).first_child());
    // Active players' clients send "Quit" next; players who haven't returned yet can't.
    Room* room = FindRoomOf(call.world, player);
    const Actor* self = room ? room->FindActor(player) : nullptr;
    if (self && self->state == ActorState::Inactive) Leave(call, *room, self->number);
    return true;
  }
  const auto game = FindKept(player, id);
  if (!game) return player.round && player.round->actor && player.round->gameId == id;
  if (isAsked) response.append_copy(game);
  player.replies.erase(kOperation);
  return true;
}

}  // namespace localserver
