/*
 * Words the position of a game within its round and counts the holes still to play. A game may
 * cover only part of the round, so holesPlayedCount, the holes played before this game, is added
 * to the game's own numbers. For example, a game of 3 holes after 3 played in a round of 9 covers
 * holes 4 to 6.
 */
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"

#include <ranges>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "net/transport/ClientSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"

using StringTable::GetExpandedString;

std::string ShootoutsSelectedGameModel::GetCurrentRoundName() const {
  return GetExpandedString("Shootouts.RoundName" + ToText(round.number));
}

std::string ShootoutsSelectedGameModel::GetCurrentRoundHolesString() const {
  const std::string first = ToText(holesPlayedCount + 1), ofRound = ToText(round.holeCount);
  if (holeCount == 1) {
    return GetExpandedString("Shootouts.HeadToHead.SingleHole", {{"Hole", first}, {"RoundHoleCount", ofRound}});
  }
  return GetExpandedString(
      "Shootouts.HeadToHead.Holes",
      {{"FirstHole", first}, {"LastHole", ToText(holeCount + holesPlayedCount)}, {"RoundHoleCount", ofRound}});
}

// currentHole counts from 1 within the game: with 3 holes played before, hole 1 becomes hole 4. A
// game of several holes shows its whole range instead and doesn't use currentHole.
std::string ShootoutsSelectedGameModel::GetCurrentRoundHoleString(int currentHole) const {
  const std::string ofRound = ToText(round.holeCount);
  if (holeCount == 1) {
    return GetExpandedString("Shootouts.TurnIndicator.SingleHole",
                             {{"Hole", ToText(currentHole + holesPlayedCount)}, {"RoundHoleCount", ofRound}});
  }
  return GetExpandedString("Shootouts.TurnIndicator.MultipleHoles", {{"Hole", ToText(holesPlayedCount + 1)},
                                                                     {"LastHole", ToText(holeCount + holesPlayedCount)},
                                                                     {"RoundHoleCount", ofRound}});
}
std::string ShootoutsSelectedGameModel::GetCurrentRoundHoleShortString(int currentHole) const {
  return Format("{0}/{1}", {currentHole + holesPlayedCount, round.holeCount});
}
std::string ShootoutsSelectedGameModel::HoleInRound(const GameSession& game) const {
  // The index starts at 0, hence the added 1. On a tiebreaker hole after 3 holes the index is 3,
  // and without the 1 the display stays on the last hole, such as 6/9.
  return GetCurrentRoundHoleShortString(game.currentHoleIndex + (GameLogic::IsTiebreakerHole() ? 0 : 1));
}
std::string ShootoutsSelectedGameModel::HoleRange(int currentHole) const {
  if (round.holeCount == 1) return ToText(currentHole + holesPlayedCount);
  return Format("{0}-{1}", {holesPlayedCount + 1, holeCount + holesPlayedCount});
}

bool ShootoutsSelectedGameModel::IsLeftUnfinished(const GameSession& game) const {
  const auto own = game.FindPlayerGameSessionByPlayerId(ClientSession::Instance().userId);
  // A game that is still running, or that has no session of the player, doesn't count as left
  // unfinished.
  if (!game.isComplete || !own) return false;
  const auto ofRound = own->holeSessions | std::views::take(holeCount);  // without a tiebreaker hole
  return !std::ranges::all_of(ofRound, &PlayerHoleSession::isComplete);
}
int ShootoutsSelectedGameModel::GetHolesToPlay(const GameSession& game) const {
  if (DateTime::UtcNow() >= currentPlayablePhaseUtc) return 0;  // no other game can begin in this round
  if (IsLeftUnfinished(game)) {
    // IsLeftUnfinished has already found the player's session, so this second search needs no test
    // for null.
    const bool isOut = game.FindPlayerGameSessionByPlayerId(ClientSession::Instance().userId)->isForfeited;
    // Without a forfeit the holes of this game remain to be played: 9 in the round less 3 before
    // it gives 6.
    return isOut ? 0 : round.holeCount - holesPlayedCount;  // a forfeited game also ends the round
  }
  const int current = GameLogic::IsTiebreakerHole() ? 0 : 1;  // a tiebreaker hole doesn't belong to the round
  // Counts what follows the current hole: 9 in the round, index 2 and 3 played before give 9 - 2 -
  // 3 - 1 = 3.
  return std::max(0, round.holeCount - game.currentHoleIndex - holesPlayedCount - current);
}
std::string ShootoutsSelectedGameModel::GetHolesToPlayString(const GameSession& game) const {
  return GetExpandedString("Shootouts.HolesLeftToPlay", {{"HoleCount", ToText(GetHolesToPlay(game))}});
}
