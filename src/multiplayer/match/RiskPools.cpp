#include "multiplayer/match/RiskPools.h"

#include "core/strings/StringTable.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/transport/Send.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/GameEventHandlers.h"

RoutineOf<bool> LoadRiskPools(Ref<BaseCommand> parent) {
  if (!GameLogic::RiskPools().empty()) co_return true;
  const auto request = New<GetRiskPoolsRequest>();
  if (!co_await Send(parent, request, StringTable::GetExpandedString("webrequest.gettingroominfo"))) co_return false;
  GameLogic::HandleRiskPoolUpdateRequest(*request->response);
  co_return true;
}
