/*
 * Chooses the texts that ask a player to confirm giving up a game, and works out what a coin
 * game's forfeit costs. The question depends on the kind of game, whether active or saved. The
 * stake is found by using the entry fee as the room's key, first in the configuration and then,
 * once the risk pools are loaded, among the prizes.
 */
#include "play/hud/WithdrawQuestion.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/Conversion.h"
#include "multiplayer/match/RiskPools.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/records/SavedGame.h"
#include "services/EventLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"

static std::string Text(const char* key) { return StringTable::GetExpandedString(key); }
static WithdrawQuestion AreYouSure(const char* body, const char* confirm) {
  return {Text("FriendsAreYouSure"), Text(body), Text(confirm)};
}
// Rounds outside a tournament share the wording of unlimited ones.
static WithdrawQuestion OfRound(bool isTournament, TournamentRoundType roundType) {
  if (isTournament && roundType != TournamentRoundType::Unlimited) {
    return AreYouSure("WithdrawMessageTourney", "WithdrawConfirm");
  }
  return AreYouSure("WithdrawMessageUnlimitedTourney", "WithdrawEndGame");
}

WithdrawQuestion WithdrawQuestion::OfActiveGame() {
  const GameSession& game = GameLogic::Game();
  const bool isTournament = !game.tournamentId.empty();
  // The order matters: a coin game gets its own question even if it is also a multiplayer game. A
  // solo game matches none of these cases and falls through to OfRound.
  if (!GameLogic::IsVelMoraGame() && !isTournament) {
    if (GameLogic::IsCoinGame()) {
      // The last value sets namesTheStake, which is false for the other questions.
      return {Text("ForfeitTitle"), GameLogic::GetForfeitMessageCoins(), Text("WithdrawConfirm"), true};
    }
    if (GameLogic::IsAlternateShot()) return AreYouSure("WithdrawMessageTeam", "WithdrawConfirm");
    if (GameLogic::IsMultiplayer()) return AreYouSure("WithdrawMessageMP", "WithdrawConfirm");
  }
  // A venue game is never treated as a tournament here, even if it has a tournament id.
  return OfRound(isTournament && !GameLogic::IsVelMoraGame(), game.tournamentRoundType);
}
WithdrawQuestion WithdrawQuestion::OfSavedRound(const SavedGame& round) {
  return OfRound(!round.tournamentName.empty(), round.tournamentRoundType);
}

// Compares the fee as text and returns null for an unknown one. The result points into the
// configuration's own list.
static const MobileConfig::PoolDetail* FindRoom(const std::string& entryFee) {
  const auto& rooms = MobileConfigRepository::Vars().softCurrency.poolDetails;
  const auto room = std::ranges::find(rooms, entryFee, &MobileConfig::PoolDetail::entryFee);
  return room == rooms.end() ? nullptr : &*room;
}

// During the game the room is named after its sponsor, as on the versus screen and the scorecard.
RoutineOf<CoinGameStake> CoinGameStake::OfActiveGame(Ref<BaseCommand> parent) {
  const std::string entryFee = GameLogic::Game().coinsEntryFee;
  CoinGameStake stake = co_await OfRoom(parent, entryFee);
  // The room is looked up only after the wait, so no pointer into the configuration is held across
  // it.
  const auto* room = stake.room.empty() ? nullptr : FindRoom(entryFee);
  if (room && room->IsSponsorActive()) stake.room = StringTable::GetExpandedString(room->sponsorName);
  co_return stake;
}
// The fee is taken by value because the routine still needs it after waiting, when a caller's
// string might be gone.
RoutineOf<CoinGameStake> CoinGameStake::OfRoom(Ref<BaseCommand> parent, std::string entryFee) {
  const auto* room = FindRoom(entryFee);
  CoinGameStake stake;
  if (!room) co_return stake;
  stake.entryFee = room->entryFee;
  stake.room = room->prettyName;

  co_await LoadRiskPools(parent);
  // A fee of "-1" marks the all-in room, which needs no risk pool because its prize is a text.
  stake.isAllIn = entryFee == "-1";
  const RiskPool* pool = GameLogic::GetRiskPool(entryFee);
  // Returns a fresh stake, since the fee and room name have already been filled in and a stake
  // without a prize must be empty.
  if (!pool && !stake.isAllIn) co_return CoinGameStake();
  stake.prize = stake.isAllIn ? StringTable::GetExpandedString("allin") : pool->winnings;
  co_return stake;
}

void CoinGameStake::LogForfeit(const std::string& eventName) const {
  // An all-in prize is no number, so -1 is logged for it. Otherwise a prize of "500" logs 500, and
  // one that can't be read as a number logs 0.
  const int value = isAllIn ? -1 : FromText<int>(prize).value_or(0);
  EventLogic::LogCoinsGameEvent(eventName, "", value, {{"EntryFee", entryFee}, {"Prize", prize}});
}
