#include "multiplayer/match/RiskPools.h"

#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/game/GameLogic.h"

RoutineOf<bool> LoadRiskPools(Ref<BaseCommand> parent) {
  if (!GameLogic::RiskPools().empty()) co_return true;
  const auto request = New<GetRiskPoolsRequest>();
  const auto runner = co_await Call(ExecuteRequestCommand::Create(parent, request));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  GameLogic::HandleRiskPoolUpdateRequest(*request->response);
  co_return true;
}
