#include "net/transport/LineCheck.h"

#include "net/api/session/GetSharedFlagsRequest.h"
#include "net/transport/game/RavorerRequestHandler.h"

static ProcessWide<Ref<::Run>> check;

void CheckLine() {
  auto& transport = RavorerRequestHandler::Instance();
  const bool isUnderWay = *check && !(*check)->HasEnded();
  if (isUnderWay || !transport.clientId) return;  // a client that may be out of date doesn't call the game server
  const auto question = New<GetSharedFlagsRequest>();
  question->executionMode = RavorerRequest::ExecutionMode::Immediate;
  *check = transport.StartRoutine(transport.Execute(question));
}
