#include "multiplayer/match/RiskPools.h"

#include "core/strings/StringTable.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/GameEventHandlers.h"

RoutineOf<bool> LoadRiskPools(Ref<BaseCommand> parent) {
  if (!GameLogic::RiskPools().empty()) co_return true;
  const auto request = New<GetRiskPoolsRequest>();
  const std::string progress = StringTable::GetExpandedString("webrequest.gettingroominfo");
  const auto runner = co_await Call(ExecuteRequestCommand::Create(parent, request, progress));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  GameLogic::HandleRiskPoolUpdateRequest(*request->response);
  co_return true;
}
