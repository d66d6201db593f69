/*
 * Shows the closing screens of a missed game one after another: the winner, the experience gained,
 * the coin rewards and the gear progress. Each screen waits for the one before it. Without a game
 * id or the stats, the flow ends after the winner.
 */
#include "multiplayer/saved/MissedEnd.h"

#include "core/strings/StringTable.h"
#include "events/coins/CollectCoinGameRewardsCommand.h"
#include "multiplayer/end/MPWinnerCommand.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "player/experience/ExperienceMenuCommand.h"
#include "shop/gear/GearProgressCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/StatLogic.h"

Routine ShowMissedEnd(Ref<BaseCommand> flow, std::vector<std::shared_ptr<Player>> players, std::string gameId) {
  using StringTable::GetExpandedString;
  co_await Call(MPWinnerCommand::Create(flow, players));
  // Drops everything up to the first underscore: "a_12" gives "12" and "a_" gives an empty id.
  // Without an underscore, find returns npos, which wraps to 0 when 1 is added, so the whole id is
  // kept.
  const std::string id = gameId.substr(gameId.find('_') + 1);
  if (id.empty()) co_return;  // the server never sent the id
  const auto request = New<GetStatsInGameRequest>(id);
  if (!co_await Send(flow, request, StringTable::GetString("webrequest.getgamestats"))) co_return;
  // Without a session there is nothing to update, but a coin reward may still be due.
  if (GameLogic::HasGameSession()) {
    StatLogic::UpdateEndGameSessionStats(GameLogic::Game(), request->response->stats);
    co_await Call(ExperienceMenuCommand::Create(flow, request->response));
  }
  if (!request->response->shouldCollectCoinGameReward) co_return;
  const auto rewards = co_await Call(CollectCoinGameRewardsCommand::Create(flow, id));
  if (rewards->result == CollectCoinGameRewardsCommand::Result::Success) {
    co_await Call(GearProgressCommand::Create(flow));
  } else {
    co_await Call(ErrorDialogCommand::Create(flow, GetExpandedString("purchaseGenericErrorHeader"),
                                             GetExpandedString("unableToDisplayGameCompleteSequence"),
                                             GetExpandedString("continueTxt")));
  }
}
