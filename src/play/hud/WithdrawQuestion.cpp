#include "play/hud/WithdrawQuestion.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/Conversion.h"
#include "multiplayer/match/RiskPools.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "services/EventLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"

WithdrawQuestion WithdrawQuestion::OfActiveGame() {
  const auto text = [](const char* key) { return StringTable::GetExpandedString(key); };
  const auto areYouSure = [&](const char* body, const char* confirm) {
    return WithdrawQuestion{text("FriendsAreYouSure"), text(body), text(confirm)};
  };
  const GameSession& game = GameLogic::Game();
  const WithdrawQuestion endGame = areYouSure("WithdrawMessageUnlimitedTourney", "WithdrawEndGame");
  if (GameLogic::IsVelMoraGame()) return endGame;
  if (!game.tournamentId.empty()) {
    if (game.tournamentRoundType == TournamentRoundType::Unlimited) return endGame;
    return areYouSure("WithdrawMessageTourney", "WithdrawConfirm");
  }
  if (GameLogic::IsCoinGame()) {
    return {text("ForfeitTitle"), GameLogic::GetForfeitMessageCoins(), text("WithdrawConfirm"), true};
  }
  return GameLogic::IsMultiplayer() ? areYouSure("WithdrawMessageMP", "WithdrawConfirm") : endGame;
}

RoutineOf<CoinGameStake> CoinGameStake::OfActiveGame(Ref<BaseCommand> parent) {
  co_return co_await OfRoom(parent, GameLogic::Game().coinsEntryFee);
}
RoutineOf<CoinGameStake> CoinGameStake::OfRoom(Ref<BaseCommand> parent, std::string entryFee) {
  const auto& rooms = MobileConfigRepository::Vars().softCurrency.poolDetails;
  const auto room = std::ranges::find(rooms, entryFee, &MobileConfig::PoolDetail::entryFee);
  CoinGameStake stake;
  if (room == rooms.end()) co_return stake;
  stake.entryFee = room->entryFee;
  stake.room = room->IsSponsorActive() ? StringTable::GetExpandedString(room->sponsorName) : room->prettyName;

  co_await LoadRiskPools(parent);
  stake.isAllIn = entryFee == "-1";
  const RiskPool* pool = GameLogic::GetRiskPool(entryFee);
  if (!pool && !stake.isAllIn) co_return CoinGameStake();
  stake.prize = stake.isAllIn ? StringTable::GetExpandedString("allin") : pool->winnings;
  co_return stake;
}

void CoinGameStake::LogForfeit(const std::string& eventName) const {
  const int value = isAllIn ? -1 : FromText<int>(prize).value_or(0);
  EventLogic::LogCoinsGameEvent(eventName, "", value, {{"EntryFee", entryFee}, {"Prize", prize}});
}
