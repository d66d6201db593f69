#include "events/UpdateTurfWarCommand.h"

#include "net/api/clubs/TurfWarStatusRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/player/PlayerLogic.h"

Routine UpdateTurfWarCommand::RunInternal() {
  const auto request = New<TurfWarStatusRequest>();
  const auto runner = co_await Call(ExecuteRequestCommand::Create(this, request, progressText));
  hasNews = runner->result == ExecuteRequestCommand::Result::Success && !request->response->turfWarState.empty();
  if (hasNews) PlayerLogic::HandleTurfWarStatusRequest(*request);
}
