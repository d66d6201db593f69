#include "events/UpdateTurfWarCommand.h"

#include "net/api/clubs/TurfWarStatusRequest.h"
#include "state/player/PlayerLogic.h"

Routine UpdateTurfWarCommand::RunInternal() {
  const auto request = New<TurfWarStatusRequest>();
  hasNews = co_await Send(this, request, options) && !request->response->turfWarState.empty();
  if (hasNews) PlayerLogic::HandleTurfWarStatusRequest(*request);
}
