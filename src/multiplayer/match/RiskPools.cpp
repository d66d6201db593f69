/*
 * Fetches the risk pools once and hands them to the game rules, with a progress message or in
 * silence.
 */
#include "multiplayer/match/RiskPools.h"

#include "core/strings/StringTable.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "state/game/rules/GameEventHandlers.h"

static RoutineOf<bool> LoadPools(Ref<BaseCommand> parent, SendOptions options) {
  // Pools that are already there count as success without a request. A failed request stores
  // nothing, so a later call asks again.
  if (!GameLogic::RiskPools().empty()) co_return true;
  const auto request = New<GetRiskPoolsRequest>();
  if (!co_await Send(parent, request, options)) co_return false;
  GameLogic::HandleRiskPoolUpdateRequest(*request->response);
  co_return true;
}

RoutineOf<bool> LoadRiskPools(Ref<BaseCommand> parent) {
  return LoadPools(parent, {.message = StringTable::GetExpandedString("webrequest.gettingroominfo")});
}
RoutineOf<bool> LoadRiskPoolsInSilence() { return LoadPools(nullptr, inSilence); }
